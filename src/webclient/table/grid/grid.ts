import { cBIFLXCell } from './cell';
import { cBIFLXRow } from './row';

/**
 * Everything that a table shows, cell by cell. Its six format cells say how the parts of a table look; a column's
 * colours are kept in the format cells of a grid of its own.
 */
export class cBIFLXTable {
  cells: cBIFLXRow[] = [new cBIFLXRow()]; // rows, the header first
  Header = Object.assign(new cBIFLXCell(), { BackColor: '0000A0', ForeColor: 'FFFF80', Alignment: 1 });
  Body = new cBIFLXCell(); // new cells are copies of it
  Data = new cBIFLXCell(); // details, in the colours of a column
  Guidelines = Object.assign(new cBIFLXCell(), { BackColor: 'C0C0C0' }); // striped details, in the colours of a column
  Subtotal = new cBIFLXCell();
  Total = new cBIFLXCell();
  bPreloadedRows = false; // some defined rows come preloaded
  nrows = 1; // in use, with the header
  ncols = 1; // of every row
  nfixedrows = 1; // before the first data row

  constructor() {
    this.cells[0]?.Col.push(new cBIFLXCell());
  }
}
