/** Dates and times by display mask. */
import { page } from '../../../page';
import { DAY_ABBR, DAY_NAMES, MONTH_ABBR, MONTH_NAMES } from './language';
import { readMask } from './maskPieces';
import { type DateTimeFields, privateUnformatDateTime, unformatDateTime } from './readDateTime';
import { type CalendarDay, calendarDay } from './weekAndDayNumbers';

declare module '../../../page' {
  interface PageState {
    /** What has been written, by the value, "|" and the mask: tables show few dates in many cells. */
    aGlobalformatDateTime: Record<string, string>;
  }
}
page.aGlobalformatDateTime ??= {};
const written = page.aGlobalformatDateTime;

const TOKENS = /y{1,4}|m{1,4}|d{1,4}|h{1,2}|n{1,2}|s{1,2}|q|w{1,2}/i;

/** The masks in use, each read once. */
const masks = new Map<string, (string | PartWriter)[]>();

/** What can be read of the value shows by the mask; the empty mask gives the stored form. */
export function formatDateTime(value: number | string, mask: string): string {
  if (!mask) return unformatDateTime(value, '');
  const key = `${value}|${mask}`;
  written[key] ??= writeParts(value, mask);
  return written[key];
}

function writeParts(value: number | string, mask: string): string {
  const parts = masks.get(mask) ?? readParts(mask);
  masks.set(mask, parts);
  const fields = privateUnformatDateTime(value, '');
  return parts.map((part) => (typeof part === 'string' ? part : part(fields))).join('');
}

type PartWriter = (fields: DateTimeFields) => string;
type PartWriters = Readonly<Record<string, PartWriter> & { nn: PartWriter; n: PartWriter }>;

/** "m" means the minute after an hour, minute or second, and the month otherwise. */
function readParts(mask: string): (string | PartWriter)[] {
  let inTime = false;
  return readMask(mask, TOKENS).flatMap((piece): (string | PartWriter)[] => {
    const token = piece.text.toLowerCase();
    const write = piece.literal ? undefined : formatDateTimePart[token];
    if (!write) return [piece.text];
    if (token.startsWith('m')) return inTime ? minuteParts(token.length) : [write];
    inTime = /^[hns]/.test(token);
    return [write];
  });
}

/** A minute has two letters at most, so a longer run holds several. */
function minuteParts(letters: number): PartWriter[] {
  const { nn, n } = formatDateTimePart;
  return [...Array<PartWriter>(Math.floor(letters / 2)).fill(nn), ...(letters % 2 ? [n] : [])];
}

const formatDateTimePart: PartWriters = {
  yyyy: ([year]) => year,
  yyy: ([year]) => year.slice(2) + year,
  yy: ([year]) => year.slice(2),
  y: (fields) => String(dayOf(fields)?.dayOfYear ?? 0),
  mmmm: ([, month]) => MONTH_NAMES[Number(month) - 1] ?? '00',
  mmm: ([, month]) => MONTH_ABBR[Number(month) - 1] ?? '00',
  mm: ([, month]) => month,
  m: ([, month]) => unpadded(month),
  dddd: (fields) => DAY_NAMES[dayOf(fields)?.weekday ?? -1] ?? '00',
  ddd: (fields) => DAY_ABBR[dayOf(fields)?.weekday ?? -1] ?? '00',
  dd: ([, , day]) => day,
  d: ([, , day]) => unpadded(day),
  hh: ([, , , hours]) => hours,
  h: ([, , , hours]) => unpadded(hours),
  nn: ([, , , , minutes]) => minutes,
  n: ([, , , , minutes]) => unpadded(minutes),
  ss: ([, , , , , seconds]) => seconds,
  s: ([, , , , , seconds]) => unpadded(seconds),
  q: ([, month]) => String(Math.ceil(Number(month) / 3)),
  ww: (fields) => String(dayOf(fields)?.week ?? 0),
  w: (fields) => String((dayOf(fields)?.weekday ?? -1) + 1),
};

function unpadded(field: string): string {
  return String(Number(field));
}

function dayOf([year, month, day]: DateTimeFields): CalendarDay | undefined {
  return calendarDay(Number(year), Number(month), Number(day));
}
