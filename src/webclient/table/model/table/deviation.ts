import { formatNumber } from '../../../common/masks/formatNumber';
import { NFA_Add, NFA_Sum, NFT_Calculated } from '../codes';
import type { cJovrelTableColumn } from '../column';
import type { cJovrelTable } from '../table';

/** Detail rows below the same subtotal, with their stored values. */
interface Group {
  rows: number[];
  values: number[];
}

export const deviation = {
  /**
   * Shows in every detail row how far the values of its group spread, and in the group's subtotal what its kind of total
   * makes of that. Hidden rows neither belong to a group nor end it.
   */
  _processSeeAsDesvEstRows(this: cJovrelTable, column: cJovrelTableColumn, dimensions: number): void {
    const grid = this.Table;
    let group: Group = { rows: [], values: [] };
    let subtotalAbove = 0;
    for (let row = this.nFirstDataRow; row < grid.nrows; row++) {
      const isOthers = grid._is_row_others(row);
      if (!grid._is_RowVisible(row) || (isOthers && group.rows.length === 0)) continue;
      const level = isOthers ? dimensions : grid._get_RowLevel(row);
      if (level === dimensions) {
        group.rows.push(row);
        group.values.push(Number(this._GetCelldValue(row, column.nColumn)));
      } else if (level < dimensions) {
        showDeviation(this, column, dimensions, group, this.bShowRowTotalAbove ? subtotalAbove : row);
        group = { rows: [], values: [] };
        subtotalAbove = row;
      }
    }
    showDeviation(this, column, dimensions, group, this.bShowRowTotalAbove ? subtotalAbove : 0);
  },
};

/** A group may have no subtotal: row 0. */
function showDeviation(
  table: cJovrelTable,
  column: cJovrelTableColumn,
  dimensions: number,
  { rows, values }: Group,
  subtotal: number,
): void {
  const deviation = standardDeviation(values);
  const grid = table.Table;
  table._setMaskValues(column.nColumn, rows, deviation, column.sFormat, dimensions, grid, false);
  if (rows.length === 0 || subtotal === 0 || column.nType === NFT_Calculated) return;
  const isSum = column.nTotalType === NFA_Sum || column.nTotalType === NFA_Add;
  const total = isSum ? deviation * rows.length : deviation;
  grid._set_MaskValue(subtotal, column.nColumn, total);
  grid._set_Textmatrix(subtotal, column.nColumn, formatNumber(total, column.sFormat));
}

/** Of a sample; a single value does not spread. */
function standardDeviation(values: readonly number[]): number {
  if (values.length < 2) return 0;
  const mean = values.reduce((total, value) => total + value, 0) / values.length;
  const squares = values.reduce((total, value) => total + (value - mean) ** 2, 0);
  return Math.sqrt(squares / (values.length - 1));
}
