import { NFA_Average, NFA_Maximum, NFA_Minimum } from './codes';

/** What is known of the values of a group. */
export class GroupValues {
  count = 0;
  private sum = 0;
  private greatest = Number.NEGATIVE_INFINITY;
  private least = Number.POSITIVE_INFINITY;

  add(value: number): void {
    this.count++;
    this.sum += value;
    if (value > this.greatest) this.greatest = value;
    if (value < this.least) this.least = value;
  }

  addGroup(group: GroupValues): void {
    this.count += group.count;
    this.sum += group.sum;
    this.greatest = Math.max(this.greatest, group.greatest);
    this.least = Math.min(this.least, group.least);
  }

  /** By a kind of total `NFA_`. An empty group has 0. */
  total(kind: number): number {
    if (this.count === 0) return 0;
    if (kind === NFA_Average) return this.sum / this.count;
    if (kind === NFA_Maximum) return this.greatest;
    return kind === NFA_Minimum ? this.least : this.sum;
  }
}
