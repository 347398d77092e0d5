import { addOperations } from '../../common/operations';
import { columnFields } from '../definition/columnFields';
import { columnExtraFields } from '../definition/extraFields';
import { absentValues } from '../definition/fields';
import type { cBIFLXTable } from '../grid/grid';
import { columnText } from '../persistence/columnText';
import { sentColumn } from '../persistence/sentParts';
import { type Arrival, NOT_REQUESTED } from './arrival';
import { headerNames } from './column/headerNames';
import { kind } from './column/kind';
import { look } from './column/look';
import { members } from './column/members';
import { periods } from './column/periods';
import type { cDynProp } from './conditionalFormat';
import type { Joined } from './joined';
import type { SavedColumn, SentColumn } from './savedFields';

/** What a column can do: one record of operations for each behaviour. */
const operations = [kind, headerNames, members, periods, look, columnText, sentColumn] as const;

/** What every new column starts with. */
const defaults = { ...absentValues(columnExtraFields), ...absentValues(columnFields), nColumn: -1, nGroup: 1 };

/**
 * One column: a dimension, an indicator, a calculation, a link to a stage, or a clone of one for a member of the
 * pivots. Its other fields, with their defaults, stand in `../definition/columnFields.ts` and `extraFields.ts`.
 */
export interface cJovrelTableColumn extends SavedColumn, SentColumn, Joined<typeof operations> {}
export class cJovrelTableColumn {
  // Place
  nLevel = 0; // of a dimension: its order among the dimensions, from 1
  bVisiblePivot = true; // off for a column whose pivot clones are shown in its place
  bVisibleByData = true; // off while it is hidden for want of data
  bOrigVisible?: boolean; // whether it is visible by definition, while the table says otherwise
  splitNames?: string; // its name by definition, with one for each period, while its dates leave it a single period
  bPreloadedDim = false; // made for a preloaded dimension, and not saved
  bLastCol = false; // painted last

  // Pivots
  nOriginalColumn?: number; // of a clone: the grid column of its source
  nPivots = 0; // of a clone: how many dimensions its member keys belong to
  aPivotDesc: string[] | string = []; // of a clone: a member for every pivot; of a clone for a period the period
  bSubtotalPiv = false; // a clone with a pivot subtotal, in a chronological table
  aPivColsVis: Record<string, string> = {}; // by clone id, the visibility given to it
  indexMovePer = -1; // which of the shifted periods it shows

  // Header
  bSetHFormatDate = false; // dates are filled in, in the header of a chronological table's row names
  sDrop = ''; // a call of the page's drop rules, for what is dropped on the header
  aAttsNames: Record<string, string> = {}; // captions of a dimension's attributes, by key
  Atribs: string[] = []; // keys of the attributes that are shown
  WAtribs: Partial<Record<string, number>> = {}; // their widths, in pixels
  bAtributes = false; // attributes have columns of their own

  // Widths, in pixels, as measured
  ColWidth = 0;
  nColKeyWidth = 0; // of its keys
  nColImgWidth = 0; // of its images

  // Look
  indicatorLook: Partial<Record<'sName' | 'sFormat', string>> = {}; // what it has from its indicator alone, and doesn't save
  Colors: cBIFLXTable | null = null; // format cells of the column
  SubTotPColors: cBIFLXTable | null = null; // of its pivot subtotals
  TotPColors: cBIFLXTable | null = null; // of its pivot totals
  bTempColor = false; // the colours are given for one recalculation
  aDynamicProps: cDynProp[] = []; // conditional formats
  sDynProp = ''; // the same as saved, joined by "_XWSep_"
  iCompAling: '' | 'left' | 'right' | 'both' = ''; // where bars of comparisons and of progress start
  aMembersImg: Record<string, string> = {}; // images of members, by key

  // Values
  nSumTotal = 0; // of all rows
  bAddOthersRowToSumTotal = true; // until the sum has once counted the row of hidden members
  nTotalVis = 0; // of the visible rows
  bShowTotalVis = false; // its totals count only the visible rows; set while its visibility rule applies
  nTotalVisQuery = 0; // as the server says, with the filters applied
  bNotNumeric = false; // it holds no numbers
  bPlotted = true; // drawn in the chart at present; `bPlottedOriginal` is saved
  bHiddenChart?: boolean; // whether its series is hidden there; without it the chart's definition says so
  aMovePeriods: Record<string, string> = {}; // by period key, ";" and shift: start, end and all periods, joined by ";"
  aTrendData: Partial<Record<number, { aValues: string[]; aDates: string[] }>> = {}; // by grid row, for charts in cells
  nDataFromGJD: Arrival = NOT_REQUESTED;

  // Rows shown, and filters
  aVisibilities: Record<string, string> = {}; // rules by key: type, name, formula and format, joined by "_XWSep_"
  aTCFilters: Partial<Record<number, string>> = {}; // by cube, in a chronological table: dimension filter text
  aTCLevels: Partial<Record<number, string>> = {}; // the levels of these filters

  /** By level, what the drill menu offers. */
  aEASMD: Partial<Record<number, string>> = {};

  constructor() {
    Object.assign(this, defaults);
  }
}

addOperations(cJovrelTableColumn, ...operations);
