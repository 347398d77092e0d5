/** Masks for short typed texts: codes, identifiers, telephone numbers. */
import { escapePattern } from './maskPieces';

/** What a placeholder stands for. Capitals and "#" take a run of characters, the others one. */
const PLACEHOLDERS: Readonly<Record<string, string>> = {
  '#': '\\d*',
  '0': '\\d?',
  A: '[a-z]*',
  a: '[a-z]?',
  N: '[a-z\\d]*',
  n: '[a-z\\d]?',
  W: '\\w*',
  w: '\\w?',
};

interface TextMaskPiece {
  readonly text: string;
  /** The pattern of a placeholder; none for a literal character. */
  readonly placeholder: string | undefined;
}

function readTextMask(mask: string): TextMaskPiece[] {
  return Array.from(mask.matchAll(/\\(.?)|./gs), ([source, escaped]) => ({
    text: escaped ?? source,
    placeholder: escaped === undefined ? PLACEHOLDERS[source] : undefined,
  }));
}

/** Writes a text through a mask, up to the last placeholder that it fills. */
export function formatString(value: unknown, mask: string): string {
  if (value === undefined || value === null) return '';
  if (!mask) return String(value);
  const values = match(formatStringRegExpStr(mask), String(value)).slice(1);
  const filled = values.findLastIndex((text) => text) + 1;
  let result = '';
  let place = 0;
  for (const { text, placeholder } of readTextMask(mask)) {
    if (place === filled) break;
    result += placeholder === undefined ? text : (values[place++] ?? '');
  }
  return result;
}

/** The beginning of the text, as far as it fits the mask. */
export function unformatString(text: unknown, mask: string): string {
  if (text === undefined || text === null) return '';
  return !mask ? String(text) : (match(unformatStringRegExpStr(mask), String(text))[0] ?? '');
}

/** Captures what each placeholder takes; literal characters that stand together are there or missing together. */
export function formatStringRegExpStr(mask: string): string {
  let pattern = '';
  let literals = '';
  for (const { text, placeholder } of [...readTextMask(mask), { text: '', placeholder: '' }]) {
    if (placeholder === undefined) literals += escapePattern(text);
    else {
      if (literals) pattern += `(?:${literals})?`;
      if (placeholder) pattern += `(${placeholder})`;
      literals = '';
    }
  }
  return pattern;
}

/** Accepts the characters of the mask in order, each of them optional. */
export function unformatStringRegExpStr(mask: string): string {
  return readTextMask(mask)
    .map(({ text, placeholder }) => `(${placeholder ?? `(?:${escapePattern(text)})?`})`)
    .join('');
}

/** Whether an input still fits the pattern after the key. The answer of a page's key handler. */
export function validateFormat(
  input: HTMLInputElement | HTMLTextAreaElement,
  pattern: string,
  characterCode: number,
): boolean {
  if (!pattern || characterCode < 32) return true; // Enter and the like write no character
  const { value, selectionStart, selectionEnd } = input;
  const start = selectionStart ?? value.length;
  const end = selectionEnd ?? value.length;
  // A double click also selects the blank after the word. It stays.
  const blank = value.slice(start, end).endsWith(' ') ? ' ' : '';
  const text = value.slice(0, start) + String.fromCharCode(characterCode) + blank + value.slice(end);
  return match(pattern, text)[0] === text;
}

function match(pattern: string, text: string): string[] {
  return new RegExp(pattern, 'i').exec(text) ?? [];
}
