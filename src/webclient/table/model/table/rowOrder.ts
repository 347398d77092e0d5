import { compararAsc, compararDesc } from '../../../common/comparators/comparators';
import { NFF_First, NFM_None } from '../codes';
import type { cJovrelTableColumn } from '../column';
import type { cJovrelTable } from '../table';
import { columnsOf, showInOrder } from './columns';

/** Which way rows are sorted for a moment; else the column's own. */
export const ASCENDING = 1;
export const DESCENDING = 2;

/** Sorting rows by a column for a while, and columns by a row. */
export const rowOrder = {
  /** Sorts the rows by a column that is not to stay the sort column. */
  _SortTempCol(this: cJovrelTable, column: cJovrelTableColumn, direction = 0): void {
    const { nIdOrder, bOrderDesc } = this;
    this.nIdOrder = column.nId;
    this.bOrderDesc = direction === DESCENDING || (direction !== ASCENDING && column.bOrderDesc);
    this._order();
    Object.assign(this, { nIdOrder, bOrderDesc });
  },

  /** Sorts the rows before a filter keeps the first of them; by their own values when asked for. */
  _SortTofilter(this: cJovrelTable, column: cJovrelTableColumn, byValue = false): void {
    if (this.sAdvancedOrder) {
      this._AdvSortTableCol();
      return;
    }
    const { nMask } = column;
    if (byValue) column.nMask = NFM_None;
    sortForFilter(this, column);
    column.nMask = nMask;
  },

  /** Whether the rows are sorted by this column's pivot clones. */
  _getIsSameIDsChr9(this: cJovrelTable, { nId }: cJovrelTableColumn): boolean {
    if (this.nPivots === 0 || nId === -1) return false;
    return [String(nId), `${nId}\t`].includes(String(this.nIdOrder));
  },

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

function sortForFilter(table: cJovrelTable, column: cJovrelTableColumn): void {
  const isSortColumn = String(table.nIdOrder) === String(column.nId);
  if (isSortColumn || column.bApplyOrder || table._getIsSameIDsChr9(column)) {
    table._SortTempCol(column, table.bOrderDesc || column.bOrderDesc ? DESCENDING : ASCENDING);
  } else if (column.PersonalizedFilterType === NFF_First) {
    if (table.nIdOrder === -1) Object.assign(table, { nIdOrder: column.nId, bOrderDesc: table.bShowOthers });
    table._SortTempCol(column, table.bShowOthers ? DESCENDING : ASCENDING);
  } else {
    const sortColumn = table.aColumns[table.nIdOrder];
    if (sortColumn) table._SortTempCol(sortColumn, table.bOrderDesc ? DESCENDING : ASCENDING);
  }
}

function isSortedByRow(table: cJovrelTable, column: cJovrelTableColumn): boolean {
  if (table.bPivoteTable) return column.nPivotKey !== 0;
  return column._Visible(table.bForceColVisible) && !column._IsDimensionDesc(true);
}
