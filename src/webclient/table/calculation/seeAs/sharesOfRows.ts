import { numberMarkup } from '../../../common/masks/numberMarkup';
import { storedNumber } from '../../grid/readingCells';
import { NFM_Porcentage, NFM_PorcentageSup } from '../../model/codes';
import type { cJovrelTableColumn } from '../../model/column';
import type { cJovrelTable } from '../../model/table';
import { columnsById } from '../../model/table/columns';
import { cellsOf, shareOf, show } from './columnCells';

/** What the values of a chronological table are shares of (`TCSeeAs`). */
const OF_TOP_ROW = 1;
const OF_PARENT = 2;

export const sharesOfRows = {
  /**
   * Shows values of a chronological table as shares of those in the topmost row above them, or in their parent: all
   * values, or those of the columns that are seen as shares.
   */
  _SeeAsTC(this: cJovrelTable): void {
    for (const column of columnsById(this)) {
      const whole = this.TCSeeAs || wholeOf(column);
      if (!column._IsDimensionDesc(true) && (whole === OF_TOP_ROW || whole === OF_PARENT)) {
        showShares(this, column, whole);
      }
    }
  },
};

function wholeOf({ nMask }: cJovrelTableColumn): number {
  if (nMask === NFM_Porcentage) return OF_TOP_ROW;
  return nMask === NFM_PorcentageSup ? OF_PARENT : 0;
}

function showShares(table: cJovrelTable, column: cJovrelTableColumn, ofWhat: number): void {
  const hasPercent = table.PorcFormat.includes('%'); // such a mask multiplies by 100
  const write = numberMarkup(table.PorcFormat);
  const above: number[] = []; // by level: the value of its last row
  for (const { row, cell } of cellsOf(table, column)) {
    const defined = table.aRows[row.nRowId];
    if (!defined) continue;
    const level = Math.max(0, defined.nLevel) + Math.max(0, row.nPreLoadedLevel - 1); // one defined row may stand for several levels
    const value = storedNumber(cell);
    const whole = [value, above[0], above[level - 1]][level === 0 ? 0 : ofWhat] ?? 0;
    const share = shareOf(value, whole);
    const hidesZero = level === 0 || !table.bShowZeros;
    show(cell, share, share === 0 && hidesZero ? '' : write(hasPercent ? share : share * 100));
    above.length = level; // rows below another parent are no parents here
    above[level] = value;
  }
}
