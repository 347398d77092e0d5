/** What a cell holds, by row and column, and what stands for it when there is no such cell. */

import type { KpiPart } from '../../data/resultSet/cell';
import type { cBIFLXCell } from './cell';
import type { cBIFLXTable } from './grid';

export const readingCells = {
  _get_Textmatrix(this: cBIFLXTable, row: number, col: number, whenEmpty = ''): string {
    const cell = cellAt(this, row, col);
    return cell ? cell.Text || whenEmpty : '';
  },

  _get_KeyValue(this: cBIFLXTable, row: number, col: number, whenEmpty: number | string = ''): number | string {
    const cell = cellAt(this, row, col);
    if (!cell) return '';
    return isEmptyCell(cell) ? whenEmpty : cell.KeyValue;
  },

  _get_SoloKeyValue(this: cBIFLXTable, row: number, col: number, whenEmpty = ''): string {
    const cell = cellAt(this, row, col);
    return cell ? cell.SoloKeyValue || whenEmpty : '';
  },

  _get_MaskValue(this: cBIFLXTable, row: number, col: number): number | null {
    const cell = cellAt(this, row, col);
    return cell ? cell.MaskValue : 0;
  },

  _get_MaskValueToChart(this: cBIFLXTable, row: number, col: number): number | null {
    const cell = cellAt(this, row, col);
    return cell ? cell.MaskValueToChart : 0;
  },

  _get_FormatCell(this: cBIFLXTable, row: number, col: number): string {
    return cellAt(this, row, col)?.FormatCell ?? '';
  },

  _get_aKPI(this: cBIFLXTable, row: number, col: number): KpiPart[] | null {
    const cell = cellAt(this, row, col);
    if (!cell) console.log(`_get_aKPI row:${row}, col:${col}`);
    return cell ? cell.aKPI : [];
  },

  /** Plain text of the member's attribute at that place among the attributes of the column; 0 without a cell. */
  _get_Atribute(this: cBIFLXTable, row: number, col: number, attribute: number): string | 0 {
    const cell = cellAt(this, row, col);
    return cell ? String(cell.aAtributes?.[attribute]?.[1] ?? '') : 0;
  },

  _get_FontBold(this: cBIFLXTable, row: number, col: number): boolean {
    return cellAt(this, row, col)?.FontBold ?? false;
  },
};

export function cellAt(grid: cBIFLXTable, row: number, col: number): cBIFLXCell | undefined {
  return grid.cells[row]?.Col[col];
}

/** Whether nothing is stored. A zero is something. */
export function isEmptyCell(cell: cBIFLXCell | undefined): boolean {
  const value = cell?.KeyValue ?? '';
  return value === '' || value === Number.POSITIVE_INFINITY;
}

/** The stored value as sums take it: an empty, absent or infinite one counts as 0. */
export function storedNumber(cell: cBIFLXCell | undefined): number {
  const value = Number(cell?.KeyValue);
  return Number.isFinite(value) ? value : 0;
}
