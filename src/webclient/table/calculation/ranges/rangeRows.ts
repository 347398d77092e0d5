/** The rows that sum up value ranges. */
import { page } from '../../../../page';
import type { cBIFLXCell } from '../../grid/cell';
import type { cBIFLXTable } from '../../grid/grid';
import { cBIFLXRow, RANGE_LEVEL } from '../../grid/row';
import { addCells } from '../../grid/shape';
import type { ColumnId } from '../../model/ids';
import type { cJovrelTable } from '../../model/table';
import { rowsBelowHeader } from '../detailRows';
import { placeRows } from '../rowOrder/placing';
import { countsAsShown } from '../totals/groupTotals';
import { headsAbove, totalRanges } from './rangeTotals';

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

/** For pages that cut rows themselves. All of them work on the table's own grid. */
export const rangeRows = {
  /** Adds a row for a range at this place. Its title stands in the column with that id, its name in a grid column. */
  _AddSubtotalRangeRow(
    this: cJovrelTable,
    _grid: cBIFLXTable,
    titled: ColumnId,
    at: number,
    name: string,
    nameIn: number,
    backColour = '',
    foreColour = '',
  ): void {
    const column = this.aColumns[titled];
    if (!column) return;
    const row = newRangeRow(this, { name, backColour, foreColour }, { nameIn, titleIn: column.nColumn });
    placeRows(this, rowsBelowHeader(this).toSpliced(at - this.nFirstDataRow, 0, row));
  },

  /** Adds the row of the range that reaches from `start` up to the row before `end`, and sums it up. */
  _FillSubtotalRangeRow(
    this: cJovrelTable,
    grid: cBIFLXTable,
    titled: ColumnId,
    end: number,
    start: number,
    table: number,
    details: number,
    name: string,
    nameIn: number,
    backColour = '',
    foreColour = '',
  ): void {
    const at = headsAbove(this) ? start : end;
    this._AddSubtotalRangeRow(grid, titled, at, name, nameIn, backColour, foreColour);
    this._SumSubtotalRangeRow(grid, start, end, table, details, backColour, foreColour);
  },

  /** Sums up a range whose own row is the first or the last of these, and colours that row. */
  _SumSubtotalRangeRow(
    this: cJovrelTable,
    grid: cBIFLXTable,
    start: number,
    end: number,
    _table: number,
    details: number,
    backColour = '',
    foreColour = '',
  ): void {
    const head = grid.cells[headsAbove(this) ? start : end];
    if (!head) return;
    const rows = grid.cells.slice(start, end + 1).filter((row) => row.nLevel === details || row.bOthers);
    totalRanges(this, [{ head, rows: rows.filter(countsAsShown) }]);
    colourRange(head.Col, { name: '', backColour, foreColour });
  },
};
