/** Reading numbers back from the texts that display masks write, or that people type in their form. */
import { DECIMAL_SYMBOL, DIGIT_GROUPING_SYMBOL } from './language';
import { entryPattern, escapePattern, readMask } from './maskPieces';
import { readSections } from './numberLayout';

type Match = [value: number, length: number];

/** What cannot be read gives 0. A number comes back as its shortest text. */
export function unformatNumber(text: string | number, mask: string, singleSection = false): number | string {
  if (typeof text !== 'string') return String(text);
  if (mask === '') return plainNumber(text);
  if (singleSection) return privateUnformatNumber(text, mask)?.[0] ?? 0;

  const factors = [1, -1, 0];
  let best = 0;
  let longest = -1;
  for (const [index, section = ''] of readSections(mask).entries()) {
    const [value, length] = privateUnformatNumber(text, section) ?? [0, -1];
    if (length > longest) {
      best = value * (factors[index] ?? 0);
      longest = length;
    }
  }
  return best || 0; // never -0
}

export function NumberFromNumberString(text: string | number, mask: string): number {
  return Number(unformatNumber(text, mask));
}

/** The value that the beginning of the text holds, and how much of the text it took. */
export function privateUnformatNumber(text: string, section: string): Match | undefined {
  const counts: [number, number] = [0, 0];
  const match = new RegExp(`^${unformatNumberRegExpStr(section, counts)}`, 'i').exec(text);
  if (!match) return undefined;
  const [scalingCommas, percentSigns] = counts;
  const digits = match.slice(1).join('').replaceAll(DIGIT_GROUPING_SYMBOL, '').replaceAll(DECIMAL_SYMBOL, '.');
  return [(numberOrZero(digits) * 1000 ** scalingCommas) / 100 ** percentSigns, match[0].length];
}

/** The pattern of the texts that fit a section; `counts` takes the number of its scaling commas and percent signs. */
export function unformatNumberRegExpStr(section: string, counts: [number, number] = [0, 0]): string {
  const decimalSymbol = escapePattern(DECIMAL_SYMBOL);
  let pattern = '(-)?';
  let inRun = false;
  let afterPoint = false;
  let scalingCommas = 0;
  let percentSigns = 0;
  for (const piece of readMask(section)) {
    const token = piece.literal ? '' : piece.text;
    if (token === ',') {
      if (!afterPoint) scalingCommas++;
      continue; // the digits around it are one run
    }
    const placeholder = token === '0' || token === '#';
    if (placeholder && !afterPoint) scalingCommas = 0;
    if (placeholder && !inRun) pattern += afterPoint ? '(\\d*)' : `([\\d${escapePattern(DIGIT_GROUPING_SYMBOL)}]*)`;
    inRun = placeholder;
    if (placeholder) continue;

    if (token === '.') {
      pattern += afterPoint ? `(?:${decimalSymbol})?` : `(${decimalSymbol})?`;
      afterPoint = true;
    } else {
      if (token === '%') percentSigns++;
      pattern += entryPattern(piece, /[\d-]/);
    }
  }
  counts[0] = scalingCommas;
  counts[1] = percentSigns;
  return pattern;
}

function plainNumber(text: string): number {
  const kept = Array.from(text).filter((character) => /[\d-]/.test(character) || character === DECIMAL_SYMBOL);
  return numberOrZero(kept.join('').replaceAll(DECIMAL_SYMBOL, '.'));
}

function numberOrZero(text: string): number {
  return Number(text) || 0;
}
