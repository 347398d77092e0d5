/** The calendar as periods count it. Months run from 1 to 12 unless said otherwise. */
import { page } from '../../../page';
import { DAY_ABBR, DAY_NAMES, MONTH_ABBR, MONTH_NAMES } from '../../common/masks/language';
import { calendarDay } from '../../common/masks/weekAndDayNumbers';

declare module '../../../page' {
  /** Names in the page's language, from January and from Sunday. */
  interface PageState {
    MONTHS: readonly string[];
    MONTHSABR: readonly string[];
    aDAYS: readonly string[];
    aDAYSABR: readonly string[];
  }
}
Object.assign(page, { MONTHS: MONTH_NAMES, MONTHSABR: MONTH_ABBR, aDAYS: DAY_NAMES, aDAYSABR: DAY_ABBR });

export function GetMonthDate(month: number): string {
  return MONTH_NAMES[month - 1] ?? '';
}

export function GetAbrMonthDate(month: number): string {
  return MONTH_ABBR[month - 1] ?? '';
}

/** The week of a day, with months from 0. Week 1 begins on the first Sunday; the days before are the last year's. */
export function getWeek(year: number, month: number, day: number): number {
  const newYear = calendarDay(year, 1, 1);
  const week = (calendarDay(year, Number(month) + 1, day)?.week ?? 0) - (newYear?.weekday === 0 ? 0 : 1);
  return week < 1 ? getWeek(year - 1, 11, 31) : week;
}

export function IsValidDate(year: number, month: number, day: number): boolean {
  const date = new Date(Date.UTC(year, month - 1, day));
  return date.getUTCMonth() === month - 1 && date.getUTCDate() === Number(day);
}

/** "2024-03-05" */
export function sDate(year: number, month: number, day: number): string {
  return [year, twoDigits(month), twoDigits(day)].join('-');
}

export function twoDigits(part: number | string): string {
  return String(part).padStart(2, '0');
}

/** Whether a period of two, three or six months begins with the month. */
export function IsBimester(month: number): boolean {
  return month % 2 === 1;
}

export function IsTrimestral(month: number): boolean {
  return month % 3 === 1;
}

export { IsTrimestral as IsQuarter };

export function IsSemestral(month: number): boolean {
  return month % 6 === 1;
}

export function sortNumber2(one: number, other: number): number {
  return one - other;
}
