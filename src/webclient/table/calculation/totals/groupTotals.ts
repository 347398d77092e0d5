/** Totals and subtotals made from the detail rows that they stand for. */
import type { cBIFLXRow } from '../../grid/row';
import type { cJovrelTable } from '../../model/table';
import { detailLevel } from '../../model/table/columns';
import { Tally } from '../../model/tally';

/** Hiding all details changes no total: rows that only this hides count as shown. */
export function countsAsShown(row: cBIFLXRow): boolean {
  return row.bVisible || row.bDetailHidden;
}

/**
 * Hands every total and subtotal row to `write`, with the values of the shown details that it stands for. The row of
 * hidden members counts for the total alone. `valueIn` leaves a row out by giving nothing.
 */
export function totalGroups(
  table: cJovrelTable,
  valueIn: (row: cBIFLXRow, at: number) => number | undefined,
  write: (row: cBIFLXRow, values: Tally) => void,
): void {
  const details = detailLevel(table);
  const tallies = Array.from({ length: details }, () => new Tally());
  const { cells } = table.Table;
  for (let step = table.nFirstDataRow; step < cells.length; step++) {
    // every total comes behind its details
    const at = table.bShowRowTotalAbove ? cells.length - 1 + table.nFirstDataRow - step : step;
    const row = cells[at];
    if (!row) continue;
    const { nLevel, bOthers } = row;
    const values = tallies[nLevel];
    if (nLevel === details || bOthers) {
      if (!countsAsShown(row)) continue;
      const value = valueIn(row, at);
      if (bOthers) tallies[0]?.add(value);
      else for (const tally of tallies) tally.add(value);
    } else if (values) {
      write(row, values);
      for (let level = nLevel; level < details; level++) tallies[level] = new Tally();
    }
  }
}
