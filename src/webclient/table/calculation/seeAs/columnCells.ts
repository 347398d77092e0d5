/** The cells of one column, as the ways to see its values need them. */
import type { cBIFLXCell } from '../../grid/cell';
import { isEmptyCell, storedNumber } from '../../grid/readingCells';
import type { cBIFLXRow } from '../../grid/row';
import type { cJovrelTableColumn } from '../../model/column';
import type { cJovrelTable } from '../../model/table';
import { detailLevel } from '../../model/table/columns';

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

/** A subtotal that doesn't show ends no group: the rows on both sides of it belong together. */
export function isHiddenSubtotal({ nLevel, bVisible, bOthers }: cBIFLXRow, details: number): boolean {
  return nLevel > 0 && nLevel < details && !bVisible && !bOthers;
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
