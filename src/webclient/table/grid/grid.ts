import { addOperations } from '../../common/operations';
import { gridCells } from '../forServerPages/gridCells';
import type { Joined } from '../model/joined';
import { cBIFLXCell } from './cell';
import { cellWidth } from './cellWidth';
import { readingCells } from './readingCells';
import { cBIFLXRow } from './row';
import { rows } from './rows';
import { serverCells } from './serverCells';
import { shape } from './shape';
import { styling } from './styling';
import { writingCells } from './writingCells';

/** A grid never has more rows, the header included. */
export const MAX_ROWS = 50_000;

const operations = [
  shape,
  readingCells,
  writingCells,
  rows,
  styling,
  cellWidth,
  serverCells,
  gridCells, // for the server's pages: nothing here calls these
] as const;

/**
 * Everything that a table shows, cell by cell. Its six format cells say how the parts of a table look; a column's
 * colours are kept in the format cells of a grid of its own.
 */
export interface cBIFLXTable extends Joined<typeof operations> {}
export class cBIFLXTable {
  cells: cBIFLXRow[] = [new cBIFLXRow()]; // rows, the header first
  Header = new cBIFLXCell();
  Body = new cBIFLXCell(); // new cells are copies of it
  Data = new cBIFLXCell(); // details, in the colours of a column
  Guidelines = new cBIFLXCell(); // striped details, in the colours of a column
  Subtotal = new cBIFLXCell();
  Total = new cBIFLXCell();
  bPreloadedRows = false; // some defined rows come preloaded
  nrows = 1; // in use, with the header
  ncols = 1; // of every row
  nfixedrows = 1; // before the first data row

  constructor() {
    this.cells[0]?.Col.push(new cBIFLXCell());
    Object.assign(this.Header, { BackColor: '0000A0', ForeColor: 'FFFF80', Alignment: 1 });
    this.Guidelines.BackColor = 'C0C0C0';
  }

  /** Makes it as new. */
  _construct(): void {
    Object.assign(this, new cBIFLXTable());
  }
}

addOperations(cBIFLXTable, ...operations);
