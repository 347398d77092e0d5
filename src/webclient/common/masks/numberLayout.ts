/** What a number mask asks for. */
import { readMask } from './maskPieces';

/** One section of a mask. Positions are -1 when the mask lacks the character. */
export interface NumberLayout {
  readonly decimalPoint: number;
  /** Any comma turns grouping on. */
  readonly firstComma: number;
  readonly firstPlaceholder: number;
  /** Commas in front of the decimal point, or at the end: each divides by 1000. */
  readonly scalingCommas: number;
  readonly percentSigns: number;
  /** Fewer digits are filled with zeros. */
  readonly forcedIntegers: number;
  readonly forcedDecimals: number;
  /** The text around the integer places: before the first, then after each. */
  readonly integerTexts: readonly string[];
  /** The text around the decimal places, likewise. */
  readonly decimalTexts: readonly string[];
}

export function readNumberLayout(mask: string): NumberLayout {
  const integerTexts = [''];
  const decimalTexts = [''];
  let texts = integerTexts;
  let decimalPoint = -1;
  let firstComma = -1;
  let firstPlaceholder = -1;
  let scalingCommas = 0;
  let percentSigns = 0;
  let forcedIntegers = 0;
  let forcedDecimals = 0;

  for (const { text, literal, at } of readMask(mask)) {
    const inIntegers = decimalPoint < 0;
    if (!literal && (text === '0' || text === '#')) {
      if (firstPlaceholder < 0) firstPlaceholder = at;
      texts.push('');
      if (!inIntegers) forcedDecimals = text === '0' ? decimalTexts.length - 1 : forcedDecimals;
      else if (text === '0' || forcedIntegers > 0) forcedIntegers++;
      if (inIntegers) scalingCommas = 0;
      continue;
    }
    if (!literal && text === '.' && inIntegers) {
      decimalPoint = at;
      texts = decimalTexts;
      continue;
    }
    if (!literal && text === ',') {
      if (firstComma < 0) firstComma = at;
      if (inIntegers) scalingCommas++;
      if (inIntegers && firstPlaceholder >= 0) continue; // between the digits a comma only groups and scales
    } else if (!literal) {
      if (text === '%') percentSigns++;
      if (inIntegers) scalingCommas = 0;
    }
    texts[texts.length - 1] += text;
  }
  return {
    decimalPoint,
    firstComma,
    firstPlaceholder,
    scalingCommas,
    percentSigns,
    forcedIntegers,
    forcedDecimals,
    integerTexts,
    decimalTexts,
  };
}

/**
 * The same as pages know it: decimal point, first comma, first placeholder (0 when there is none), the text before it,
 * scaling commas, percent signs, forced integer digits, decimal places, forced decimal places, integer places.
 */
export function formatPositions(mask: string): (number | string)[] {
  const layout = readNumberLayout(mask);
  const [prefix = ''] = layout.integerTexts;
  const startsWithPoint = layout.decimalPoint >= 0 && layout.integerTexts.length === 1;
  return [
    layout.decimalPoint,
    layout.firstComma,
    Math.max(0, layout.firstPlaceholder),
    startsWithPoint ? `${prefix}.${layout.decimalTexts[0]}` : prefix,
    layout.scalingCommas,
    layout.percentSigns,
    layout.forcedIntegers,
    layout.decimalTexts.length - 1,
    layout.forcedDecimals,
    layout.integerTexts.length - 1,
  ];
}

/** Cuts a mask into its positive, negative and zero section; those that it lacks are missing. */
export function readSections(mask: string): [positive: string, negative?: string, zero?: string] {
  const [first, second] = readMask(mask).filter((piece) => !piece.literal && piece.text === ';');
  if (!first) return [mask];
  const positive = mask.slice(0, first.at);
  if (!second) return [positive, mask.slice(first.at + 1)];
  return [positive, mask.slice(first.at + 1, second.at), mask.slice(second.at + 1)];
}

export function hasPlaceholder(mask: string): boolean {
  return readMask(mask).some((piece) => !piece.literal && (piece.text === '0' || piece.text === '#'));
}
