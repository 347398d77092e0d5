import { numberMarkup } from '../../../common/masks/numberMarkup';
import type { cBIFLXCell } from '../../grid/cell';
import { cBIFLXRow } from '../../grid/row';
import { setMaskValue } from '../../grid/writingCells';
import * as codes from '../../model/codes';
import type { cJovrelTableColumn } from '../../model/column';
import type { cJovrelTable } from '../../model/table';
import { detailLevel } from '../../model/table/columns';
import type { Tally } from '../../model/tally';
import { rowsBelowHeader } from '../detailRows';
import { calculation } from '../formulas/columnFormulas';
import { totalGroups } from '../totals/groupTotals';

/** They have no total. */
const RANKS: readonly number[] = [codes.NFM_RankingAsc, codes.NFM_RankingDesc];

/** What is seen runs on from row to row, so totals add up the values themselves. */
const RUNNING: readonly number[] = [
  codes.NFM_Acumulated,
  codes.NFM_AcumulatedSup,
  codes.NFM_AcumulatedPorc,
  codes.NFM_AcumulatedPorcSup,
];

const OWN_VALUES: readonly number[] = [...RUNNING, codes.NFM_None, codes.NFM_Average, codes.NFM_Ulvren_Comms];

/** Columns whose values come from a formula over other columns. */
export const calculatedColumns = {
  /**
   * Works out every row and then the column's totals; or only the total row, or only the subtotals, by the column's kind
   * of total.
   */
  _FillCalculated(this: cJovrelTable, column: cJovrelTableColumn, onlyTotals = false, onlySubtotals = false): void {
    if (column.bCalcBD || isShownByClones(this, column)) return;
    if (column.bCalcPiv) column.bVisiblePivot = true;
    const isOfKind = (onlyTotals || onlySubtotals) && column.nTotalType !== codes.NFA_Sum;
    const showsNothing = onlyTotals && RANKS.includes(column.nMask);
    if (!showsNothing) (isOfKind ? totalByKind : calculateRows)(this, column, onlyTotals);
    if (!this.bIndRows) calculateTotals(this, column);
  },
};

function isShownByClones({ sPivots }: cJovrelTable, { bCalcPiv, sPivotKey }: cJovrelTableColumn): boolean {
  return sPivots !== '' && !bCalcPiv && sPivotKey === '';
}

/** Row by row. With `onlyTotals` the total is worked out from the totals of the other columns. */
function calculateRows(table: cJovrelTable, column: cJovrelTableColumn, onlyTotals: boolean): void {
  const details = detailLevel(table);
  const inRow = calculation(table, column);
  const inSubtotals = details > 1 ? calculation(table, column, { ofSubtotals: true }) : inRow;
  const inTotal = onlyTotals ? calculation(table, column, { ofTotals: true }) : inRow;
  const write = cellWriter(table, column);
  const isWhole = codes.SHARE_MASKS.includes(column.nMask) && column.nTotalType === codes.NFA_Sum;
  let sum = 0;
  for (const row of rowsBelowHeader(table)) {
    const cell = row.Col[column.nColumn];
    if (!cell || (onlyTotals && (row.nLevel !== 0 || row.bOthers))) continue; // they show what the column is seen as
    if (table.bIndRows) {
      write(cell, inRow(row));
    } else if (row.nLevel === 0 && !row.bOthers) {
      if (!isWhole) write(cell, inTotal(row), true);
      else if (!onlyTotals || column.nMask !== codes.NFM_Porcentage) writeWhole(table, cell); // a rule may leave only a part
    } else {
      const isSubtotal = row.nLevel > 0 && row.nLevel < details;
      const value = (isSubtotal ? inSubtotals : inRow)(row);
      const isDetail = row.nLevel === details;
      write(cell, value, !isDetail && !row.bOthers);
      if (isDetail || countsHidden(column, row, value)) sum += value;
    }
  }
  if (!onlyTotals) column.nSumTotal = sum;
}

/** Hidden members count in the sum of the details until the column's sums are made of the rows themselves. */
function countsHidden(column: cJovrelTableColumn, { bOthers }: cBIFLXRow, value: number): boolean {
  const counts = bOthers && value !== 0 && column.bAddOthersRowToSumTotal;
  if (counts) column.bAddOthersRowToSumTotal = false;
  return counts;
}

type WriteCell = (cell: cBIFLXCell, value: number, isBold?: boolean) => void;

/** A dynamic table shows zeros only when it is asked to. */
function cellWriter(
  { bIndRows, bShowZeros }: cJovrelTable,
  { sFormula, sFormat }: cJovrelTableColumn,
  mask = sFormat,
): WriteCell {
  const format = sFormula.trim() ? numberMarkup(mask) : writeNothing;
  const hidesZero = !bIndRows && !bShowZeros;
  return (cell, value, isBold = false) => {
    setValue(cell, value);
    if (value === 0 && hidesZero) cell.Text = '';
    else cell._showNumber(value, format);
    if (isBold) cell.FontBold = true;
  };
}

function writeNothing(): string {
  return '';
}

/** The total of shares is 100 %. */
function writeWhole({ PorcFormat }: cJovrelTable, cell: cBIFLXCell): void {
  setValue(cell, 1);
  cell.Text = numberMarkup(PorcFormat)(1);
  cell.FontBold = true;
}

function setValue(cell: cBIFLXCell, value: number): void {
  if (cell.KeyValue !== value) cell.KeyValue = value;
  setMaskValue(cell, value);
  cell.Alignment = 2;
}

/** The average, the highest … of the visible rows, in the total row or in the subtotals. */
function totalByKind(table: cJovrelTable, column: cJovrelTableColumn, onlyTotals: boolean): void {
  const { nColumn, nMask, nTotalType } = column;
  const readsOwn = OWN_VALUES.includes(nMask);
  const countsEmpty = nTotalType === codes.NFA_Average;
  const write = cellWriter(table, column, codes.SHARE_MASKS.includes(nMask) ? table.PorcFormat : column.sFormat);
  totalGroups(
    table,
    ({ Col }, at) => {
      const cell = Col[nColumn];
      if (!cell || !(countsEmpty || table._HaveDataCell(table.Table, column, at))) return undefined;
      return Number(readsOwn ? cell.KeyValue : cell.MaskValue);
    },
    ({ nLevel, Col }, values) => {
      const cell = Col[nColumn];
      if (!cell || (nLevel === 0) !== onlyTotals) return;
      const total = RUNNING.includes(nMask) ? runningTotal(column, values) : values.total(nTotalType);
      write(cell, total, true);
      if (onlyTotals) column.nTotalMask = total;
    },
  );
}

function runningTotal({ nMask, nSumTotal }: cJovrelTableColumn, { sum }: Tally): number {
  if (!codes.SHARE_MASKS.includes(nMask)) return sum;
  return nSumTotal === 0 ? 0 : sum / nSumTotal;
}

const NO_ROW = new cBIFLXRow();

/** What other formulas take as the column's total. */
function calculateTotals(table: cJovrelTable, column: cJovrelTableColumn): void {
  const total = calculation(table, column, { ofTotals: true })(NO_ROW);
  Object.assign(column, { nTotal: total, nTotalVis: total, nTotalVisQuery: total });
  if (column.nMask === codes.NFM_Acumulated && column.nTotalType === codes.NFA_Sum) column.nTotalMask = total;
}
