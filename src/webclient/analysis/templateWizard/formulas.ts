/**
 * Formulas name other columns by their numbers, "{(3) Average}": dimensions count first, then the columns that are there.
 * So the numbers change with what stands in front of a column.
 */
import { page } from '../../../page';
import '../../common/texts/table';
import { CALCULATED, functionOf, readColumn, variantOf, writeColumn } from './columnEntry';
import { Get_See_As } from './seeAsList';
import { numberOfDimensions } from './template';

const OPERAND = /\{\((\d+)\) /g;

/** What a formula can be made of, behind the title of the list. A column that is to become calculated has no value by itself. */
export function operands(): string[] {
  const named = page.cols_ret.flatMap((entry, place) => {
    const { seenAs } = readColumn(entry);
    if (!entry || seenAs === CALCULATED || page.active_col === `col_${place + 1}`) return [];
    return `{(${numberOf(place)}) ${Get_See_As(functionOf(seenAs), variantOf(seenAs))}}`;
  });
  return ['Columns', ...named];
}

/** Whether another column is worked out from the one at this place. */
export function isUsedInFormula(place: number): boolean {
  const number = numberOf(place);
  return page.cols_ret.some((entry, at) => at !== place && formulaNumbers(entry).includes(number));
}

/** After the column at this place has gone. */
export function closeGap(place: number): void {
  const gone = numberOf(place);
  renumber((number) => (number > gone ? number - 1 : number));
}

/** After the number of dimensions has changed. */
export function moveOperands(steps: number): void {
  if (steps !== 0) renumber((number) => number + steps);
}

function numberOf(place: number): number {
  return numberOfDimensions() + page.cols_ret.slice(0, place).filter(Boolean).length + 1;
}

function formulaNumbers(entry: string): number[] {
  const [, , formula = ''] = (entry && readColumn(entry).formula) || [];
  return Array.from(formula.matchAll(OPERAND), ([, number]) => Number(number));
}

function renumber(change: (number: number) => number): void {
  page.cols_ret = page.cols_ret.map((entry) => {
    const column = readColumn(entry);
    if (!column.formula) return entry;
    const [kind = '', name = '', text = '', format = ''] = column.formula;
    const changed = text.replace(OPERAND, (_, number: string) => `{(${change(Number(number))}) `);
    return writeColumn({ ...column, formula: [kind, name, changed, format] });
  });
}
