/** A table of thousands of rows comes onto the page: the first rows at once, the others while these are being read. */
import type { PaintedTable } from '../../painting/painting';
import { addLaterRows } from './laterRows';
import { keepRowsInView } from './longTables';
import { FIRST_ROWS } from './rowsInView';

const MOST_ROWS_AT_ONCE = 500;

export function isLong({ body }: PaintedTable): boolean {
  return body.length > MOST_ROWS_AT_ONCE;
}

/** The last row is often a total, which stays at the bottom of the table's box. */
export function withFirstRows(copy: PaintedTable): PaintedTable {
  return { ...copy, body: [...copy.body.slice(0, FIRST_ROWS), ...copy.body.slice(-1)] };
}

/** The boxes hold these copies of the table, with their first rows. */
export function showLongTable(
  boxes: readonly Element[],
  copies: readonly PaintedTable[],
  isAtOnce: boolean,
  whenDone: () => void,
): void {
  const tables = boxes.flatMap((box) => box.querySelector('table') ?? []);
  const sections = tables.flatMap(({ tBodies: [section] }) => section ?? []);
  const later = copies.map(({ body }) => body.slice(FIRST_ROWS, -1));
  const addRows = addLaterRows(sections, later, whenDone);
  if (isAtOnce) addRows();
  keepRowsInView(tables, copies[0]?.body.length ?? 0, addRows);
}
