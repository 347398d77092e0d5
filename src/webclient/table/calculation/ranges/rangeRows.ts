/** The rows that sum up value ranges. */
import { page } from '../../../../page';
import type { cBIFLXCell } from '../../grid/cell';
import { cBIFLXRow, RANGE_LEVEL } from '../../grid/row';
import { addCells } from '../../grid/shape';
import type { cJovrelTable } from '../../model/table';

export interface RangeLook {
  /** In markup. */
  name: string;
  /** Six digits each; empty for none. */
  backColour?: string;
  foreColour?: string;
}

/** The grid columns that show the names of ranges, and the title of the rows that sum them up. */
export interface RangePlaces {
  nameIn: number;
  titleIn: number;
}

/** A row for a range without rows: only its title has the colours. */
export function newRangeRow(
  { Table: grid, bShowColRanges }: cJovrelTable,
  look: RangeLook,
  places: RangePlaces,
): cBIFLXRow {
  const row = new cBIFLXRow();
  row.nLevel = RANGE_LEVEL;
  addCells(grid, row, grid.ncols);
  nameRange(row, look.name, places);
  const title = row.Col[places.titleIn];
  if (!title) return row;
  Object.assign(title, { Text: bShowColRanges ? page.ML[106] : look.name, FontBold: true, Alignment: 0 });
  colourRange([title], look);
  return row;
}

export function nameRange({ Col }: cBIFLXRow, name: string, { nameIn }: RangePlaces): void {
  const cell = Col[nameIn];
  if (cell) Object.assign(cell, { Text: name, Alignment: 1 });
}

export function colourRange(cells: readonly cBIFLXCell[], { backColour, foreColour }: RangeLook): void {
  for (const cell of cells) {
    if (backColour) cell.BackColor = backColour;
    if (foreColour) cell.ForeColor = foreColour;
  }
}
