/** The months that a table shows side by side, up to the one that the dashboard is made for. */
import { endsOf, nameOf, type Period, periodAt, periodsOf, startOf } from '../business/periods';
import type { TableSettings } from './tableDefinition';
import type { View } from './view';

export interface PeriodRange {
  first: Period;
  last: Period;
  /** The first days of all, as one list. */
  dates: string;
}

/** They may end with an earlier month: so many before that one, as a number below 0. */
export function monthsShown({ period }: Pick<View, 'period'>, count = 1, moved = 0): PeriodRange {
  if (count === 1 && moved === 0) return withinOne(period);
  const periods = periodsOf(period.key).filter(({ to }) => to <= period.to);
  const end = Math.max(periods.length + moved, 1);
  const shown = periods.slice(Math.max(end - count, 0), end);
  return { first: shown[0] ?? period, last: shown.at(-1) ?? period, dates: shown.map(startOf).join() };
}

/** People can choose several together. Then their values are added up. */
export function withinOne(period: Period): PeriodRange {
  const [first, last] = endsOf(period);
  return { first, last, dates: first === last ? startOf(first) : '' };
}

/** From one date to another, or of one: "4_XWSep_2024-01-01_XWSep_2024-03-01". */
export function rangeIn(text: string): PeriodRange {
  const [key = '', start = '', end = start] = text.split('_XWSep_');
  const [from, to] = [start, end].map((date) => periodAt(Number(key), date)) as [Period, Period];
  const shown = periodsOf(from.key).filter((each) => each.from >= from.from && each.to <= to.to);
  return { first: shown[0] ?? from, last: shown.at(-1) ?? from, dates: shown.map(startOf).join() };
}

export function rangeSettings({ period }: View, { first, last }: PeriodRange): TableSettings {
  return { nPeriodKey: period.key, oFI: startOf(first), oFF: startOf(last) };
}

/** "January 2024 - March 2024" */
export function spanOf({ first, last }: PeriodRange, texts: Readonly<Record<number, string>>): string {
  return [...new Set([first, last])].map((period) => nameOf(period, texts)).join(' - ');
}
