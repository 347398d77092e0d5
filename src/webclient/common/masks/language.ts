/** How the page's language writes numbers and dates. Read once: a page never changes its language. */
import { page } from '../../../page';
import '../texts/table';

declare module '../../../page' {
  interface PageState {
    /** Masks always write "." and ","; these are shown in their place. */
    DECIMAL_SYMBOL: string;
    DIGIT_GROUPING_SYMBOL: string;
    /** From January. */
    MONTH_NAMES: readonly string[];
    MONTH_ABBR: readonly string[];
    /** From Sunday. */
    DAY_NAMES: readonly string[];
    DAY_ABBR: readonly string[];
  }
}

// Without them a page whose language script didn't arrive would write no numbers, and a dashboard not even start.
export const { DECIMAL_SYMBOL = '.', DIGIT_GROUPING_SYMBOL = ',' } = page.ML as Partial<typeof page.ML>;
export const MONTH_NAMES = texts(0, 12);
export const MONTH_ABBR = texts(12, 12);
export const DAY_NAMES = texts(24, 7);
export const DAY_ABBR = texts(31, 7);
Object.assign(page, { DECIMAL_SYMBOL, DIGIT_GROUPING_SYMBOL, MONTH_NAMES, MONTH_ABBR, DAY_NAMES, DAY_ABBR });

function texts(first: number, count: number): readonly string[] {
  return Array.from({ length: count }, (_, index) => page.ML[first + index] ?? '');
}

/** Writes a number mask with other symbols, as spreadsheets in another language read it. Quoted text stays. */
export function ReplaceInterFormat(
  decimalFrom: string,
  groupingFrom: string,
  decimalTo: string,
  groupingTo: string,
  mask: string,
): string {
  let quoted = false;
  return Array.from(mask, (character) => {
    if (character === '"') quoted = !quoted;
    if (quoted) return character;
    if (character === decimalFrom) return decimalTo;
    return character === groupingFrom ? groupingTo : character;
  }).join('');
}
