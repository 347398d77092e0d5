/** Lets the inline scripts of dialogs read and show numbers as the page's language writes them. */
import { DECIMAL_SYMBOL } from '../../src/webclient/common/masks/language';
import { readTypedNumber, whyUnreadable } from '../../src/webclient/common/masks/typedNumber';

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
  field.setCustomValidity(whyUnreadable(text));
  field.addEventListener('input', () => field.setCustomValidity(''), { once: true });
  field.reportValidity();
}

Object.assign(window, { shownNumber, typedNumber, typedNumbers });
