import { numericResult } from '../../../common/expressions';
import { logFailure } from '../../../common/log';
import type { cBIFLXRow } from '../../grid/row';
import type { cJovrelTableColumn } from '../../model/column';
import type { cJovrelTable } from '../../model/table';
import type { FormulaUse } from '../formulas/targets';

export type Condition = (row: cBIFLXRow) => boolean;

/** The conditions of a column's formats, in order. One that can't be read never holds. */
export function conditionsOf(table: cJovrelTable, column: cJovrelTableColumn, use: FormulaUse = {}): Condition[] {
  return column.aDynamicProps.map(({ sFormula }) => {
    const formula = table._subsVarsInexis(table._subsVars(inNewForm(sFormula, column)));
    if (formula.trim() === '') return () => false;
    try {
      const value = table._GetCalcFormula(formula, { pivotKey: column.sPivotKey, ...use });
      return (row) => numericResult(value(row), 1) !== 0;
    } catch (error) {
      logFailure('_EvaluateDynProps', error);
      return () => false;
    }
  });
}

/**
 * Conditions were once saved as tokens, each behind "Æ ": how many comparisons there are, and for each the operand, the
 * operator, the value and what joins it to the next. "Indicador 1" is the column itself.
 */
function inNewForm(formula: string, { nId }: cJovrelTableColumn): string {
  if (!formula.includes('Æ')) return formula.replaceAll('_XWPipe_', '|');
  const [, ...tokens] = formula.split('Æ ');
  return tokens.map((token) => (token.trim() === 'Indicador 1' ? `{(${nId})}` : token)).join(' ');
}
