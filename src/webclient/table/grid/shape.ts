/** How many rows and columns the grid has, and in which order the rows stand. */
import type { cBIFLXCell } from './cell';
import type { cBIFLXTable } from './grid';
import { cBIFLXRow } from './row';

export const shape = {
  _get_rows(this: cBIFLXTable): number {
    return this.nrows;
  },

  _newcell(this: cBIFLXTable): cBIFLXCell {
    return this.Body.copy();
  },

  /**
   * The last of the rows is always a new one, unless only the header is left: filling starts with one row and asks for
   * one more each time.
   */
  _set_rows(this: cBIFLXTable, count: number): void {
    if (count <= 0) return;
    this.cells.length = Math.min(this.nrows, Math.max(count - 1, 1));
    while (this.cells.length < count) this.cells.push(newRow(this));
    this.nrows = count;
  },

  _set_cols(this: cBIFLXTable, count: number): void {
    if (count <= 0 || count === this.ncols) return;
    for (const row of this.cells) {
      row.Col.length = Math.min(this.ncols, count);
      addCells(this, row, count);
    }
    this.ncols = count;
  },

  /** Gives a column copies of another one's cells. */
  _clonedata(this: cBIFLXTable, source: number, destination: number): void {
    for (const { Col } of this.cells) {
      const cell = Col[source]?.copy();
      if (cell && destination < this.ncols) Col[destination] = cell;
    }
  },

  _Move_Row(this: cBIFLXTable, from: number, to: number): void {
    if (!this.cells[from] || !this.cells[to]) return;
    this.cells.splice(to, 0, ...this.cells.splice(from, 1));
  },
};

/** Gives a row cells up to that many. */
export function addCells(grid: cBIFLXTable, row: cBIFLXRow, count: number): void {
  while (row.Col.length < count) row.Col.push(grid._newcell());
}

function newRow(grid: cBIFLXTable): cBIFLXRow {
  const row = new cBIFLXRow();
  addCells(grid, row, grid.ncols);
  return row;
}
