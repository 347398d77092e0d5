/** Numbers that people type without a mask: "7.5" anywhere, and as the page's language writes them. */
import { page } from '../../../page';
import '../texts/table';
import { DECIMAL_SYMBOL, DIGIT_GROUPING_SYMBOL } from './language';
import { escapePattern } from './maskPieces';

const decimal = escapePattern(DECIMAL_SYMBOL);
const grouping = escapePattern(DIGIT_GROUPING_SYMBOL);

const PLAIN = new RegExp(`^[+-]?(?:\\d+(?:[.${decimal}]\\d*)?|[.${decimal}]\\d+)(?:e[+-]?\\d+)?$`, 'i');
const GROUPED = new RegExp(`^[+-]?[1-9]\\d{0,2}(?:${grouping}\\d{3})+(?:${decimal}\\d*)?$`);

/**
 * Nothing for a text that is no number, and for one that may mean two: where points group digits, one with three digits
 * behind it may stand for thousands or for a fraction.
 */
export function readTypedNumber(text: string): number | undefined {
  const typed = text.trim();
  const isPlain = PLAIN.test(typed);
  const isGrouped = GROUPED.test(typed);
  if (isPlain === isGrouped) return undefined;
  const digits = isGrouped ? typed.replaceAll(DIGIT_GROUPING_SYMBOL, '') : typed;
  return Number(digits.replace(DECIMAL_SYMBOL, '.'));
}

/** What is unclear in a text that `readTypedNumber` can't read, and how to type it. */
export function whyUnreadable(text: string): string {
  const typed = text.trim();
  if (!PLAIN.test(typed) || !GROUPED.test(typed)) return page.ML[447];
  const whole = typed.replaceAll(DIGIT_GROUPING_SYMBOL, '');
  const fraction = String(Number(typed)).replace('.', DECIMAL_SYMBOL);
  const meanings: Readonly<Record<string, string>> = { text: typed, whole, fraction };
  return page.ML.mayMeanTwoNumbers.replace(/\{(\w+)\}/g, (_, name: string) => meanings[name] ?? '');
}

/** What people, or the table that they copy from, put between thousands in any language. */
const BLANKS_BETWEEN_GROUPS = /(?<=\d)\s(?=\d{3}(?!\d))/g;

/** In another language than the page's, but they can mean nothing else: "90.000,5" and "1.290.000". */
const GROUPED_ELSEWHERE = /^[+-]?[1-9]\d{0,2}([.,])\d{3}(?:\1\d{3})*(?:\1\d{3}|(?!\1)[.,]\d+)$/;

/** Spreadsheets copy "- 1,290.00 €". */
const SIGNS_AHEAD = /^([+-]?)\s*\p{Sc}?\s*/u;
const NUMBER_AHEAD = /^[+-]?[\d.,]*\d(?:e[+-]?\d+)?/i;

/**
 * The same where every text has to be a number: one that may mean two is read as the page's language writes numbers, of
 * "$1,200 a month" the 1,200 counts, and a text without a number is 0.
 */
export function readAnyNumber(text: string): number {
  const plain = text.trim().replace(BLANKS_BETWEEN_GROUPS, '').replace(SIGNS_AHEAD, '$1');
  const [typed = ''] = NUMBER_AHEAD.exec(plain) ?? [];
  return Number.parseFloat(withoutGroups(typed).replace(',', '.')) || 0;
}

/** For a server, which gives it back as it came: "89.448" would be a fraction then. Any other text stays as it is. */
export function withoutGroups(typed: string): string {
  const number = typed.trim();
  const groupedBy = GROUPED.test(number) ? DIGIT_GROUPING_SYMBOL : GROUPED_ELSEWHERE.exec(number)?.[1];
  return groupedBy ? number.replaceAll(groupedBy, '') : typed;
}
