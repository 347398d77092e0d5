/** Rounds a number, and writes it as one section of a mask says. */
import { DECIMAL_SYMBOL, DIGIT_GROUPING_SYMBOL } from './language';
import { type NumberLayout, readNumberLayout } from './numberLayout';

export type NumberWriter = (value: number) => string;

/** The shortest text that reads back as the same number. */
export function shortestText(value: number): string {
  return String(value).replace('.', DECIMAL_SYMBOL);
}

/** Reads the section once. A value that rounds to zero gives the `zeroText`, if there is one. */
export function plainWriter(mask: string, zeroText?: string): NumberWriter {
  const layout = readNumberLayout(mask);
  const { forcedIntegers, forcedDecimals, scalingCommas } = layout;
  const decimals = layout.decimalTexts.length - 1;
  const roundedPlaces = decimals + 2 * layout.percentSigns;
  const precision = Number(`1e${roundedPlaces}`);
  const prefix = layout.integerTexts[0] ?? '';
  const negativePrefix = `-${prefix.replace(/\+$/, '')}`;
  const point = layout.decimalPoint < 0 ? '' : DECIMAL_SYMBOL;
  const writeIntegers = integerWriter(layout);
  const writeDecimals = decimalWriter(layout);

  return (value) => {
    const magnitude = Math.abs(value);
    if (magnitude >= 1e21) return shortestText(value);
    const rounded = Math.round(magnitude * precision);
    if (rounded === 0 && zeroText !== undefined) return zeroText;

    let digits = wholeDigits(scalingCommas > 0 ? scaled(rounded, scalingCommas, roundedPlaces) : rounded);
    let fraction = '';
    if (decimals > 0) {
      digits = digits.padStart(decimals + 1, '0');
      const integers = digits.length - decimals;
      let end = digits.length;
      while (end > integers + forcedDecimals && digits.charAt(end - 1) === '0') end--;
      fraction = digits.slice(integers, end);
      digits = digits.slice(0, integers);
    }
    if (forcedIntegers === 0 && digits === '0') digits = '';
    if (digits.length < forcedIntegers) digits = digits.padStart(forcedIntegers, '0');
    return (value < 0 ? negativePrefix : prefix) + writeIntegers(digits) + point + writeDecimals(fraction);
  };
}

/** Thousands are cut, not rounded: 1,999,400 in thousands is 1,999. */
function scaled(rounded: number, scalingCommas: number, roundedPlaces: number): number {
  const quotient = rounded / 1000 ** scalingCommas;
  return Math.trunc(Number(quotient.toFixed(Math.min(roundedPlaces + 1, 100))));
}

function wholeDigits(value: number): string {
  const [digits = '', power] = String(value).split('e+');
  return power === undefined ? digits : digits.replace('.', '').padEnd(Number(power) + 1, '0');
}

function integerWriter({ integerTexts, firstComma }: NumberLayout): (digits: string) => string {
  const grouping = firstComma >= 0;
  const group = grouping ? grouped : (digits: string) => digits;
  // From the right, each text with the width of the digits and symbols that stand between it and the decimal point.
  const texts = integerTexts
    .slice(1)
    .reverse()
    .map((text, places) => ({ text, width: places + (grouping && places > 0 ? Math.floor((places - 1) / 3) : 0) }))
    .filter(({ text }) => text !== '');
  const [first] = texts;
  if (!first) return group;
  if (texts.length === 1 && first.width === 0) return (digits) => group(digits) + first.text;
  return (digits) => {
    let result = group(digits);
    let inserted = 0;
    for (const { text, width } of texts) {
      const at = Math.max(0, result.length - width - inserted);
      result = result.slice(0, at) + text + result.slice(at);
      inserted += text.length;
    }
    return result;
  };
}

function grouped(digits: string): string {
  let end = digits.length - 3;
  if (end <= 0) return digits;
  let result = digits.slice(end);
  for (; end > 3; end -= 3) result = digits.slice(end - 3, end) + DIGIT_GROUPING_SYMBOL + result;
  return digits.slice(0, end) + DIGIT_GROUPING_SYMBOL + result;
}

function decimalWriter({ decimalTexts }: NumberLayout): (fraction: string) => string {
  const ending = decimalTexts.at(-1) ?? '';
  if (decimalTexts.slice(0, -1).every((text) => text === '')) return (fraction) => fraction + ending;
  return (fraction) => decimalTexts.map((text, place) => fraction.charAt(place - 1) + text).join('');
}
