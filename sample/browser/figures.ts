/** The numbers that the charts show. */
import { type Dimension, type Measure, sales } from '../business/cube';
import { MONTH_COUNT } from '../business/periods';
import { type SalesRow, salesRows } from '../business/sales';

export const MONTHS = ['Jan', 'Feb', 'Mar', 'Apr', 'May', 'Jun', 'Jul', 'Aug', 'Sep', 'Oct', 'Nov', 'Dec'];

/** The last year that is over begins with this month, the one before with 0. */
const LAST_YEAR = 12;

export type Figures = Record<Measure, number>;
export interface MemberFigures extends Figures {
  name: string;
}

type Test = (row: SalesRow) => boolean;
const everyRow: Test = () => true;

/** Of each month of the last year, or of the year before. */
export function months(measure: Measure, { year = LAST_YEAR, only = everyRow } = {}): number[] {
  const sums = MONTHS.map(() => 0);
  for (const row of salesRows)
    if (row.month >= year && row.month < year + 12 && only(row))
      sums[row.month - year] = (sums[row.month - year] ?? 0) + row[measure];
  return sums;
}

/** Of every month there is, with the names of the months. */
export function allMonths(measure: Measure, only = everyRow): { names: string[]; values: number[] } {
  const years = [0, 12, 24].map((year) => months(measure, { year, only }));
  const values = years.flat().slice(0, MONTH_COUNT);
  return { names: values.map((_, month) => `${MONTHS[month % 12]} ${22 + Math.floor(month / 12)}`), values };
}

/** Of the last year by member, the greatest amount first. */
export function members(dimension: Dimension, { year = LAST_YEAR, only = everyRow } = {}): MemberFigures[] {
  const column = sales.dimensions.indexOf(dimension);
  const figures = dimension.members.map(({ name }) => ({ name, amount: 0, units: 0, cost: 0, target: 0 }));
  for (const row of salesRows) {
    const figure = figures[(row.members[column] ?? 0) - 1];
    if (!figure || row.month < year || row.month >= year + 12 || !only(row)) continue;
    for (const measure of ['amount', 'units', 'cost', 'target'] as const) figure[measure] += row[measure];
  }
  return figures.sort((one, other) => other.amount - one.amount);
}

/** Rows of one member. */
export function of(dimension: Dimension, name: string): Test {
  const column = sales.dimensions.indexOf(dimension);
  const key = dimension.members.find((member) => member.name === name)?.key;
  return (row) => row.members[column] === key;
}

const short = new Intl.NumberFormat('en', { notation: 'compact', maximumFractionDigits: 1 });
const whole = new Intl.NumberFormat('en', { maximumFractionDigits: 0 });

/** Such as 12.5K. */
export function inShort(value: number): string {
  return short.format(value);
}
export function inFull(value: number): string {
  return whole.format(value);
}
