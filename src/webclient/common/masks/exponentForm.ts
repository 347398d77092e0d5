/** Numbers as mantissa and exponent: "0.00E+00" shows 123.456 as 1.23E+02. */
import { readMask } from './maskPieces';
import { readNumberLayout } from './numberLayout';
import { type NumberWriter, plainWriter } from './roundedNumber';

/** The writer of a section in exponent form; none for any other section. */
export function exponentWriter(section: string): NumberWriter | undefined {
  const letter = exponentLetter(section);
  if (letter < 0) return undefined;

  const mantissa = section.slice(0, letter);
  const exponent = section.slice(letter + 1).replace(/^[+-]/, (sign) => (sign === '+' ? '+#' : '#'));
  const mantissaMask = checkExponentFormat(literalPercents(mantissa));
  const writeMantissa = plainWriter(mantissaMask);
  const writeExponent = plainWriter(checkExponentFormat(literalPercents(exponent)));
  const integerPlaces = readNumberLayout(mantissaMask).integerTexts.length - 1;
  const percentPlaces = 2 * (percentsAfterDigits(mantissa) + readNumberLayout(exponent).percentSigns);

  return (value) => {
    const [digits, power] = value.toExponential().split('e');
    const shown = Number(`${digits}e${integerPlaces - 1}`);
    const shift = value === 0 ? 0 : Number(power) - (integerPlaces - 1) + percentPlaces;
    return writeMantissa(shown) + section.charAt(letter) + writeExponent(shift);
  };
}

/** The position of the "E", else the "e", that a sign follows; -1 when there is none. */
function exponentLetter(section: string): number {
  const pieces = readMask(section).filter((piece) => !piece.literal);
  const letter = pieces.find((piece) => piece.text === 'E') ?? pieces.find((piece) => piece.text === 'e');
  return letter && /[+-]/.test(section.charAt(letter.at + 1)) ? letter.at : -1;
}

/** The mask with at least one digit that always shows in front of the decimal point. */
export function checkExponentFormat(mask: string): string {
  const pieces = readMask(mask).filter((piece) => !piece.literal);
  const point = pieces.find((piece) => piece.text === '.')?.at ?? mask.length;
  const last = pieces.findLast((piece) => piece.at < point && (piece.text === '0' || piece.text === '#'));
  return `${mask.slice(0, last?.at ?? point)}0${mask.slice(last ? last.at + 1 : point)}`;
}

function literalPercents(mask: string): string {
  return readMask(mask)
    .map((piece) => (piece.literal || piece.text !== '%' ? piece.source : '\\%'))
    .join('');
}

function percentsAfterDigits(mask: string): number {
  const { firstPlaceholder } = readNumberLayout(mask);
  if (firstPlaceholder < 0) return 0;
  return readMask(mask).filter((piece) => !piece.literal && piece.text === '%' && piece.at > firstPlaceholder).length;
}
