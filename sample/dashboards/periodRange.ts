/** The months that a table shows side by side, up to the one that the dashboard is made for. */
import { type Period, periodsOf, startOf } from '../business/periods';
import type { TableSettings } from './tableDefinition';
import type { View } from './view';

export interface PeriodRange {
  first: Period;
  last: Period;
  /** The first days of all, as one list. */
  dates: string;
}

export function monthsShown({ period }: View, count = 1): PeriodRange {
  const periods = periodsOf(period.key).filter(({ from }) => from <= period.from);
  const shown = periods.slice(-count);
  return { first: shown[0] ?? period, last: shown.at(-1) ?? period, dates: shown.map(startOf).join() };
}

export function rangeSettings({ period }: View, { first, last }: PeriodRange): TableSettings {
  return { nPeriodKey: period.key, oFI: startOf(first), oFF: startOf(last) };
}
