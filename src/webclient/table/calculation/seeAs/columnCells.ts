/** The cells of one column, as the ways to see its values need them. */
import { cBIFLXCell } from '../../grid/cell';
import { isEmptyCell, storedNumber } from '../../grid/readingCells';
import { cBIFLXRow } from '../../grid/row';
import type { cJovrelTableColumn } from '../../model/column';
import type { cJovrelTable } from '../../model/table';
import { columnsOf, detailLevel, hasGroups } from '../../model/table/columns';
import { countsAsShown } from '../totals/groupTotals';

export interface ColumnCell {
  /** Its place in the grid. */
  index: number;
  row: cBIFLXRow;
  cell: cBIFLXCell;
}

/** Those below the header; none while the column has no place in the grid. */
export function cellsOf({ Table, nFirstDataRow }: cJovrelTable, { nColumn }: cJovrelTableColumn): ColumnCell[] {
  const cells: ColumnCell[] = [];
  for (let index = nFirstDataRow; index < Table.nrows; index++) {
    const row = Table.cells[index];
    const cell = row?.Col[nColumn];
    if (row && cell) cells.push({ index, row, cell });
  }
  return cells;
}

/** The mask of a value. In a chronological table it belongs to the row, and members have that of their indicator. */
export function maskIn(table: cJovrelTable, column: cJovrelTableColumn, { nRowId }: cBIFLXRow): string {
  if (column.sFormat || !table.bIndRows) return column.sFormat;
  return table.aRows[nRowId]?.sFormat || (table.aRows[table._GetRowFirstParent(nRowId)]?.sFormat ?? '');
}

/** Those of totals, subtotals and the row of hidden members: what was added up there gives way to what they say. */
export function totalCellsOf(table: cJovrelTable, column: cJovrelTableColumn): ColumnCell[] {
  const details = detailLevel(table);
  return cellsOf(table, column).filter(({ row }) => row.nLevel >= 0 && row.nLevel < details);
}

/**
 * Those whose rows make up groups, which subtotals end. One that doesn't show ends none: the rows on both sides of it belong
 * together. A group in which a rule hides every row has lost its subtotal, but ends all the same: an empty one stands for it.
 */
export function groupedCells(table: cJovrelTable, column: cJovrelTableColumn): ColumnCell[] {
  const details = detailLevel(table);
  const cells = cellsOf(table, column).filter(({ row }) => !isHiddenSubtotal(row, details));
  const levels = subtotalLevels(table, details);
  if (!table.filled.bHaveColVisibility || levels.length === 0) return cells;
  return cells.flatMap((one, place) => {
    const next = cells[place + 1];
    const mayEnd = next && [one, next].every(({ row }) => row.nLevel === details && !row.bOthers);
    if (!mayEnd || (countsAsShown(one.row) && countsAsShown(next.row))) return one;
    const ended = levels.find((level) => groupOf(one.row, level) !== groupOf(next.row, level));
    return ended === undefined ? one : [one, standIn(ended)];
  });
}

function isHiddenSubtotal({ nLevel, bVisible, bOthers }: cBIFLXRow, details: number): boolean {
  return nLevel > 0 && nLevel < details && !bVisible && !bOthers;
}

/** Those on which subtotals show, the largest groups first. */
function subtotalLevels(table: cJovrelTable, details: number): number[] {
  if (!hasGroups(table)) return [];
  const describing = columnsOf(table).filter((column) => column._IsDimension());
  return describing.slice(0, details - 1).flatMap((column, index) => (column.bShowRowSubtotal ? index + 1 : []));
}

/** The members that the row has in common with its group. */
function groupOf({ sMD }: cBIFLXRow, level: number): string {
  return sMD
    .split('_XWSep_')
    .slice(1, level + 1)
    .join('_XWSep_');
}

function standIn(nLevel: number): ColumnCell {
  return { index: -1, row: Object.assign(new cBIFLXRow(), { nLevel }), cell: new cBIFLXCell() };
}

/** Whether the cell has a value that the table shows. Its text can't tell: that may be what the value was seen as. */
export function showsValue({ bShowZeros }: cJovrelTable, cell: cBIFLXCell): boolean {
  return !isEmptyCell(cell) && (bShowZeros || storedNumber(cell) !== 0);
}

/** What the value is seen as: in the table, in totals and in charts. */
export function show(cell: cBIFLXCell, value: number | null, text: string): void {
  if (cell.Text !== text) cell.Text = text;
  cell.MaskValue = value;
  cell.MaskValueToChart = value;
  cell.bMaskValue = true;
}

/** The cell shows something that is no number: charts and totals leave it out. */
export function showWithoutValue(cell: cBIFLXCell, text: string): void {
  show(cell, 0, text);
  cell.bMaskValue = false;
}

/** Nothing is no part of nothing. */
export function shareOf(value: number, whole: number): number {
  return whole === 0 ? 0 : value / whole;
}
