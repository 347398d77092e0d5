/** What columns had in earlier periods, where they are seen as changes, averages or trends of these. */
import * as codes from '../../../src/webclient/table/model/codes';
import type { Dimension, Indicator } from '../../business/cube';
import { MONTHLY, type Period, periodsOf, startOf } from '../../business/periods';
import { askWithTotals, type Question } from '../../business/query';
import type { ColumnExtra, ColumnSettings } from '../../dashboards/tableDefinition';

interface Series {
  aDates: string[];
  aValues: number[];
}

/** By the rows of the table, with the total behind the others: `rows` are their members' keys. */
export function earlierValues(
  column: ColumnSettings,
  indicator: Indicator,
  period: Period,
  { filter, dimensions }: Omit<Question, 'periods'>,
  rows: readonly string[],
): Record<number, Series> {
  const periods = comparedWith(column, period);
  const results = periods.map((each) => {
    const found = askWithTotals({ filter, dimensions, periods: [each] });
    return new Map(found.map(({ members, totals }) => [keyOf(members), totals[indicator.measure]]));
  });
  const aDates = periods.map(startOf);
  const series = [...rows, TOTAL].map((key) => ({ aDates, aValues: results.map((values) => values.get(key) ?? 0) }));
  return Object.fromEntries(periods.length > 0 ? series.map((values, index) => [index + 1, values]) : []);
}

/** By these dates the client knows which of the values count. */
export function earlierDates(column: ColumnSettings, period: Period): ColumnExtra {
  const dates = comparedWith(column, period).map(startOf);
  return dates.length > 0 ? { TempCompFI: dates[0], TempCompFF: dates.at(-1), TempCompAllPeriods: dates.join() } : {};
}

/** It has no members. */
const TOTAL = '';

export function keyOf(members: readonly Dimension['members'][number][]): string {
  return members.map(({ key }) => key).join();
}

function comparedWith({ nMask = 0, nVariationType, nPreviousPeriods = 5 }: ColumnSettings, period: Period): Period[] {
  const before = periodsOf(period.key).filter(({ from }) => from < period.from);
  if (nMask === codes.NFM_Comparative) {
    const steps = nVariationType === codes.NFV_Previous_Year && period.key === MONTHLY ? 12 : 1;
    return before.slice(-steps).slice(0, before.length < steps ? 0 : 1);
  }
  return codes.PERIOD_MASKS.includes(nMask) ? before.slice(-nPreviousPeriods) : [];
}
