/** Moving rows of the grid, with what the table knows of their places. */
import type { cBIFLXRow } from '../../grid/row';
import type { cJovrelTable } from '../../model/table';

/**
 * Sorts the rows between those that keep their places: totals, the row of hidden members, the heads of value ranges, and
 * in a chronological table the defined rows.
 */
export function sortBetween(
  table: cJovrelTable,
  sort: (rows: cBIFLXRow[]) => cBIFLXRow[],
  keepsPlace: (row: cBIFLXRow) => boolean = ({ nLevel }) => nLevel <= 0,
): void {
  const sorted: cBIFLXRow[][] = [];
  let between: cBIFLXRow[] = [];
  for (const row of table.Table.cells.slice(table.nFirstDataRow)) {
    if (keepsPlace(row)) {
      sorted.push(sort(between), [row]);
      between = [];
    } else between.push(row);
  }
  sorted.push(sort(between));
  placeRows(table, sorted.flat());
}

/** Puts all rows below the header in another order. */
export function placeRows({ Table, RowPos, aRows, nFirstDataRow }: cJovrelTable, rows: readonly cBIFLXRow[]): void {
  const { cells } = Table;
  if (rows.every((row, index) => cells[nFirstDataRow + index] === row)) return;
  const places = new Map(rows.map((row, index) => [row, nFirstDataRow + index]));
  const newPlace = (place: number): number => {
    const row = cells[place];
    return (row && places.get(row)) ?? place;
  };
  for (const [key, place] of RowPos) RowPos.set(key, newPlace(place));
  for (const row of Object.values(aRows)) if (row) row.nRow = newPlace(row.nRow);
  for (const [row, place] of places) cells[place] = row;
}
