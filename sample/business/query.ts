/** Answers questions from the rows: grouped by the asked dimensions, within a period, through a filter. */
import { type Dimension, type Measure, type Member, sales } from './cube';
import { filterFrom } from './filter';
import type { Period } from './periods';
import { type SalesRow, salesRows } from './sales';

export interface Question {
  dimensions: readonly Dimension[];
  filter: string;
  /** Several periods give each its own rows. */
  periods: readonly Period[];
}

export interface Result {
  period: Period;
  /** One for each asked dimension. */
  members: readonly Member[];
  totals: Record<Measure, number>;
}

export function ask({ dimensions, filter, periods }: Question): Result[] {
  const passes = filterFrom(filter);
  const columns = dimensions.map((dimension) => sales.dimensions.findIndex(({ key }) => key === dimension.key));
  const byKey = dimensions.map(({ members }) => new Map(members.map((member) => [member.key, member])));
  return periods.flatMap((period) => {
    const results = new Map<string, Result>();
    for (const row of salesRows) {
      if (row.month < period.from || row.month > period.to || !passes(row)) continue;
      const keys = columns.map((column) => row.members[column] ?? 0);
      const group = keys.map((key) => String(key).padStart(4, '0')).join();
      const result = results.get(group) ?? { period, members: membersOf(byKey, keys), totals: nothing() };
      addTo(result.totals, row);
      results.set(group, result);
    }
    return [...results].sort(([a], [b]) => (a < b ? -1 : 1)).map(([, result]) => result);
  });
}

/** Also what the rows of each group add up to, by fewer and fewer dimensions. The total comes last. */
export function askWithTotals(question: Question): Result[] {
  const { dimensions } = question;
  const levels = [dimensions, ...dimensions.map((_, index) => dimensions.slice(0, dimensions.length - 1 - index))];
  return levels.flatMap((level) => ask({ ...question, dimensions: level }));
}

/** The same, found by the keys of their members. The total has none. */
export function askByKeys(question: Question): ReadonlyMap<string, Result> {
  return new Map(askWithTotals(question).map((result) => [keyOf(result.members), result]));
}

export function keyOf(members: readonly Member[]): string {
  return members.map(({ key }) => key).join();
}

function membersOf(byKey: readonly ReadonlyMap<number, Member>[], keys: readonly number[]): Member[] {
  return byKey.flatMap((members, index) => members.get(keys[index] ?? 0) ?? []);
}

function nothing(): Record<Measure, number> {
  return { amount: 0, units: 0, cost: 0, target: 0 };
}

function addTo(totals: Record<Measure, number>, row: SalesRow): void {
  totals.amount += row.amount;
  totals.units += row.units;
  totals.cost += row.cost;
  totals.target += row.target;
}
