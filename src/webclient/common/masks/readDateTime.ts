/** Reading typed and stored dates by an entry mask. */
import { page } from '../../../page';
import { MONTH_ABBR, MONTH_NAMES } from './language';
import { entryPattern, readMask } from './maskPieces';

/** Zero-padded texts, all zeros when nothing could be read. */
export type DateTimeFields = readonly [
  year: string,
  month: string,
  day: string,
  hours: string,
  minutes: string,
  seconds: string,
];

type FieldKind = 'y' | 'M' | 'd' | 'h' | 'm' | 's';

interface EntryPattern {
  readonly pattern: string;
  /** The field of each capture group. */
  readonly kinds: readonly FieldKind[];
}

const STORED_FORM = 'yyyy-MM-dd hh:mm:ss';

declare module '../../../page' {
  interface PageState {
    /** Matches a month by its name, its abbreviation or its number. */
    MONTH_REGEXP: string;
  }
}

/** From December, so that "12" is not read as 1, and each name before its abbreviation. */
const MONTH_REGEXP = `(${MONTH_NAMES.map((name, index) => {
  const number = String(index + 1);
  return [name, MONTH_ABBR[index], ...(index < 9 ? [`0${number}`] : []), number].join('|');
})
  .reverse()
  .join('|')})?`;
page.MONTH_REGEXP = MONTH_REGEXP;

const GROUPS: Readonly<Record<FieldKind, string>> = {
  y: '(\\d{0,4})',
  M: MONTH_REGEXP,
  d: '(\\d{0,2})',
  h: '(\\d{0,2})',
  m: '(\\d{0,2})',
  s: '(\\d{0,2})',
};

/** The date and time as they are stored: "2023-01-15 10:30:00". */
export function unformatDateTime(text: string | number, mask: string): string {
  const [year, month, day, hours, minutes, seconds] = privateUnformatDateTime(text, mask);
  return `${year}-${month}-${day} ${hours}:${minutes}:${seconds}`;
}

/** The date as it is stored: "2023-01-15". */
export function unformatDate(text: string | number, mask: string): string {
  return privateUnformatDateTime(text, mask).slice(0, 3).join('-');
}

const patterns = new Map<string, { expression: RegExp; kinds: readonly FieldKind[] }>();

export function privateUnformatDateTime(text: string | number, mask: string): DateTimeFields {
  let entry = patterns.get(mask);
  if (!entry) {
    const { pattern, kinds } = unformatDateTimeRegExpStr(mask || STORED_FORM);
    entry = { expression: new RegExp(`^${pattern}`, 'i'), kinds };
    patterns.set(mask, entry);
  }
  const match = entry.expression.exec(String(text)) ?? [];
  const groups = entry.kinds.map((kind, index) => ({ kind, text: match[index + 1] ?? '' }));

  /** The first group of the kind that holds a number in the range. */
  const read = (kind: FieldKind, lowest: number, highest: number): number | undefined =>
    groups
      .filter((group) => group.kind === kind && group.text !== '')
      .map((group) => Number(kind === 'M' ? monthFromAbbr(monthFromName(group.text)) : group.text))
      .find((number) => number >= lowest && number <= highest);

  const year = read('y', 1, 9999);
  const month = year && read('M', 1, 12);
  const day = read('d', 1, 99) ?? 1;
  const hours = read('h', 0, 23);
  const minutes = hours === undefined ? undefined : read('m', 0, 59);
  const seconds = minutes === undefined ? undefined : read('s', 0, 59);
  const time = [twoDigits(hours), twoDigits(minutes), twoDigits(seconds)] as const;
  if (!year) return ['0000', '00', '00', ...time];

  const fullYear = year < 100 ? year + thisCentury() : year;
  const yearText = String(fullYear).padStart(4, '0');
  if (!month) return [yearText, '01', '01', ...time];
  return [yearText, twoDigits(month), twoDigits(Math.min(day, daysInMonth(fullYear, month))), ...time];
}

/** The pattern of the texts that fit an entry mask; all but its digits may be missing in them. */
export function unformatDateTimeRegExpStr(mask: string): EntryPattern {
  const kinds: FieldKind[] = [];
  const pattern = readMask(mask, /y{1,4}|M{1,4}|d{1,2}|h{1,2}|m{1,2}|s{1,2}/).map((piece) => {
    const kind = piece.text.charAt(0);
    if (piece.literal || !isFieldKind(kind)) return entryPattern(piece, /\d/);
    return unformatDateTimeRegExpStrPart(piece.text, kind, kinds);
  });
  return { pattern: pattern.join(''), kinds };
}

/** One token's groups; their kinds join the list. */
function unformatDateTimeRegExpStrPart(token: string, kind: FieldKind, kinds: FieldKind[]): string {
  const groups = token === 'yyy' ? 2 : 1; // a year of two digits, then one of four
  for (let group = 0; group < groups; group++) kinds.push(kind);
  return GROUPS[kind].repeat(groups);
}

function isFieldKind(letter: string): letter is FieldKind {
  return Object.hasOwn(GROUPS, letter);
}

/** The month's number for its name; any other text as it is. */
export function monthFromName(text: string): string {
  return numberInList(text, MONTH_NAMES);
}

export function monthFromAbbr(text: string): string {
  return numberInList(text, MONTH_ABBR);
}

function numberInList(text: string, names: readonly string[]): string {
  const index = names.findIndex((name) => name.toLowerCase() === text.toLowerCase());
  return index < 0 ? text : String(index + 1);
}

function twoDigits(value = 0): string {
  return String(value).padStart(2, '0');
}

function thisCentury(): number {
  return Math.trunc(new Date().getFullYear() / 100) * 100;
}

function daysInMonth(year: number, month: number): number {
  return new Date(Date.UTC(year, month, 0)).getUTCDate();
}
