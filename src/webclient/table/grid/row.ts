import type { cBIFLXCell } from './cell';

/** One line of the grid; the first is the header. */
export class cBIFLXRow {
  Col: cBIFLXCell[] = []; // by grid column
  nLevel = -1; // -1 header, 0 total, then subtotals, and the number of dimension columns for details; -2 a value range
  bVisible = true;
  nRowId = -1; // id of the defined row it shows; -1 none
  sEAS = ''; // what a click does
  sMD = ''; // level and member keys, joined by "_XWSep_"
  sDesc = '';
  sFilter = ''; // dimension filter text
  sDimData = ''; // dimension levels and member keys; charts know the row by it
  nDDId: number | string = ''; // row key
  bOthers = false; // gathers the rows that the visibility hides
  bSubtotalDown = false; // a subtotal that stands below its group
  nPreLoadedLevel = -1; // level of a preloaded row
  bDetailHidden = false; // hidden because details are; totals still count it
}
