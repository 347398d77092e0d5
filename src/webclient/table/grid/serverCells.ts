/** Rows and cells as the server writes them: lists of values, each value at the place of its field. */
import type { cBIFLXCell } from './cell';
import type { cBIFLXTable } from './grid';
import type { cBIFLXRow } from './row';
import { addCells } from './shape';

export type RowFields = Parameters<cBIFLXRow['_construct']>;
type CellFields = Parameters<cBIFLXCell['_construct']>;

/** Behind the fields stand the row's cells. */
export type ServerRow = RowFields & { readonly 12?: ServerCells };
export type ServerCells = readonly (ServerCell | null | undefined | 0 | '')[];
/** Behind the fields may stand the cell's grid column; without one, its place in the list counts. */
export type ServerCell = CellFields & { readonly 30?: number };

export const serverCells = {
  /** Fills a row. What the list leaves out keeps what it has. Rows above the details, as by `dimensions`, are bold. */
  _setcols_jsondata(this: cBIFLXTable, row: number, cells: ServerCells, dimensions = Number.NEGATIVE_INFINITY): void {
    const filled = this.cells[row];
    if (!filled) return;
    const isTotal = filled.nLevel !== -1 && filled.nLevel < dimensions;
    cells.forEach((values, place) => {
      if (!values || values.length === 0) return;
      const column = Number(values[30] ?? place);
      const fields: CellFields = values;
      addCells(this, filled, column + 1);
      const cell = filled.Col[column];
      cell?._construct(...fields);
      if (cell && isTotal) cell.FontBold = true;
    });
  },
};
