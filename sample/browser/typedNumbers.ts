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

/** Its numbers, and what may hold others: names in brackets, texts in quotes. */
const PARTS = /\{[^}]*\}|\[[^\]]*\]|'[^']*'|[.,]?\d[\d.,]*/g;
const isNumber = (part: string) => /^[.,]?\d/.test(part);

/** A stored formula, with its numbers as people write them. */
function shownFormula(formula: string): string {
  return formula.replace(PARTS, (part) => (isNumber(part) ? shownNumber(part) : part));
}

/** The formula as it is stored. Nothing if one of its numbers can't be read: the browser says beside the field why. */
function typedFormula(field: HTMLTextAreaElement): string | undefined {
  const numbers = (field.value.match(PARTS) ?? []).filter(isNumber);
  const unclear = numbers.find((part) => readTypedNumber(part) === undefined);
  if (unclear === undefined)
    return field.value.replace(PARTS, (part) => (isNumber(part) ? String(readTypedNumber(part)) : part));
  refuse(field, unclear);
  return undefined;
}

function refuse(field: HTMLInputElement | HTMLTextAreaElement, text: string): void {
  field.setCustomValidity(whyUnreadable(text));
  field.addEventListener('input', () => field.setCustomValidity(''), { once: true });
  field.reportValidity();
}

Object.assign(window, { shownFormula, shownNumber, typedFormula, typedNumber, typedNumbers });
