/** Lets the inline scripts of dialogs read and show numbers as the page's language writes them. */
import { page } from '../../src/page';
import { DECIMAL_SYMBOL, DIGIT_GROUPING_SYMBOL } from '../../src/webclient/common/masks/language';
import { readTypedNumber } from '../../src/webclient/common/masks/typedNumber';

/** A stored number, as people write it: in Spanish with a comma. Anything else stays. */
function shownNumber(text: string | number): string {
  return String(text).replace(/^(-?\d*)\.(\d+)$/, (_, whole: string, part: string) => whole + DECIMAL_SYMBOL + part);
}

/** Nothing for a text that can't be read: the browser says beside the field why. */
function typedNumber(field: HTMLInputElement, text = field.value.trim()): number | undefined {
  const value = readTypedNumber(text);
  if (value === undefined) refuse(field, text);
  return value;
}

/** All that the field has, between semicolons. */
function typedNumbers(field: HTMLInputElement): number[] | undefined {
  const texts = field.value.split(';').map((text) => text.trim());
  const numbers = texts.filter(Boolean).map((text) => typedNumber(field, text));
  return numbers.every((value) => value !== undefined) ? numbers : undefined;
}

function refuse(field: HTMLInputElement, text: string): void {
  field.setCustomValidity(/^[-+]?\d+\.\d+$/.test(text) ? twoMeanings(text) : page.ML[447]);
  field.addEventListener('input', () => field.setCustomValidity(''), { once: true });
  field.reportValidity();
}

/** Only where points group digits, as in Spanish. */
function twoMeanings(text: string): string {
  const [whole, fraction] = [text.replaceAll(DIGIT_GROUPING_SYMBOL, ''), shownNumber(Number(text))];
  return `«${text}» puede ser ${whole} o ${fraction}. Escribe el número de una de estas dos formas.`;
}

Object.assign(window, { shownNumber, typedNumber, typedNumbers });
