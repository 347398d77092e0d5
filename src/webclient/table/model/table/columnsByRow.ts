import { compararAsc, compararDesc } from '../../../common/comparators/comparators';
import type { cJovrelTableColumn } from '../column';
import type { cJovrelTable } from '../table';
import { columnsOf, showInOrder, showsHiddenColumns } from './columns';

export const columnsByRow = {
  /** Puts the columns of a chronological table in the order of their values in the row that asks for it. */
  _SortByRow(this: cJovrelTable): void {
    const order = this.aRowsIDs.map((id) => this.aRows[id]).find((row) => row && row.nRowOrder !== -1);
    const row = order
      ? this.Table.cells.findIndex(({ nRowId }, at) => at >= this.nFirstDataRow && nRowId === order.nId)
      : -1;
    if (!order || row < 0) return;
    const columns = columnsOf(this).filter(({ nColumn }) => nColumn !== -1);
    const sorted = columns.filter((column) => isSortedByRow(this, column));
    const values = sorted.map((column) => [column.nId, Number(this._GetCelldValue(row, column.nColumn))] as const);
    values.sort(order.nRowOrder === 1 ? compararAsc : compararDesc);
    const fixed = columns.filter((column) => !sorted.includes(column));
    showInOrder(this, [...fixed, ...values.flatMap(([id]) => this.aColumns[id] ?? [])]);
  },
};

function isSortedByRow(table: cJovrelTable, column: cJovrelTableColumn): boolean {
  if (table.bPivoteTable) return column.nPivotKey !== 0;
  return column._Visible(showsHiddenColumns(table)) && !column._IsDimensionDesc(true);
}
