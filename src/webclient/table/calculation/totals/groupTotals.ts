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
 * Hands every total and subtotal row to `end`, with a group of what `take` gives for the details that it stands for; false
 * leaves one out. The row of hidden members counts for the total alone.
 */
export function walkGroups<Taken, Group extends { add(taken: Taken): unknown }>(
  table: cJovrelTable,
  Group: new () => Group,
  take: (row: cBIFLXRow, at: number) => Taken | false,
  end: (row: cBIFLXRow, group: Group) => void,
): void {
  const details = detailLevel(table);
  const groups = Array.from({ length: details }, () => new Group());
  const { cells } = table.Table;
  for (let step = table.nFirstDataRow; step < cells.length; step++) {
    // every total comes behind its details
    const at = table.bShowRowTotalAbove ? cells.length - 1 + table.nFirstDataRow - step : step;
    const row = cells[at];
    if (!row) continue;
    const { nLevel, bOthers } = row;
    const ended = groups[nLevel];
    if (nLevel === details || bOthers) {
      const taken = take(row, at);
      if (taken === false) continue;
      if (bOthers) groups[0]?.add(taken);
      else for (const group of groups) group.add(taken);
    } else if (ended) {
      end(row, ended);
      for (let level = nLevel; level < details; level++) groups[level] = new Group();
    }
  }
}

/** The same with the values of the details that show. One may show without a value. */
export function totalGroups(
  table: cJovrelTable,
  valueIn: (row: cBIFLXRow, at: number) => number | undefined,
  write: (row: cBIFLXRow, values: Tally) => void,
): void {
  walkGroups(table, Tally, (row, at) => countsAsShown(row) && valueIn(row, at), write);
}
