import { escapeMarkup } from '../markup';
import { numberFormatter } from './formatNumber';

/** Writes numbers by a display mask into markup: who wrote the mask may have put any text into it. */
export function numberMarkup(mask: string): (value: number) => string {
  const format = numberFormatter(mask);
  return /[&<>"']/.test(mask) ? (value) => escapeMarkup(format(value)) : format;
}
