import { ScratchList } from './scratchList';

export type RowTest = (row: number) => boolean;

/** Kept, as most questions are about all rows of the page. */
let everyRow = new Uint32Array(0);
const passedRows = new ScratchList();

/** The rows that pass all tests, in page order. */
export function rowsThatPass(tests: readonly RowTest[], count: number): Uint32Array {
  if (everyRow.length !== count) everyRow = new Uint32Array(count).map((_, row) => row);
  const [first, ...others] = tests;
  if (!first) return everyRow;
  return others.reduce((rows, test) => pass(rows, test, rows), pass(everyRow, first, passedRows.ofLength(count)));
}

/** Writes the rows that pass into a list, which may be their own. */
function pass(rows: Uint32Array, passes: RowTest, passed: Uint32Array): Uint32Array {
  let length = 0;
  for (let i = 0; i < rows.length; i++) {
    const row = rows[i] ?? 0;
    if (passes(row)) passed[length++] = row;
  }
  return passed.subarray(0, length);
}
