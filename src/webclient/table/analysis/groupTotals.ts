/** Totals and subtotals made from the detail rows that they stand for. */
import type { cBIFLXRow } from '../grid/row';
import { NFA_Add, NFA_Average, NFA_Maximum, NFA_Minimum, NFA_Sum } from '../model/codes';
import type { cJovrelTable } from '../model/table';

/** The values of a group's rows, as far as its total needs them. */
export class Tally {
  count = 0;
  sum = 0;
  highest = Number.NEGATIVE_INFINITY;
  lowest = Number.POSITIVE_INFINITY;

  add(value: number): void {
    this.count++;
    this.sum += value;
    if (value > this.highest) this.highest = value;
    if (value < this.lowest) this.lowest = value;
  }

  /** What this kind of total (`NFA_`) makes of them; 0 for an empty group. */
  total(type: number): number {
    if (this.count === 0) return 0;
    switch (type) {
      case NFA_Sum:
      case NFA_Add:
        return this.sum;
      case NFA_Average:
        return this.sum / this.count;
      case NFA_Maximum:
        return this.highest;
      case NFA_Minimum:
        return this.lowest;
      default:
        return 0;
    }
  }
}

/**
 * Hands every total and subtotal row to `write`, with the values of the visible details that it stands for. The row of
 * hidden members counts for the total alone. `valueIn` leaves a row out by giving nothing.
 */
export function totalGroups(
  { Table, nFirstDataRow, bShowRowTotalAbove }: cJovrelTable,
  detailLevel: number,
  valueIn: (row: cBIFLXRow, at: number) => number | undefined,
  write: (row: cBIFLXRow, values: Tally) => void,
): void {
  const tallies = Array.from({ length: detailLevel }, () => new Tally());
  const rows = Array.from(Table.cells.entries()).slice(nFirstDataRow);
  if (bShowRowTotalAbove) rows.reverse(); // every total then comes behind its details
  for (const [at, row] of rows) {
    const { nLevel, bOthers } = row;
    const values = tallies[nLevel];
    if (nLevel === detailLevel || bOthers) {
      const value = row.bVisible ? valueIn(row, at) : undefined;
      if (value === undefined) continue;
      if (bOthers) tallies[0]?.add(value);
      else for (const tally of tallies) tally.add(value);
    } else if (values) {
      write(row, values);
      for (let level = nLevel; level < detailLevel; level++) tallies[level] = new Tally();
    }
  }
}
