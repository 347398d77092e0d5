const TRIMMED = ' \t\n\r';

/** Strips blanks, tabs and line breaks at the start, and no other white space. A missing value stays missing. */
export function TrimLeft(value: unknown): string | null {
  const text = textOf(value);
  if (text === null) return null;
  let start = 0;
  while (start < text.length && TRIMMED.includes(text.charAt(start))) start++;
  return text.slice(start);
}

export function TrimRight(value: unknown): string | null {
  const text = textOf(value);
  if (text === null) return null;
  let end = text.length;
  while (end > 0 && TRIMMED.includes(text.charAt(end - 1))) end--;
  return text.slice(0, end);
}

export function Trim(value: unknown): string | null {
  return TrimRight(TrimLeft(value));
}

/** A missing value that was written into a page reads "undefined". */
function textOf(value: unknown): string | null {
  return value === null || value === undefined || value === 'undefined' ? null : String(value);
}

/** Replaces every occurrence. No character of either text has a special meaning. */
export function myReplace(source: string, search: string, replacement: string): string {
  return search === '' ? source : source.replaceAll(search, () => replacement);
}
