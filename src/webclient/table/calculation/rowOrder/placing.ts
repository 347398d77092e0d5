/** Moving rows of the grid, with what the table knows of their places. */
import type { cBIFLXRow } from '../../grid/row';
import type { cJovrelTable } from '../../model/table';
import { rowsBelowHeader } from '../detailRows';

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
  for (const row of rowsBelowHeader(table)) {
    if (keepsPlace(row)) {
      sorted.push(sort(between), [row]);
      between = [];
    } else between.push(row);
  }
  sorted.push(sort(between));
  placeRows(table, sorted.flat());
}

/** Gives the table these rows below its header: in another order, with more or with fewer. */
export function placeRows(table: cJovrelTable, rows: readonly cBIFLXRow[]): void {
  const { Table, aRows, nFirstDataRow } = table;
  const { RowPos } = table.filled;
  const { cells } = Table;
  if (cells.length === nFirstDataRow + rows.length && rows.every((row, at) => cells[nFirstDataRow + at] === row))
    return;
  const places = new Map(rows.map((row, at) => [row, nFirstDataRow + at]));
  const newPlace = (place: number): number => {
    const row = cells[place];
    return row && place >= nFirstDataRow ? (places.get(row) ?? -1) : place;
  };
  for (const key of Object.keys(RowPos)) {
    const place = newPlace(RowPos[key] ?? -1);
    if (place >= 0) RowPos[key] = place;
    else delete RowPos[key];
  }
  for (const row of Object.values(aRows)) if (row) row.nRow = newPlace(row.nRow);
  table.nTotalRow = newPlace(table.nTotalRow);
  Table.cells = [...cells.slice(0, nFirstDataRow), ...rows];
  Table.nrows = Table.cells.length;
}
