/** The months and years with data. A month is counted from January of the first year. */
import { english } from '../../src/webclient/common/texts/english';

const FIRST_YEAR = 2022;
export const MONTH_COUNT = 27;

/** The day that the sample lives in: its data end with this month. */
export const today = '2024-03-15';

export const MONTHLY = 4;
export const YEARLY = 5;
export const ALL_PERIODS = -99;
/** Those that people choose from. */
export const periodKinds = [
  { key: MONTHLY, name: 'Monthly' },
  { key: YEARLY, name: 'Yearly' },
] as const;

export interface Period {
  key: number;
  /** First and last month, both included. */
  from: number;
  to: number;
}

export const allPeriods: Period = { key: ALL_PERIODS, from: 0, to: MONTH_COUNT - 1 };

/** The period that a period value names: a date, "ALL", or "Actual, n" and "ActRel, n" counted from the current one. */
export function periodAt(periodKey: number, value: string): Period {
  if (periodKey === ALL_PERIODS || value === 'ALL') return allPeriods;
  const key = periodKey === YEARLY ? YEARLY : MONTHLY;
  const length = lengthOf(key);
  const relative = /^Act\w+,\s*(-?\d+)/.exec(value);
  const month = relative ? monthOf(today) + Number(relative[1]) * length : monthOf(value);
  return periodNumber(key, Math.floor((Number.isNaN(month) ? monthOf(today) : month) / length));
}

/** The period itself where it has data, else the nearest one that has. */
export function nearestWithData(period: Period): Period {
  const periods = periodsOf(period.key);
  return periods.find(({ to }) => to >= period.from) ?? periods.at(-1) ?? period;
}

/** Counted from the first one with data. Those before it have none. */
export function periodNumber(key: number, number: number): Period {
  const length = lengthOf(key);
  return { key, from: number * length, to: (number + 1) * length - 1 };
}

/** Every period of this kind that has data, oldest first. */
export function periodsOf(key: number): Period[] {
  if (key === ALL_PERIODS) return [allPeriods];
  return Array.from({ length: Math.ceil(MONTH_COUNT / lengthOf(key)) }, (_, index) => periodNumber(key, index));
}

/** The dates that the client knows a period by. */
export function startOf({ from }: Period): string {
  return dateOf(from, 1);
}

export function endOf({ to }: Period): string {
  return dateOf(to + 1, 0);
}

/** From the start of one to the end of another, which may not come first. */
export function spanning(first: Period, last: Period): Period {
  return { ...first, to: Math.max(first.to, last.to) };
}

/** The first and the last one of its kind in it; mostly it is but one. */
export function endsOf(period: Period): [first: Period, last: Period] {
  const length = lengthOf(period.key);
  if (period.key === ALL_PERIODS || period.to - period.from < length) return [period, period];
  return [periodNumber(period.key, period.from / length), periodNumber(period.key, (period.to + 1) / length - 1)];
}

export function nameOf(period: Period, texts: Readonly<Record<number, string>> = english): string {
  const [first, last] = endsOf(period);
  if (first !== last) return `${nameOf(first, texts)} - ${nameOf(last, texts)}`;
  const year = FIRST_YEAR + Math.floor(period.from / 12);
  if (period.key === ALL_PERIODS) return texts[431] ?? '';
  return period.key === YEARLY ? `${year}` : `${texts[12 + (((period.from % 12) + 12) % 12)]} ${year}`;
}

/** The mask by which the client writes the dates of such periods. */
export function formatOf({ key }: Pick<Period, 'key'>): string {
  return key === YEARLY ? 'yyyy' : 'mmm yyyy';
}

function lengthOf(key: number): number {
  return key === YEARLY ? 12 : 1;
}

function monthOf(date: string): number {
  const [year = Number.NaN, month = Number.NaN] = date.split('-').map(Number);
  return (year - FIRST_YEAR) * 12 + month - 1;
}

function dateOf(month: number, day: number): string {
  return new Date(Date.UTC(FIRST_YEAR, month, day)).toISOString().slice(0, 10);
}
