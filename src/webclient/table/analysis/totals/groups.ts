/** The groups that total and subtotal rows stand for, found in one walk over the rows. */
import type { cBIFLXRow } from '../../grid/row';
import { NFA_Add, NFA_Average, NFA_Maximum, NFA_Minimum, NFA_Sum } from '../../model/codes';
import { GroupValues } from '../../model/groupValues';
import type { cJovrelTable } from '../../model/table';
import { detailLevel } from '../../model/table/columns';

export function isKindOfTotal(kind: number): boolean {
  return [NFA_Sum, NFA_Average, NFA_Maximum, NFA_Minimum, NFA_Add].includes(kind);
}

/** Hiding all details changes no total: rows that only this hides count as shown. */
export function countsAsShown(row: cBIFLXRow): boolean {
  return row.bVisible || row.bDetailHidden;
}

/**
 * Gives each total and subtotal row the values of the shown details in its group. The row of hidden members counts only
 * for the total. `valueIn` leaves a row out by giving nothing.
 */
export function forEachGroup(
  table: cJovrelTable,
  valueIn: (row: cBIFLXRow) => number | undefined,
  total: (row: cBIFLXRow, values: GroupValues) => void,
): void {
  const details = detailLevel(table);
  if (details < 1) return;
  const open = Array.from({ length: details }, () => new GroupValues()); // by level of the row that will close them
  const rows = table.Table.cells.slice(table.nFirstDataRow);
  for (const row of table.bShowRowTotalAbove ? rows.reverse() : rows) {
    const { nLevel, bOthers } = row;
    if (bOthers || nLevel === details) {
      const value = countsAsShown(row) ? valueIn(row) : undefined;
      if (value !== undefined) open[bOthers ? 0 : details - 1]?.add(value);
    } else if (nLevel >= 0 && nLevel < details) {
      for (let level = details - 1; level > nLevel; level--) closeInto(open, level); // groups without a subtotal row
      total(row, open[nLevel] ?? new GroupValues());
      closeInto(open, nLevel);
    }
  }
}

/** The values of a closed group belong to the group around it. */
function closeInto(open: GroupValues[], level: number): void {
  const closed = open[level];
  if (closed && closed.count > 0) open[level - 1]?.addGroup(closed);
  open[level] = new GroupValues();
}
