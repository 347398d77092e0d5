/** Indicators that are worked out from others of the same row, such as a margin from sales and costs. */
import { page } from '../../../page';
import { type Expression, numericResult, readExpression } from '../../common/expressions';
import { logFailure } from '../../common/log';
import type { RequestedValue, RowLayout } from '../dataPage/rowLayout';

/** Gives a row's value by its place among the requested ones. */
type OperandValue = (index: number) => number;

export interface FormulaRequest {
  /** The requested values, and after them those that only formulas need. */
  values: RequestedValue[];
  /** By place among the values. */
  formulas: Map<number, Expression<OperandValue>>;
}

/** Finds the formulas among the requested values, and asks for the operands that they need. */
export function addFormulaInds(requested: readonly RequestedValue[], { firstIndicator }: RowLayout): FormulaRequest {
  const values = [...requested];
  const formulas = new Map<number, Expression<OperandValue>>();
  for (const [index, { position, date }] of requested.entries()) {
    const formula = page.aIndFormulas[position - firstIndicator];
    const expression = formula && readFormula(formula, (key) => operand(key, date));
    if (expression) formulas.set(index, expression);
  }
  return { values, formulas };

  /** Operands stand apart from the requested values: they are sums of their own, never a formula's result. */
  function operand(key: string, date: string): Expression<OperandValue> {
    const indicator = page.aIndKeys.map(String).lastIndexOf(key);
    if (indicator < 0) return () => 0;
    const position = firstIndicator + indicator;
    const known = values.findIndex((value, index) => {
      return index >= requested.length && value.position === position && value.date === date;
    });
    const index = known < 0 ? values.push({ position, date }) - 1 : known;
    return (valueAt) => valueAt(index);
  }
}

/** A formula that can't be read gives 0. */
function readFormula(formula: string, operand: (key: string) => Expression<OperandValue>): Expression<OperandValue> {
  try {
    return readExpression(formula, operand);
  } catch (error) {
    logFailure('getsubData', error);
    return () => 0;
  }
}

/** True counts as -1; a division by zero, like everything that is no number, as 0. */
export function evaluateFormulaInd(formula: Expression<OperandValue>, valueAt: OperandValue): number {
  return numericResult(formula(valueAt), -1);
}
