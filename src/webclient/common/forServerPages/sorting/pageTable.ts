/**
 * Sorting a table of the page by a column. The cells' ids hold the sort keys, row 0 the headings; a heading's id tells
 * how its column is sorted: "asc", "desc" or "".
 */
import { type Comparator, compareValues } from '../../comparators/comparators';

type RowSort = (table: HTMLTableElement, column: number, firstRow: number, lastRow: number) => void;

const byText: Comparator<string> = compareValues;
const byNumber: Comparator<string> = (one, other) => compareValues(sortNumber(one), sortNumber(other));

export const StringQuicksortTableAsc = rowSort(byText);
export const StringQuicksortTableDesc = rowSort((one, other) => byText(other, one));
export const NumberQuicksortTableAsc = rowSort(byNumber);
export const NumberQuicksortTableDesc = rowSort((one, other) => byNumber(other, one));

/** A click on a heading sorts by its column, the next one turns the order round. */
export function StringQuicksortTable(table: HTMLTableElement, column: number): void {
  sortByHeading(table, column, StringQuicksortTableAsc, StringQuicksortTableDesc);
}

export function NumberQuicksortTable(table: HTMLTableElement, column: number): void {
  sortByHeading(table, column, NumberQuicksortTableAsc, NumberQuicksortTableDesc);
}

function sortByHeading(table: HTMLTableElement, column: number, ascending: RowSort, descending: RowSort): void {
  const headings = Array.from(table.rows[0]?.cells ?? []);
  const order = headings[column]?.id === 'asc' ? 'desc' : 'asc';
  const sort = order === 'asc' ? ascending : descending;
  sort(table, column, 1, table.rows.length - 1);
  for (const [index, heading] of headings.entries()) heading.id = index === column ? order : '';
}

function rowSort(compare: Comparator<string>): RowSort {
  return (table, column, firstRow, lastRow) => {
    const rows = Array.from(table.rows).slice(firstRow, lastRow + 1);
    const last = rows.at(-1);
    if (!last) return;
    const after = last.nextSibling;
    const keyed = rows.map((row) => ({ row, key: sortKey(row, column) }));
    keyed.sort((one, other) => compare(one.key, other.key));
    const section = last.parentNode;
    for (const { row } of keyed) section?.insertBefore(row, after);
  };
}

/** Moves a row to another position; those between shift by one. */
export function MoveRow(table: HTMLTableElement, from: number, to: number): void {
  const row = table.rows[from];
  const target = table.rows[to];
  if (!row || !target || row === target) return;
  if (from < to) target.after(row);
  else target.before(row);
}

/** Shows the sort keys of a column, to find out why it sorts as it does. */
export function displayIDs(table: HTMLTableElement, column: number): void {
  const rows = Array.from(table.rows).slice(1);
  alert(rows.map((row) => `\n${sortKey(row, column)}`).join(''));
}

function sortKey(row: HTMLTableRowElement, column: number): string {
  return row.cells[column]?.id ?? '';
}

/** An empty key counts as 0; what is no number comes after all numbers. */
function sortNumber(key: string): number {
  const number = Number(key);
  return Number.isNaN(number) ? Number.POSITIVE_INFINITY : number;
}
