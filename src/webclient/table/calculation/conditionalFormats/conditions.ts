import { logFailure } from '../../../common/log';
import { numericResult } from '../../../common/values/expressions';
import type { cBIFLXRow } from '../../grid/row';
import type { cJovrelTableColumn } from '../../model/column';
import type { cDynProp } from '../../model/conditionalFormat';
import type { cJovrelTable } from '../../model/table';
import { readFormula } from '../formulas/columnFormulas';
import type { FormulaUse } from '../formulas/referencedColumns';

export type Condition = (row: cBIFLXRow) => boolean;

/** The conditions of a column's formats, in order. One that can't be read never holds. */
export function conditionsOf(
  table: cJovrelTable,
  column: cJovrelTableColumn,
  formats: readonly cDynProp[],
  use: FormulaUse = {},
): Condition[] {
  return formats.map(({ sFormula }) => {
    const formula = table._subsVarsInexis(table._subsVars(conditionIn(table, column, sFormula)));
    if (formula.trim() === '') return () => false;
    try {
      const value = readFormula(table, formula, { pivotKey: column.sPivotKey, ...use });
      return (row) => numericResult(value(row), 1) !== 0;
    } catch (error) {
      logFailure('_EvaluateDynProps', error);
      return () => false;
    }
  });
}

function conditionIn(table: cJovrelTable, { nId }: cJovrelTableColumn, saved: string): string {
  const formula = saved.replaceAll('_XWPipe_', '|');
  return formula.includes('Æ') ? table._subsFormula_OldVersion(formula, `{(${nId})}`) : formula;
}
