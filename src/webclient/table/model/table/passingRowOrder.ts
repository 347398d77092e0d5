import { NFF_First, NFM_None } from '../codes';
import type { cJovrelTableColumn } from '../column';
import type { cJovrelTable } from '../table';

/** Which way rows are sorted for a moment; else the column's own. */
export const ASCENDING = 1;
export const DESCENDING = 2;

/** Sorting rows by a column for a while. */
export const passingRowOrder = {
  /** Sorts the rows by a column that is not to stay the sort column. */
  _SortTempCol(this: cJovrelTable, column: cJovrelTableColumn, direction = 0, acrossGroups = false): void {
    const { nIdOrder, bOrderDesc } = this;
    this.nIdOrder = column.nId;
    this.bOrderDesc = direction === DESCENDING || (direction !== ASCENDING && column.bOrderDesc);
    this._order(acrossGroups);
    Object.assign(this, { nIdOrder, bOrderDesc });
  },

  /** Sorts the rows before a filter keeps the first of them; by their own values when asked for. */
  _SortTofilter(this: cJovrelTable, column: cJovrelTableColumn, byValue = false, acrossGroups = false): void {
    if (this.sAdvancedOrder) {
      this._AdvSortTableCol(acrossGroups);
      return;
    }
    const { nMask } = column;
    if (byValue) column.nMask = NFM_None;
    sortForFilter(this, column, acrossGroups);
    column.nMask = nMask;
  },

  /** Whether the rows are sorted by this column's pivot clones. */
  _getIsSameIDsChr9(this: cJovrelTable, { nId }: cJovrelTableColumn): boolean {
    if (this.nPivots === 0 || nId === -1) return false;
    return [String(nId), `${nId}\t`].includes(String(this.nIdOrder));
  },
};

function sortForFilter(table: cJovrelTable, column: cJovrelTableColumn, acrossGroups: boolean): void {
  const isSortColumn = String(table.nIdOrder) === String(column.nId);
  if (isSortColumn || column.bApplyOrder || table._getIsSameIDsChr9(column)) {
    table._SortTempCol(column, table.bOrderDesc || column.bOrderDesc ? DESCENDING : ASCENDING, acrossGroups);
  } else if (column.PersonalizedFilterType === NFF_First) {
    const isStaying = !table.filled.hasRowSums; // a sum that no column shows goes once the rows are picked
    if (isStaying && table.nIdOrder === -1)
      Object.assign(table, { nIdOrder: column.nId, bOrderDesc: table.bShowOthers });
    table._SortTempCol(column, table.bShowOthers ? DESCENDING : ASCENDING, acrossGroups);
  } else {
    const sortColumn = table.aColumns[table.nIdOrder];
    if (sortColumn) table._SortTempCol(sortColumn, table.bOrderDesc ? DESCENDING : ASCENDING, acrossGroups);
  }
}
