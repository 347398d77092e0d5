import { rowsBelowHeader } from '../calculation/detailRows';
import { colourRange, newRangeRow } from '../calculation/ranges/rangeRows';
import { headsAbove, totalRanges } from '../calculation/ranges/rangeTotals';
import { placeRows } from '../calculation/rowOrder/placing';
import { countsAsShown } from '../calculation/totals/groupTotals';
import type { cBIFLXTable } from '../grid/grid';
import type { ColumnId } from '../model/ids';
import type { cJovrelTable } from '../model/table';

/** Rows that sum up value ranges, for pages that cut rows themselves. All of them work on the table's own grid. */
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
