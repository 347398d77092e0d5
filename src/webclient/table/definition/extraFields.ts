import { decimal, escaped, flag, integer, optional, text, trimmed } from './fields';

/** What the server worked out for a table, beside its definition, joined by "|" from position 0. */
export const tableExtraFields = {
  PorcFormat: escaped(trimmed(0, '#0.00%')), // display mask of percentage values
  sFilterDIVEAS: escaped(trimmed(1)), // filter description shown in the analysis page's filter bar
  GC_TD_CHECK_TOTAL_DATA: flag(2), // empty pivot columns are judged on total, subtotal and others rows too
  dFechaIni: text(3), // resolved start date of the table's period
  dFechaFin: text(4), // resolved end date
  sAdvancedFilter: escaped(trimmed(5)), // advanced filter of the table
  nCubeType: integer(6), // kind of cube; 1 an OLAP cube
  sPerFormat: escaped(trimmed(7)), // display mask of period dates
  nTop: integer(8), // top edge of the component; replaces the defined one
  bShowShadow: flag(9), // the component draws a shadow
  periodTitle: escaped(trimmed(10)), // period title of the table
  unusedDivisor: integer(11, 1), // read by nobody
  OnClick: escaped(trimmed(12)), // click action of the table
  nRowsST: integer(13), // number of rows that synchronise tables
  bChart: flag(14), // replaces the defined one
  bEditionMode: flag(15, true), // replaces the defined one; absent means edit mode
  sMenuKeys: escaped(trimmed(16)), // comma list of menu keys
  sMySyncFilter: escaped(trimmed(17)), // row descriptions ticked in the table's list filter, joined by "_XWMul_"
  sVariablesCells: escaped(trimmed(18)), // names of the variables the table uses, joined by "_XWSep_"
  bSortBySubtotals: flag(19), // sorting by subtotals is allowed
  bDimDates: flag(20), // time-dimension columns carry a date per member
  memberDates: escaped(trimmed(21)), // entries joined by "_XWSep_", each a member key, "¬" and its date
  PivAllPeriods: escaped(trimmed(22)), // comma list of all pivoted periods
  ri_definition: integer(23, -1), // kind of the linked definition; 9 turns on the image address
  PardixURL: escaped(trimmed(24)), // address where images of members start
};

/** The same for one column, joined by "@" after the column's id at position 0. */
export const columnExtraFields = {
  indicatorName: escaped(trimmed(1)), // name of the indicator
  indicatorFormat: escaped(trimmed(2)), // display mask of the indicator
  nKeyDataType: integer(3, -1), // data type of the member keys; 2 dates
  nDataType: integer(4, -1), // data type of the dimension; 1 numeric
  periodTitle: escaped(trimmed(5)), // period title of the column
  bMustFillAlone: flag(6), // the column needs a data request of its own
  bIsAdvanced: flag(7), // advanced indicator
  decrement: flag(8), // the indicator's target is descending (lower is better)
  paretto: integer(9), // Pareto percentage of the indicator; 0 means 80
  dFechaIni: text(10), // resolved start date of the column's period
  dFechaFin: text(11), // resolved end date
  nOriginalId: integer(12, -1), // id of the source column of a pivot clone; -1 none
  nColumn: integer(13), // grid column; only for pivot clones and columns that the server built
  bURLFile: flag(14), // member values are file addresses
  bIsDimTime: flag(15), // time dimension
  pivotDescriptions: escaped(trimmed(16)), // joined by "_XWPD_"
  nTotal: decimal(17), // total of the column
  bMayPeriods: flag(18), // a period series may be requested
  nGroup: integer(19), // data-request group of the column
  TempPK: integer(20, -1), // period key in force; -1 none
  TempFI: text(21), // start of the period in force
  TempFF: text(22), // end of the period in force
  TempAllPeriods: text(23), // comma list of the periods in force
  sFormatDate: escaped(trimmed(24)), // date display mask of pivoted dates
  TempCompFI: text(25), // start of the comparison period
  TempCompFF: text(26), // end of the comparison period
  TempCompAllPeriods: text(27), // periods of the comparison
  target_alarm_key: integer(28), // key of the target alarm
  bGetPivotDate: flag(29), // pivot clones are ordered by date
  init_alarm_key: integer(30), // key of the initial alarm
  indicatorGroup: escaped(trimmed(31)), // group of the indicator
  logical_name: escaped(trimmed(32)), // logical name of the dimension
  is_divisor: flag(33), // the indicator is a divisor
  indicatorCubeKey: integer(34), // cube of the indicator
  pPeriodKey: integer(35, -1), // period key of a time dimension's member dates; -1 none
  sOpName: escaped(trimmed(36)), // name of the operand, shown in brackets after the column name
  urlImgAdvance: escaped(trimmed(37)), // progress image
  urlImgAdvanceBack: escaped(trimmed(38)), // progress background image
  urlImgAdvanceNeg: escaped(trimmed(39)), // negative progress image
  urlImgAdvanceBackNeg: escaped(trimmed(40)), // negative progress background image
  nTotalMask: decimal(41), // total of the see-as values
  bShowHTML: flag(42), // texts are shown as markup
  sPivotKey: escaped(trimmed(43)), // member keys of a pivot clone, joined by tabs
  sTableUrlFile: escaped(trimmed(44)), // kind of file link; "showURL" takes the images from `PardixURL`
  sFormat: optional(escaped(text(45))), // display mask; absent: the column keeps its own
};

/** The same for one defined row, joined by "@" after the row's id at position 0. */
export const rowExtraFields = {
  nGroup: integer(1), // data-request group of the row
  bIsAdvanced: flag(2), // advanced indicator
  nCubeKey: integer(3, -1), // the row's own cube; -1 the table's
  is_divisor: flag(4), // the indicator is a divisor
};
