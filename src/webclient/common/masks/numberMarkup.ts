import { escapeMarkup } from '../markup';
import { type Formatter, numberFormatter } from './formatNumber';

const escaping = new Map<string, Formatter>();

/**
 * Writes numbers by a display mask into markup: who wrote the mask may have put any text into it. For the same mask it is
 * always the same function.
 */
export function numberMarkup(mask: string): (value: number) => string {
  const format = numberFormatter(mask);
  if (!/[&<>"']/.test(mask)) return format;
  const known = escaping.get(mask) ?? ((value) => escapeMarkup(format(value)));
  escaping.set(mask, known);
  return known;
}
