/** Numbers by display mask: the door through which every number, and most dates, reach the screen. */
import { abbreviateNumber } from './abbreviation';
import { exponentWriter } from './exponentForm';
import { formatDateTime } from './formatDateTime';
import { hasPlaceholder, readSections } from './numberLayout';
import { type NumberWriter, plainWriter, shortestText } from './roundedNumber';

/** Data holds numbers as numbers or as texts with ".". */
export type MaskedValue = number | string | null | undefined;
export type Formatter = (value: MaskedValue) => string;

/** Marks a missing value in charts and gauges. It shows as 0. */
export const NoValue = 1.7e308;

const formatters = new Map<string, Formatter>();

/** The mask read once, for whoever formats many values by it, such as a column. */
export function numberFormatter(mask: string): Formatter {
  let formatter = formatters.get(mask);
  if (!formatter) {
    formatter = readFormatter(mask);
    formatters.set(mask, formatter);
  }
  return formatter;
}

/** A missing value shows nothing; a text that is no number shows as it is. */
export function formatNumber(value: MaskedValue, mask: string): string {
  return numberFormatter(mask)(value);
}

function readFormatter(mask: string): Formatter {
  if (mask.includes('Notation')) {
    const removeZero = Number.parseInt(mask.split(',')[1] ?? '', 10) === 1;
    return ofNumbers((value) => abbreviateNumber(value, removeZero));
  }
  if (mask === '') return ofNumbers(shortestText);
  if (!hasPlaceholder(mask)) return (value) => (isMissing(value) ? '' : formatDateTime(withValue(value), mask));
  return ofNumbers(maskWriter(mask));
}

function ofNumbers(write: NumberWriter): Formatter {
  return (value) => {
    if (isMissing(value)) return '';
    const number = typeof value === 'number' ? value : readNumber(value);
    if (!Number.isFinite(number)) return typeof value === 'number' ? '' : value;
    return write(withValue(number));
  };
}

function isMissing(value: MaskedValue): value is null | undefined {
  return value === null || value === undefined;
}

function withValue<Value extends number | string>(value: Value): Value | 0 {
  return value === NoValue ? 0 : value;
}

function readNumber(text: string): number {
  return text.trim() === '' ? Number.NaN : Number(text);
}

function maskWriter(mask: string): NumberWriter {
  const [positive, negative, zero] = readSections(mask);
  if (negative === undefined) return sectionWriter(mask);
  const zeroText = zero === undefined ? undefined : sectionWriter(zero)(0);
  const writePositive = sectionWriter(positive, zeroText);
  const writeNegative = sectionWriter(negative, zeroText); // writes its own sign
  return (value) => {
    if (value < 0) return writeNegative(-value);
    return value === 0 && zeroText !== undefined ? zeroText : writePositive(value);
  };
}

function sectionWriter(section: string, zeroText?: string): NumberWriter {
  if (section === '') return () => '';
  if (!hasPlaceholder(section)) return (value) => formatDateTime(value, section);
  // Stored masks that ask for "up to ten decimals" have always shown four.
  if (section === '0.0#########') return plainWriter('#.0000', zeroText);
  return exponentWriter(section) ?? plainWriter(section, zeroText);
}
