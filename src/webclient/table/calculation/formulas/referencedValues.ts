/** What a reference in a formula reads: a cell of the row, or one of the column's totals. */
import type { Expression, Value } from '../../../common/values/expressions';
import type { cBIFLXRow } from '../../grid/row';
import * as codes from '../../model/codes';
import type { cJovrelTableColumn } from '../../model/column';
import type { cJovrelTable } from '../../model/table';
import { rowsBelowHeader } from '../detailRows';
import { hasRowRule } from '../rowRule';
import type { FormulaUse } from './referencedColumns';

/** A formula's value in a row of the grid. */
export type RowFormula = Expression<cBIFLXRow>;

type Total = 'nTotal' | 'nTotalMask' | 'nSumTotal' | 'nTotalVis' | 'nTotalVisQuery';

/** Columns that are seen as these keep their own values in formulas. */
const SHOWS_ITSELF: readonly number[] = [codes.NFM_None, codes.NFM_Icon, codes.NFM_Ulvren_Comms];

export function totalOf(table: cJovrelTable, column: cJovrelTableColumn, use: FormulaUse): RowFormula {
  return readTotal(column, referredTotal(table, column, use));
}

function referredTotal(table: cJovrelTable, column: cJovrelTableColumn, use: FormulaUse): Total {
  if (followsRule(table, column, use)) return 'nTotalVis';
  if (table.bTDRowInd) return 'nSumTotal';
  return column.nType !== codes.NFT_Calculated && countsShown(table) ? 'nTotalVisQuery' : own(column);
}

/** The column's value in a row of totals, which comes from the column's totals too. */
export function valueInTotals(table: cJovrelTable, column: cJovrelTableColumn, use: FormulaUse): RowFormula {
  const { nMask, nType } = column;
  if (nMask === codes.NFM_Comparative) return totalDifference(table, column);
  if (followsRule(table, column, use)) return readTotal(column, 'nTotalVis');
  if (nType === codes.NFT_Calculated && use.isCondition) return readTotal(column, own(column));
  if (countsShown(table) && nMask === codes.NFM_None) {
    return readTotal(column, table.bTDRowInd ? 'nTotalVis' : 'nTotalVisQuery');
  }
  if (SHOWS_ITSELF.includes(nMask)) return readTotal(column, own(column));
  return readTotal(column, use.isCondition ? 'nSumTotal' : 'nTotalMask');
}

/** The change that the total row shows. */
function totalDifference(table: cJovrelTable, column: cJovrelTableColumn): RowFormula {
  const difference = differenceIn(column);
  return () => {
    const total = rowsBelowHeader(table).find(({ nLevel, bOthers }) => nLevel === 0 && !bOthers);
    return total ? difference(total) : 0;
  };
}

function differenceIn({ nColumn }: cJovrelTableColumn): RowFormula {
  const stored = storedValue(nColumn);
  const seen = seenValue(nColumn);
  return (row) => Number(stored(row)) - Number(seen(row));
}

/** The column's value in the row itself. */
export function valueInRow(column: cJovrelTableColumn, { isCondition, ofSubtotals }: FormulaUse): RowFormula {
  const { nColumn, nMask } = column;
  if (nMask === codes.NFM_Comparative) return differenceIn(column);
  if (ofSubtotals && !isCondition && own(column) === 'nTotalMask') return seenValue(nColumn);
  if (SHOWS_ITSELF.includes(nMask)) return storedValue(nColumn);
  return isCondition ? storedValue(nColumn) : seenValue(nColumn);
}

export function storedValue(column: number): RowFormula {
  return (row): Value => {
    const value = row.Col[column]?.KeyValue ?? 0;
    return value === '' || value === Number.POSITIVE_INFINITY ? 0 : value;
  };
}

export function seenValue(column: number): RowFormula {
  return (row) => row.Col[column]?.MaskValue ?? 0;
}

/** What these columns show is not what their cells hold, and is nothing to calculate with. */
const SHOWS_OTHER_VALUES: readonly number[] = [
  codes.NFM_Alarm,
  codes.NFM_Start,
  codes.NFM_Target,
  codes.NFM_Comparative,
];

/** The same in a chronological table, where some rows show their own values whatever the others are seen as. */
export function seenValueOfDefinedRow({ nColumn, nMask }: cJovrelTableColumn): RowFormula {
  const stored = storedValue(nColumn);
  const seen = seenValue(nColumn);
  if (nMask === codes.NFM_None) return stored;
  if (SHOWS_OTHER_VALUES.includes(nMask)) return seen;
  return (row) => {
    const cell = row.Col[nColumn];
    return (cell?.bMaskValue || cell?.MaskValue ? seen : stored)(row);
  };
}

function readTotal(column: cJovrelTableColumn, total: Total): RowFormula {
  return () => column[total];
}

/** By the way in which the column makes its totals. */
function own({ nTotalType }: cJovrelTableColumn): Total {
  if (nTotalType === codes.NFA_Add) return 'nSumTotal';
  return nTotalType === codes.NFA_Sum ? 'nTotal' : 'nTotalMask';
}

/** Conditions compare totals with what the column's own rule leaves. */
function followsRule(table: cJovrelTable, column: cJovrelTableColumn, { isCondition }: FormulaUse): boolean {
  return Boolean(isCondition) && column.nType !== codes.NFT_Calculated && countsShown(table) && hasRowRule(column);
}

/** Whether totals are of the rows that show, and no row gathers the others. */
function countsShown({ bShowTotalVis, bShowOthers }: cJovrelTable): boolean {
  return bShowTotalVis && !bShowOthers;
}
