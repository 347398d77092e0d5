/** What columns had in earlier periods, where they are seen as changes, averages or trends of these. */
import type { Indicator } from '../../business/cube';
import { type Period, startOf } from '../../business/periods';
import type { Result } from '../../business/query';
import { periodsOfColumn } from '../../dashboards/columnPeriods';
import type { ColumnExtra, ColumnSettings } from '../../dashboards/tableDefinition';

interface Series {
  aDates: string[];
  aValues: number[];
}

/**
 * By the rows of the table: `rows` are their members' keys, and `resultsIn` finds by them what they had in a period. What is
 * seen is changed by `factor`, and so is this.
 */
export function earlierValues(
  column: ColumnSettings,
  { measure }: Indicator,
  period: Period,
  resultsIn: (period: Period) => ReadonlyMap<string, Result>,
  rows: readonly string[],
  factor: number,
): Record<number, Series> {
  const periods = periodsOfColumn({ period }, column).compared;
  if (periods.length === 0) return {};
  const results = periods.map(resultsIn);
  const aDates = periods.map(startOf);
  const series = rows.map((key) => ({
    aDates,
    aValues: results.map((found) => factor * (found.get(key)?.totals[measure] ?? 0)),
  }));
  return Object.fromEntries(series.map((values, index) => [index + 1, values]));
}

/** By these dates the client knows which of the values count. */
export function earlierDates(column: ColumnSettings, period: Period): ColumnExtra {
  const dates = periodsOfColumn({ period }, column).compared.map(startOf);
  return dates.length > 0 ? { TempCompFI: dates[0], TempCompFF: dates.at(-1), TempCompAllPeriods: dates.join() } : {};
}
