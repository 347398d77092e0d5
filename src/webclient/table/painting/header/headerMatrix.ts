/** Headers that other scripts put together: pieces of markup in a list, and for each line the cells that it has. */

/** By the key of a cell, its markup. An empty one keeps the place free for it. */
export type HeaderLine = Partial<Record<number | string, string>>;

/** Under this key stands the end of a line: after it only cells whose place was kept can join. */
export const LINE_END = -2;

/** Puts a cell on the first line, from the given one on, that has room for it. */
export function InsertMatrixHeader(
  buffer: string[],
  matrix: (HeaderLine | undefined)[],
  line: number,
  key: number | string,
  markup: string,
): [buffer: string[], matrix: (HeaderLine | undefined)[]] {
  let place = line;
  while (isTaken(matrix[place], key)) place++;
  const found = matrix[place] ?? {};
  matrix[place] = found;
  found[key] = markup;
  buffer.push(markup);
  return [buffer, matrix];
}

function isTaken(line: HeaderLine | undefined, key: number | string): boolean {
  return Boolean(line?.[key]) || (line !== undefined && line[key] === undefined && line[LINE_END] !== undefined);
}
