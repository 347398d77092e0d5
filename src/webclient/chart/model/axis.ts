import type { Paint } from '../colours/paint';
import { oLabel, oTitle } from './textLook';

/** A coloured band across the plot, between two values. */
export interface PlotBand {
  from: number;
  to: number;
  color: Paint;
}

/** A line across the plot at a value, or at a share of the axis ("50%"). */
export interface PlotLine {
  value: number | string;
  color: Paint;
  width: number | string;
  dashStyle?: string;
  zIndex: number;
}

/** An axis of values or of categories. */
export class oAxis {
  enabled = true;
  format = '#,##0'; // display mask of the labels
  formatPer = ''; // the axis's own mask; "Notation" shortens numbers
  bWordWrap = true; // names of categories may break into several lines
  gridLineColor: Paint = '#C0C0C0';
  gridLineDashStyle = 'Solid';
  gridLineWidth = 1;
  labels = new oLabel();
  lineColor: Paint = '#C0D0E0';
  bMinCalc = false; // the lower bound follows the data
  bMaxCalc = true; // the upper bound follows the data
  dMin?: number; // the bounds that are fixed
  dMax?: number;
  minAuto: number | null = null; // the smallest value, when the lower bound follows the data
  scaleUnit = 1; // shown values are divided by it
  labelStep = 1; // every how many categories have a label; 0 as they fit
  step = 0; // between two ticks; 0 as it suits
  numSep = 0; // parts of the range; 0 as it suits
  plotBands: PlotBand[] | null = null;
  plotLines: PlotLine[] | null = null;
  title = new oTitle();
  rotation: number | '' = ''; // of the labels, in degrees; none: as they fit
  TickMark = ''; // where the ticks stand, such as "outside"
  opposite?: boolean; // the axis stands on the other side

  /** Of an axis of values, once it was measured. */
  minData?: number; // smallest value
  maxData?: number; // width of the widest label
  maxData2 = 0; // largest value
  maxPixelsSize = 0; // width of the widest label and 10 more
  maxFormated?: string; // the widest label
  fmt?: string; // mask of the labels as they were measured
  fmtIndic = ''; // mask of the values

  /** Of the axis of categories. */
  categories: string[] = []; // names as they are shown
  categoriesLng: string[] = []; // whole names
  maxDescLng?: number; // letters of the longest name shown
  maxWordWrap?: number; // blanks in the name with the most: there it may break
  iRowsCalculated?: number; // lines that the names take
  bForceAutoStep?: 1; // only as many names are shown as fit, whatever `labelStep` says
}
