/** The dates of periods of the calendar, newest first: years, in them months or weeks, then days and hours. */

import { page } from '../../../../page';
import { IsValidDate, sDate, twoDigits } from '../../../data/periods/calendarDates';
import type { TreeNodeRow } from '../node/nodeRow';
import { dateRow, dateWriter, type PeriodBranch, partRow } from './branch';
import { DAY, FORTNIGHT, HOUR, MONTH, WEEK, WEEK_OF_MONTH, YEAR } from './catalogue';

const DAY_UNITS = [DAY, FORTNIGHT, WEEK_OF_MONTH];
/** On which days of a month its parts begin. */
const FIRST_DAYS: Readonly<Record<number, readonly number[]>> = {
  [FORTNIGHT]: [16, 1],
  [WEEK_OF_MONTH]: [29, 22, 15, 8, 1],
};

export interface WeekCount {
  /** The days before a year's first Sunday are week 1, and not part of the week that follows them. */
  hasOwnFirstWeek: boolean;
}

export function calendarRows(branch: PeriodBranch, weeks?: WeekCount): TreeNodeRow[] {
  switch (branch.part) {
    case 'period':
      return yearRows(branch);
    case 'Y':
      return monthRows(branch);
    case 'W':
      return weekRows(branch, weeks?.hasOwnFirstWeek);
    case 'M':
      return dayRows(branch);
    case 'D':
      return hourRows(branch);
  }
}

function yearRows(branch: PeriodBranch): TreeNodeRow[] {
  const { type, base, period } = branch;
  const write = dateWriter(branch, 'year');
  const thisYear = new Date().getFullYear();
  const last = thisYear + Number(page.EASPeriodFuture);
  const first = thisYear - page.EASPeriodHistory;
  const isLong = type === YEAR && base > 1;
  const letter = type === WEEK || Number(period) === WEEK ? 'W' : 'Y';
  return (isLong ? longPeriods(branch, last, first) : countdown(last, first)).map((year) => {
    const name = write(`${year}0101`);
    return isLong || Number(period) === YEAR
      ? dateRow(branch, 'YEAR', name, sDate(year, 1, 1))
      : partRow(branch, name, `${letter}${year}`);
  });
}

/** Where periods of several years begin: all from the reference date on, and of those before it the ones in reach. */
function longPeriods({ reference, base }: PeriodBranch, last: number, first: number): number[] {
  const [start = 0] = partsOf(reference);
  const later = countdown(last, start).filter((year) => (year - start) % base === 0);
  return [...later, ...countdown(start - 1, first).filter((year) => (start - year) % base === 0)];
}

function monthRows(branch: PeriodBranch): TreeNodeRow[] {
  const { type, base, period, year } = branch;
  const write = dateWriter(branch, 'month');
  const [firstYear = 0, firstMonth = 0] = partsOf(branch.reference);
  const isLong = type === MONTH && base > 1;
  const isDivided = !isLong && (type !== MONTH || [HOUR, ...DAY_UNITS].includes(Number(period)));
  return countdown(12, 1).flatMap((month) => {
    const distance = (year - firstYear) * 12 + month - firstMonth;
    if (isLong && (distance % base !== 0 || (year === firstYear && distance < 0))) return [];
    const name = write(`${year}${twoDigits(month)}01`);
    return [isDivided ? partRow(branch, name, `M${month}`) : dateRow(branch, 'MONTH', name, sDate(year, month, 1))];
  });
}

/** Weeks begin on Sundays, but the first one of a year has the date of New Year's Day. */
function weekRows(branch: PeriodBranch, hasOwnFirstWeek = false): TreeNodeRow[] {
  const { type, base, year } = branch;
  if (type === WEEK && base > 1) return [];
  const write = dateWriter(branch, 'week');
  const mask = page.theFormat;
  const newYear = new Date(Date.UTC(year, 0, 1)).getUTCDay();
  const firstSunday = newYear === 0 ? 1 : 8 - newYear;
  const isJoined = newYear !== 0 && !hasOwnFirstWeek;
  const rows: TreeNodeRow[] = [];
  let week = isJoined ? 2 : 1;
  for (let day = newYear === 0 || isJoined ? firstSunday : firstSunday - 7; ; day += 7) {
    const sunday = new Date(Date.UTC(year, 0, day));
    if (sunday.getUTCFullYear() > year) break;
    const date = rows.length === 0 ? sDate(year, 1, 1) : sDate(year, sunday.getUTCMonth() + 1, sunday.getUTCDate());
    page.theFormat = mask.replace(/ww/i, String(week++));
    rows.unshift(dateRow(branch, 'WEEK', write(date.replaceAll('-', '')), date));
  }
  page.theFormat = mask;
  return rows;
}

function dayRows(branch: PeriodBranch): TreeNodeRow[] {
  const { type, base, period, year, month, reference } = branch;
  const write = dateWriter(branch, 'day');
  const key = Number(period);
  const isLong = DAY_UNITS.includes(type) && base > 1;
  const isDivided = !isLong && !DAY_UNITS.includes(type) && !DAY_UNITS.includes(key);
  const units = [key, type];
  const word = isLong ? 'MONTH' : units.includes(DAY) ? 'DAY' : units.includes(FORTNIGHT) ? 'QNA' : 'WTM';
  const candidates = (!isLong && FIRST_DAYS[key]) || countdown(31, 1);
  return candidates.flatMap((day) => {
    if (!IsValidDate(year, month, day)) return [];
    const date = sDate(year, month, day);
    if (isLong && !isStep(reference, date, base)) return [];
    const name = write(date.replaceAll('-', ''));
    return [isDivided ? partRow(branch, name, `D${day}`) : dateRow(branch, word, name, date)];
  });
}

function hourRows(branch: PeriodBranch): TreeNodeRow[] {
  const { type, base, year, month, day } = branch;
  if (type === HOUR && base > 1) return [];
  const write = dateWriter(branch, 'hour');
  const date = sDate(year, month, day);
  return countdown(23, 0).map((hour) =>
    dateRow(
      branch,
      'HOUR',
      write(`${date.replaceAll('-', '')} ${twoDigits(hour)}`),
      `${date} ${twoDigits(hour)}:00:00`,
    ),
  );
}

/** Whether a period of so many days begins on the date. In the year of the reference date, none begins before it. */
function isStep(reference: string, date: string, days: number): boolean {
  const distance = (Date.parse(date) - Date.parse(reference)) / 86_400_000;
  return distance % days === 0 && (distance >= 0 || date.slice(0, 4) !== reference.slice(0, 4));
}

function partsOf(date: string): number[] {
  return date.split('-').map(Number);
}

function countdown(from: number, to: number): number[] {
  return Array.from({ length: Math.max(0, from - to + 1) }, (_, index) => from - index);
}
