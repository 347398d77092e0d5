import { myLogD } from '../../../common/log';
import { plainText } from '../../../common/markup';
import { type Expression, numericResult, readExpression } from '../../../common/values/expressions';
import type { cBIFLXRow } from '../../grid/row';
import { NFM_Alarm, NFT_Calculated, NFT_Row_Indicator } from '../../model/codes';
import type { cJovrelTableColumn } from '../../model/column';
import type { cJovrelTable } from '../../model/table';
import { type ColumnFinder, chronologicalColumnFinder, columnFinder, type FormulaUse } from './referencedColumns';
import {
  type RowFormula,
  seenValueOfDefinedRow,
  storedValue,
  totalOf,
  valueInRow,
  valueInTotals,
} from './referencedValues';
import { type Reference, readReference, referencesIn } from './references';

/** Formulas that people write over the columns of a table: "{(3) Sales} / {(4) Units}". */
export const columnFormulas = {
  /** The same in a chronological table, which has no column totals. */
  _GetCalcFormulaTC(this: cJovrelTable, formula: string): RowFormula {
    const find = chronologicalColumnFinder(this);
    return readExpression(formula, (text) => {
      const column = find(readReference(text));
      return column ? valueInDefinedRow(this, column) : zero;
    });
  },

  /** Whether a row of the grid, or the one at that place, is a defined one with a formula of its own. */
  _FoundFormulaInRow(this: cJovrelTable, row: cBIFLXRow | number): boolean {
    const id = typeof row === 'number' ? this.aRowsIDs.find((one) => this.aRows[one]?.nRow === row) : row.nRowId;
    return Boolean(this.aRows[id ?? -1]?.sFormula.trim());
  },
};

/** Reads a formula whose variables have been filled in. Fails when it can't be read; missing columns are 0. */
export function readFormula(table: cJovrelTable, formula: string, use: FormulaUse = {}): RowFormula {
  const find = columnFinder(table, use);
  return readExpression(formula, (text) => {
    const reference = readReference(text);
    const column = find(reference);
    return column ? referredValue(table, column, reference, use) : zero;
  });
}

function referredValue(
  table: cJovrelTable,
  column: cJovrelTableColumn,
  { isTotal }: Reference,
  use: FormulaUse,
): Expression<cBIFLXRow> {
  if (column.nType === NFT_Row_Indicator) return nameIn(column);
  if (isTotal && !table.bIndRows) return totalOf(table, column, use);
  return use.ofTotals ? valueInTotals(table, column, use) : valueInRow(column, use);
}

function valueInDefinedRow(table: cJovrelTable, column: cJovrelTableColumn): RowFormula {
  const { nType, nMask, nColumn } = column;
  if (nType === NFT_Row_Indicator) return nameIn(column);
  const stored = storedValue(nColumn);
  const seen = seenValueOfDefinedRow(column);
  return nMask === NFM_Alarm ? (row) => (table._FoundFormulaInRow(row) ? stored(row) : seen(row)) : seen;
}

/** What the row is called, to compare it with a text. */
function nameIn({ nColumn }: cJovrelTableColumn): RowFormula {
  return (row) => plainText(row.Col[nColumn]?.Text ?? '').trim();
}

function zero(): 0 {
  return 0;
}

/** A calculated column's values; 0 without a formula, and for one that can't be read. True counts as -1. */
export function calculation(
  table: cJovrelTable,
  column: cJovrelTableColumn,
  use: FormulaUse = {},
): (row: cBIFLXRow) => number {
  const formula = table._subsVarsInexis(table._subsVars(column.sFormula));
  if (formula.trim() === '') return zero;
  try {
    const value = table.bIndRows
      ? table._GetCalcFormulaTC(formula)
      : readFormula(table, formula, { ...useOf(column), ...use });
    return (row) => numericResult(value(row), -1);
  } catch (error) {
    myLogD(`Error, Formula (${formula}),   Error description:${(error as Error).message}`);
    return zero;
  }
}

/** The columns that a column's values are worked out from. */
export function operandsOf(table: cJovrelTable, column: cJovrelTableColumn): cJovrelTableColumn[] {
  if (column.nType !== NFT_Calculated) return [];
  const find: ColumnFinder = table.bIndRows ? chronologicalColumnFinder(table) : columnFinder(table, useOf(column));
  return referencesIn(column.sFormula).flatMap((reference) => find(reference) ?? []);
}

function useOf({ sPivotKey, bCalcPiv }: cJovrelTableColumn): FormulaUse {
  return { pivotKey: sPivotKey, acrossPivots: bCalcPiv };
}
