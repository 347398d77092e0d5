/** Columns that hold nothing: hidden unless zeros are shown. */
import { storedNumber } from '../../grid/readingCells';
import type { cBIFLXRow } from '../../grid/row';
import * as codes from '../../model/codes';
import type { cJovrelTableColumn } from '../../model/column';
import type { cJovrelTable } from '../../model/table';
import { columnsById } from '../../model/table/columns';
import { detailRows, rowsBelowHeader } from '../detailRows';

/** Columns that show what alarms compare the values with, not the values. */
const COMPARED_WITH: readonly number[] = [codes.NFM_Alarm, codes.NFM_Start, codes.NFM_Target];

export const emptyColumns = {
  /**
   * Finds the value columns that hold nothing but zeros. `whenLoaded` leaves the painted table alone; `writesZeros` shows
   * or clears each zero. Says whether the table has to be painted again.
   */
  _setShowZeros(this: cJovrelTable, whenLoaded = false, writesZeros = false): boolean {
    if (this.bExecTDShowColOffline) return false;
    const rows = judgedRows(this);
    let isOutdated = false;
    for (const column of columnsById(this)) {
      column.bVisibleByData = true;
      if (!mayBeEmpty(column)) continue;
      const isRanking = column.nMask === codes.NFM_RankingDesc || column.nMask === codes.NFM_RankingAsc;
      const hidesRanks = isRanking && !this.bShowZeros;
      if (hidesRanks || (writesZeros && column.nMask === codes.NFM_None)) {
        isOutdated = writeZeros(this, column) || isOutdated;
      } else if (writesZeros) {
        this._SetSeeAS(column); // a zero may be seen as something else
        isOutdated = true;
      }
      if (rows.some(dataTest(column))) continue;
      const isClone = !this.bIndRows && this.nPivots > 0 && column.nOriginalId !== -1;
      column.bVisibleByData = this.bShowZeros && !isClone;
      if (whenLoaded || isOutdated) continue;
      if (column.bVisibleByData) isOutdated = this._showColumns(column);
      else this._hideColumn(column);
    }
    return isOutdated;
  },
};

/** The rows that say whether a column has data. */
export function judgedRows(table: cJovrelTable): cBIFLXRow[] {
  if (table.GC_TD_CHECK_TOTAL_DATA || table.bIndRows) return rowsBelowHeader(table);
  return detailRows(table).filter(({ bSubtotalDown }) => !bSubtotalDown);
}

/**
 * What alarms compare with is there also while nothing has been reached yet. Where no alarm compares, the values count:
 * the column stays, for its menu leads back to them.
 */
function dataTest({ nMask, nColumn }: cJovrelTableColumn): (row: cBIFLXRow) => boolean {
  const mayHaveTextOnly = COMPARED_WITH.includes(nMask);
  return ({ Col }) => storedNumber(Col[nColumn]) !== 0 || (mayHaveTextOnly && Boolean(Col[nColumn]?.Text));
}

function mayBeEmpty(column: cJovrelTableColumn): boolean {
  const { nMask, nType, sFormula, bNotNumeric } = column;
  if (column._IsDimensionDesc(true) || bNotNumeric) return false;
  if (nMask === codes.NFM_Ulvren_Comms || nMask === codes.NFM_Comparative) return false;
  return nType !== codes.NFT_Calculated || sFormula.trim() !== '';
}

/** Whether there were zeros. */
function writeZeros(table: cJovrelTable, { nColumn }: cJovrelTableColumn): boolean {
  const text = table.bShowZeros ? '0' : '';
  let hasZeros = false;
  for (const { Col } of rowsBelowHeader(table)) {
    const cell = Col[nColumn];
    if (!cell || storedNumber(cell) !== 0) continue;
    cell.Text = text;
    hasZeros = true;
  }
  return hasZeros;
}
