/** Short forms of large numbers: 1250 as 1.3k. */
import { plainWriter } from './roundedNumber';

const SUFFIXES = ['', 'k', 'M', 'G', 'T', 'P', 'E'];

/** Exact powers of 1000 fall into the tier below; these few are written in their own. */
const OWN_TIER: Readonly<Record<string, string>> = {
  '1000k': '1M',
  '-1000k': '-1M',
  '1000M': '1G',
  '-1000M': '-1G',
};

const writeWhole = plainWriter('#0');
const writeWithDecimal = plainWriter('#0.0');

/** Its decimal point is "." in every language. */
export function abbreviateNumber(value: number, removeZero: boolean): string {
  const tier = value === 0 ? 0 : Math.trunc(Math.log(Math.abs(value)) / Math.LN10 / 3);
  const suffix = SUFFIXES[tier];
  if (!suffix) return value <= -1 ? writeWithDecimal(value) : writeWhole(value);

  const text = (value / 1000 ** tier).toFixed(1);
  const abbreviated = (removeZero ? text.replace(/\.0$/, '') : text) + suffix;
  return OWN_TIER[abbreviated] ?? abbreviated;
}
