/** Dates by the formats that the metadata gives periods and date columns, which have their own tokens. */

import { DAY_ABBR, DAY_NAMES, MONTH_ABBR, MONTH_NAMES } from './language';
import { type CalendarDay, calendarDay } from './weekAndDayNumbers';

type DateWriter = (date: string) => string;

const formatters = new Map<string, DateWriter>();

/** Takes a date that begins "2023-01-15"; a time after it is left out. */
export function GetFormatDate(date: string, mask: string): string {
  return periodDateFormatter(mask)(date.slice(0, 10));
}

/** The mask read once, for whoever formats many dates by it. Takes "2023-01-15", or with an hour "2023-01-15 07". */
export function periodDateFormatter(mask: string): DateWriter {
  let formatter = formatters.get(mask);
  if (!formatter) {
    formatter = readFormatter(mask);
    formatters.set(mask, formatter);
  }
  return formatter;
}

function readFormatter(mask: string): DateWriter {
  const parts = mask.split('"').flatMap((piece, index) => (index % 2 === 0 ? readParts(piece.toLowerCase()) : [piece]));
  return (date) => parts.map((part) => (typeof part === 'string' ? part : part(date))).join('');
}

/** In the order in which a run of several tokens is searched for them. */
const TOKENS = new Map<string, DateWriter>([
  ['hh', (date) => date.slice(11, 13)],
  ['h', (date) => date.slice(11, 13).replace(/^0(?=.)/, '')],
  ['ww', (date) => String(dayOf(date)?.week ?? '')],
  ['dddd', (date) => DAY_NAMES[dayOf(date)?.weekday ?? -1] ?? ''],
  ['ddd', (date) => DAY_ABBR[dayOf(date)?.weekday ?? -1] ?? ''],
  ['dd', (date) => date.slice(8, 10)],
  ['d', (date) => String(Number(date.slice(8, 10)))],
  ['mmmm', (date) => MONTH_NAMES[monthOf(date) - 1] ?? ''],
  ['mmm', (date) => MONTH_ABBR[monthOf(date) - 1] ?? ''],
  ['mm', (date) => date.slice(5, 7)],
  ['m', (date) => String(monthOf(date))],
  ['yyyy', (date) => date.slice(0, 4)],
  ['yy', (date) => date.slice(2, 4)],
  ['q', (date) => String(Math.ceil(monthOf(date) / 3))],
]);

function readParts(piece: string): (string | DateWriter)[] {
  if (/^[hwdmyq]{5,}$/.test(piece)) return partsWithoutSeparators(piece);
  return piece.split(/([hwdmyq]+)/).map((run) => TOKENS.get(run) ?? run);
}

/** Cuts "yyyymmdd" into its tokens. Of each letter the longest token counts, once; what is left over stays text. */
function partsWithoutSeparators(piece: string): (string | DateWriter)[] {
  const found = new Map<string, { token: string; write: DateWriter; at: number }>();
  for (const [token, write] of TOKENS) {
    const at = piece.indexOf(token);
    const letter = token.charAt(0);
    if (at >= 0 && !found.has(letter)) found.set(letter, { token, write, at });
  }
  let end = 0;
  const parts = [...found.values()]
    .sort((one, other) => one.at - other.at)
    .flatMap(({ token, write, at }) => {
      const between = piece.slice(end, at);
      end = at + token.length;
      return [between, write];
    });
  return [...parts, piece.slice(end)];
}

function monthOf(date: string): number {
  return Number(date.slice(5, 7));
}

function dayOf(date: string): CalendarDay | undefined {
  return calendarDay(Number(date.slice(0, 4)), monthOf(date), Number(date.slice(8, 10)));
}
