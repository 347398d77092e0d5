import { page } from '../../../page';
import type { Column } from '../resultSet/column';

/** Member keys, and the texts that name them, as they are compared: some pages take any letter case. */
export function comparable(text: string): string {
  return page.bCaseInsensitive ? text.toUpperCase() : text;
}

/** The codes of a column's members by key. Members with a key in common may differ in description. */
export function codesByKey({ cells }: Column<unknown>): Map<string, number[]> {
  const codes = new Map<string, number[]>();
  for (const [code, { Key }] of cells.entries()) {
    const same = codes.get(comparable(Key));
    if (same) same.push(code);
    else codes.set(comparable(Key), [code]);
  }
  return codes;
}
