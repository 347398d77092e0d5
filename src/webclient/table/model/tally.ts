import { NFA_Average, NFA_Maximum, NFA_Minimum } from './codes';

/** The values of a group's rows, as far as its total needs them. */
export class Tally {
  /** Whether rows of the group show, with a value or without. */
  hasRows = false;
  count = 0;
  sum = 0;
  highest = Number.NEGATIVE_INFINITY;
  lowest = Number.POSITIVE_INFINITY;

  static of(values: readonly number[]): Tally {
    const tally = new Tally();
    for (const value of values) tally.add(value);
    return tally;
  }

  add(value: number | undefined): void {
    this.hasRows = true;
    if (value === undefined) return;
    this.count++;
    this.sum += value;
    if (value > this.highest) this.highest = value;
    if (value < this.lowest) this.lowest = value;
  }

  /** What this kind of total (`NFA_`) makes of them; 0 for an empty group. */
  total(type: number): number {
    if (this.count === 0) return 0;
    if (type === NFA_Average) return this.sum / this.count;
    if (type === NFA_Maximum) return this.highest;
    return type === NFA_Minimum ? this.lowest : this.sum;
  }
}
