/** Periods in the way that the author of a dashboard has chosen. */
import { nameOf, type Period, startOf } from '../business/periods';

type Texts = Readonly<Record<number, string>>;

/** Where the names of months stand among the texts, and their short ones. */
const MONTHS = 0;
const SHORT_MONTHS = 12;

/** "mmmm yyyy", by the first day of the period. Words stand in quotation marks: '"Quarter" q'. */
export function nameBy(format: string | undefined, period: Period, texts: Texts): string {
  if (!format) return nameOf(period, texts);
  const [year = '', month = '', day = ''] = startOf(period).split('-');
  const parts: Record<string, string | undefined> = {
    yyyy: year,
    yy: year.slice(2),
    mm: month,
    m: String(Number(month)),
    dd: day,
    d: String(Number(day)),
    mmmm: texts[MONTHS + Number(month) - 1],
    mmm: texts[SHORT_MONTHS + Number(month) - 1],
    q: String(Math.ceil(Number(month) / 3)),
  };
  return format.replace(/"([^"]*)"|y+|m+|d+|q/gi, (part, words) => words ?? parts[part.toLowerCase()] ?? part);
}
