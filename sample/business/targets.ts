import { filterFrom } from './filter';
import type { Period } from './periods';
import { salesRows } from './sales';

/** What was expected of each row at first. */
const planned = new Map(salesRows.map((row) => [row, row.target]));

/**
 * Sets what is expected of some rows together. Each gets the part that it had, so that every total fits; where next to
 * nothing was expected, the part that was planned.
 */
export function setTarget(filter: string, period: Period, expected: number): void {
  const passes = filterFrom(filter);
  const rows = salesRows.filter((row) => row.month >= period.from && row.month <= period.to && passes(row));
  const latest = rows.map(({ target }) => target);
  const parts = sumOf(latest) < rows.length ? rows.map((row) => planned.get(row) ?? 0) : latest;
  const all = sumOf(parts);
  const whole = Math.trunc(expected);
  let share = 0;
  let given = 0;
  for (const [place, row] of rows.entries()) {
    share += (parts[place] ?? 0) / all;
    const next = Math.round(whole * share);
    row.target = next - given + (place === 0 ? expected - whole : 0);
    given = next;
  }
}

const sumOf = (numbers: readonly number[]) => numbers.reduce((sum, number) => sum + number, 0);
