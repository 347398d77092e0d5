/** Which rows show by what they are: totals, subtotals, details; and how many on each level. */
import type { cBIFLXRow } from '../../grid/row';
import type { cJovrelTable } from '../../model/table';
import { columnsOf, detailLevel, hasGroups } from '../../model/table/columns';
import { rowsBelowHeader } from '../detailRows';

export const rowKinds = {
  _ShowTotal(this: cJovrelTable): void {
    for (const row of rowsBelowHeader(this)) if (isTotal(row)) row.bVisible = this.bShowTotal;
  },

  /** Whether there are any, so that the table has to be painted again. */
  _ShowSubtotalsRows(this: cJovrelTable): boolean {
    const details = detailLevel(this);
    for (const row of rowsBelowHeader(this)) {
      if (row.nLevel > 0 && row.nLevel < details) row.bVisible = this.bShowRowSubtotal;
    }
    return details > 1;
  },

  /** Folds the details away below their subtotals or ranges. `showsOthers` brings back all that may show. */
  _ShowDetail(this: cJovrelTable, showsOthers = false): void {
    const details = detailLevel(this);
    const hasSubtotals = showsSubtotals(this);
    const folds = !this.bShowDetail && (hasSubtotals || this.sCutRanges !== '' || this.sRanges !== '');
    this.Table.cells.forEach((row, at) => {
      if (at < this.nFirstDataRow) return;
      const isDetail = row.nLevel === details || row.bOthers;
      if (folds) {
        if (isDetail) this.Table._set_RowVisible(at, false, true);
      } else if (isTotal(row)) row.bVisible = this.bShowTotal;
      else if (!isDetail && !hasSubtotals) row.bVisible = false;
      else if (showsOthers) row.bVisible = true;
    });
  },

  /** Whether subtotals keep the rows in groups, so that they can't be sorted by several columns. */
  _mayRefreshSubtotalsInRows(this: cJovrelTable, checksColumns = true): boolean {
    if (this.sCutRanges !== '' || !this.bShowRowSubtotal || detailLevel(this) < 2) return false;
    return !checksColumns || showsSubtotals(this);
  },

  /** Shows no more rows below one parent than the table allows on their level, each with the rows below it. */
  _ApplyRowsxLevel(this: cJovrelTable): void {
    if (this.sRowsxLevel === '') return;
    const limits = [0, ...this.sRowsxLevel.split(',').map((limit) => Number.parseInt(limit, 10) || 0)];
    let shown = this._RestartRowsxLevel();
    let fullLevel = Number.POSITIVE_INFINITY;
    let previousLevel = Number.POSITIVE_INFINITY;
    for (const row of rowsBelowHeader(this)) {
      const level = row.nLevel;
      if (level < previousLevel) shown = this._RestartRowsxLevel(level, shown);
      if (level < fullLevel) fullLevel = Number.POSITIVE_INFINITY;
      previousLevel = level;
      const limit = limits[level] ?? 0;
      if (row.bVisible && limit > 0 && fullLevel > level) {
        const count = shown[level] ?? 0;
        if (count === limit) fullLevel = level;
        else shown[level] = count + 1;
      }
      if (level >= fullLevel) row.bVisible = false;
    }
  },
};

function isTotal({ nLevel, bOthers }: cBIFLXRow): boolean {
  return nLevel === 0 && !bOthers;
}

/** Whether some dimension but the last has subtotals. */
function showsSubtotals(table: cJovrelTable): boolean {
  if (!hasGroups(table)) return false;
  const describing = columnsOf(table).filter((column) => column._IsDimension());
  return describing.slice(0, detailLevel(table) - 1).some((column) => column.bShowRowSubtotal);
}
