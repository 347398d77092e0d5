import { filterFrom } from './filter';
import type { Period } from './periods';
import { salesRows } from './rows';

/** Sets what is expected of some rows together. Each gets the part that it had, so that every total fits. */
export function setTarget(filter: string, period: Period, expected: number): void {
  const passes = filterFrom(filter);
  const rows = salesRows.filter((row) => row.month >= period.from && row.month <= period.to && passes(row));
  const before = rows.reduce((sum, { target }) => sum + target, 0);
  const whole = Math.trunc(expected);
  let [share, given] = [0, 0];
  for (const [place, row] of rows.entries()) {
    share += before === 0 ? 1 / rows.length : row.target / before;
    const next = Math.round(whole * share);
    row.target = next - given + (place === 0 ? expected - whole : 0);
    given = next;
  }
}
