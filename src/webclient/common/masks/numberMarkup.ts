import { escapeMarkup } from '../markup';
import { type Formatter, numberFormatter } from './formatNumber';

const writers = new Map<string, Formatter>();

/**
 * Writes numbers by a display mask into markup: who wrote the mask may have put any text into it, and data may have a text
 * in place of a number. For the same mask it is always the same function.
 */
export function numberMarkup(mask: string): Formatter {
  const known = writers.get(mask);
  if (known) return known;
  const format = numberFormatter(mask);
  const isPlain = !/[&<>"']/.test(mask);
  const write: Formatter = (value) =>
    isPlain && typeof value === 'number' ? format(value) : escapeMarkup(format(value));
  writers.set(mask, write);
  return write;
}
