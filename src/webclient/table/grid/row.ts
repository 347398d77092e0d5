import type { cBIFLXCell } from './cell';
import { type Flag, isOn } from './construction';

/** The level of rows that sum up a range of values. */
export const RANGE_LEVEL = -2;

/** One line of the grid. */
export class cBIFLXRow {
  Col: cBIFLXCell[] = []; // by grid column
  nLevel = -1; // -1 header, 0 total, then subtotals; details have the number of dimension columns
  bVisible = true;
  nRowId = -1; // id of the defined row that it shows; -1 none
  sEAS = ''; // what a click does
  sMD = ''; // level and member keys, joined by "_XWSep_"
  sDesc = '';
  sFilter = ''; // dimension filter text
  sDimData = ''; // dimension levels and member keys; charts know the row by it
  nDDId: number | string = ''; // row key
  bOthers = false; // it gathers the members that a visibility rule hides
  bSubtotalDown = false; // a subtotal that stands below its group
  nPreLoadedLevel = -1; // of a preloaded row, which is indented by it
  bDetailHidden = false; // hidden because details are; totals still count it

  /** Sets everything but the cells and `bDetailHidden`. What is not given takes its default. */
  _construct(
    nLevel?: number | null,
    bVisible?: Flag | null,
    nRowId?: number | null,
    sEAS?: string | null,
    sMD?: string | null,
    sDesc?: string | null,
    sFilter?: string | null,
    sDimData?: string | null,
    nDDId?: number | string | null,
    bOthers?: Flag | null,
    bSubtotalDown?: Flag | null,
    nPreLoadedLevel?: number | null,
  ): void {
    this.nLevel = Number(nLevel ?? -1); // servers may write numbers as texts
    this.bVisible = isOn(bVisible ?? true);
    this.nRowId = Number(nRowId ?? -1);
    this.sEAS = sEAS ?? '';
    this.sMD = sMD ?? '';
    this.sDesc = sDesc ?? '';
    this.sFilter = sFilter ?? '';
    this.sDimData = sDimData ?? '';
    this.nDDId = nDDId ?? '';
    this.bOthers = isOn(bOthers);
    this.bSubtotalDown = isOn(bSubtotalDown);
    this.nPreLoadedLevel = Number(nPreLoadedLevel ?? -1);
  }
}
