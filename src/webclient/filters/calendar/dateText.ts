/** Writes a day or a time by a mask such as "YYYY-MM-DD" or "DDDD, d MMMM". Letter case counts. */
import { DAY_NAMES, MONTH_NAMES } from '../../common/masks/language';
import { twoDigits } from '../../data/periods/calendarDates';

/**
 * Hours 0 and 12 both give 12, and 13 gives 1.
 */
const ofTwelve = (hour: number): number => hour % 12 || 12;

/** By run of letters. Other runs stay as they are. */
const PARTS: Readonly<Record<string, (date: Date) => string | number>> = {
  D: (date) => date.getDate(),
  DD: (date) => twoDigits(date.getDate()),
  DDD: (date) => (DAY_NAMES[date.getDay()] ?? '').slice(0, 3),
  DDDD: (date) => DAY_NAMES[date.getDay()] ?? '',
  // Small d adds the English ending, so the 2nd gives "2nd" where D gives "2".
  d: (date) => date.getDate() + ordinalEnding(date.getDate()),
  M: (date) => date.getMonth() + 1,
  MM: (date) => twoDigits(date.getMonth() + 1),
  MMM: (date) => (MONTH_NAMES[date.getMonth()] ?? '').slice(0, 3),
  MMMM: (date) => MONTH_NAMES[date.getMonth()] ?? '',
  // For 2005 this gives 5, while YY gives "05".
  Y: (date) => date.getFullYear() % 100,
  YY: (date) => twoDigits(date.getFullYear() % 100),
  YYYY: (date) => date.getFullYear(),
  H: (date) => date.getHours(),
  HH: (date) => twoDigits(date.getHours()),
  h: (date) => ofTwelve(date.getHours()),
  hh: (date) => twoDigits(ofTwelve(date.getHours())),
  m: (date) => date.getMinutes(),
  mm: (date) => twoDigits(date.getMinutes()),
  s: (date) => date.getSeconds(),
  ss: (date) => twoDigits(date.getSeconds()),
  t: (date) => (date.getHours() < 12 ? 'A' : 'P'),
  tt: (date) => (date.getHours() < 12 ? 'AM' : 'PM'),
};

export function dateText(date: Date, mask = 'DD-MMM-YY'): string {
  // The back reference takes a run of one and the same letter, so "DDMM" is read as DD and MM. The
  // ?? keeps a 0, such as minute 0 for m, and leaves a run without an entry, such as "DDDDD", as
  // it stands.
  return mask.replace(/([DMYHdhmst])\1*/g, (run) => String(PARTS[run]?.(date) ?? run));
}

function ordinalEnding(day: number): string {
  // 11, 12 and 13 take "th" although they end in 1, 2 and 3; 21 goes on to the next line and gets
  // "st". Last digits above 3 lie beyond the list and get "th" too.
  if (day >= 11 && day <= 13) return 'th';
  return ['th', 'st', 'nd', 'rd'][day % 10] ?? 'th';
}
