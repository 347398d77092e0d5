/** Indicators that are worked out from others of the same row, such as a margin from sales and costs. */
import { page } from '../../../page';
import { logFailure } from '../../common/log';
import { type Expression, numericResult, readExpression } from '../../common/values/expressions';
import type { Key } from '../catalogue/cubes';
import { indicatorPosition } from '../dataPage/indicatorPositions';
import { hasPeriods, layoutFor } from '../dataPage/rowLayout';
import { type AggregationType, SUM } from '../dataPage/sharedValues';
import type { JovrelResult, oJovrelDataRows } from '../resultSet/result';

/** A formula, and by indicator key the cell with the operand's value. */
export type FormulaRecord = { formula: string } & Record<Key, number | string>;

/** By place among the requested values. */
export type FormulaMap = Record<number, FormulaRecord>;

/** Gives a row's value by the position of its cell. */
type CellValue = (cell: number) => number;

/**
 * Finds the formulas among the requested values, and adds the operands that they need: sums of their own, never a
 * formula's result. Gives the positions of all values as "3,4", their dates, the formulas, and how each value is summed.
 */
export function addFormulaInds(
  valueColumns: string | readonly number[],
  dates: string[],
  members: number,
  combination = '',
): [positions: string, dates: string[], formulas: FormulaMap, types: AggregationType[]] {
  const { firstIndicator } = layoutFor(combination);
  const positions = String(valueColumns).split(',').filter(Boolean).map(Number);
  const formulas: FormulaMap = {};
  for (const [place, position] of positions.slice().entries()) {
    const formula = page.aIndFormulas[position - firstIndicator];
    if (!formula) continue;
    const record: FormulaRecord = { formula };
    for (const [operand, key] of Object.entries(getIndsToFormula(formula, combination))) {
      record[key] = members + positions.push(Number(operand)) - 1;
      if (hasPeriods()) dates[positions.length - 1] = dates[place] ?? '';
    }
    formulas[place] = record;
  }
  const types = positions.map((position) => Number(page.aIndTypes[position - firstIndicator] ?? SUM));
  return [positions.join(), dates, formulas, types];
}

/** The indicators of the page that a formula names, by their columns. */
export function getIndsToFormula(formula: string, combination = ''): Record<number, string> {
  const { firstIndicator } = layoutFor(combination);
  const found = Array.from(formula.matchAll(/\{([^}]*)\}/g), ([, key = '']) => [indicatorPosition(key), key] as const);
  return Object.fromEntries(
    found.flatMap(([position, key]) => (position === undefined ? [] : [[firstIndicator + position, key]])),
  );
}

/** Puts the results of formulas into rows that have the operands. */
export function setCalcIndicators({ Rows: rows }: JovrelResult, formulas: FormulaMap, members: number): void {
  for (const [place, record] of Object.entries(formulas)) {
    const resultOf = readFormula(record);
    for (const { Data: cells } of rows) {
      const cell = cells[members + Number(place)];
      if (cell) cell.Value = resultOf((operand) => cells[operand]?.Value ?? 0);
    }
  }
}

/** What a formula makes of one row. */
export function evaluateFormulaInd({ Data: cells }: oJovrelDataRows, formula: string, record: FormulaRecord): number {
  return readFormula({ ...record, formula })((operand) => cells[operand]?.Value ?? 0);
}

/**
 * Reads a formula once for all rows. True counts as -1; a division by zero, like everything that is no number, as 0. So
 * does an operand that the page lacks, and a formula that can't be read.
 */
export function readFormula(record: FormulaRecord): (valueAt: CellValue) => number {
  try {
    const expression = readExpression<CellValue>(record.formula, (key): Expression<CellValue> => {
      const cell = Number(record[key] ?? Number.NaN);
      return Number.isNaN(cell) ? () => 0 : (valueAt) => valueAt(cell);
    });
    return (valueAt) => numericResult(expression(valueAt), -1);
  } catch (error) {
    logFailure('getsubData', error);
    return () => 0;
  }
}
