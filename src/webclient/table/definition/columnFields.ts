import { columnId, escaped, flag, integer, period, text, trimmed } from './fields';

/** One column of a saved table, joined by "@" after the format version at position 0. */
export const columnFields = {
  nId: columnId(1, -1), // unique in the table; of a pivot clone its source id, a tab and its member keys
  nType: integer(2), // a code `NFT_`
  nKey: integer(3), // key of the indicator, dimension or period that the column shows
  sName: escaped(text(4)), // may hold date tokens and line breaks (`_XWEnter_`)
  sFormat: escaped(text(5)), // display mask of the values
  nMask: integer(6), // what the values are seen as: a code `NFM_`
  nVariationType: integer(7), // what a comparison compares with: 0 the previous period, 999 the previous year
  sFormula: escaped(text(8)), // of a calculated column; of a link to a stage the markup of its image
  nTotalType: integer(9), // how totals are made: a code `NFA_`
  bShowKeys: flag(10), // member keys stand beside the descriptions
  bVisible: flag(11, true), // the column is shown
  bShowPeriodTitle: flag(12, true), // the header says the period and what the values are seen as
  bTargetDesc: flag(13), // a lower value is better
  PersonalizedFilterValue: escaped(text(14)), // value or values of the custom filter
  PersonalizedFilterType: integer(15), // operator of the custom filter: a code `NFF_`
  PersonalizedFilterInQuery: flag(16), // the custom filter is applied by the server's query
  nPeriodKey: integer(17, -1), // period of the column's own dates; -1 when the column follows the table
  oFI: period(18), // start of the column's own period, as defined or else as resolved
  oFF: period(19), // its end, likewise
  bSincFilter: flag(20), // carried
  bUseTableDate: flag(21, true), // the column uses the table's dates
  nMovePeriodKey: integer(22, -1), // shift of the period: its period key, -1 none
  nMovePeriods: integer(23), // shift of the period: how many
  bPlottedOriginal: flag(24, true), // the column is drawn in the chart
  bPivoteDate: flag(25), // one clone per period, in a chronological table
  nVisibility: integer(26), // which rows are shown: a code `NFV_`; 7 and above pick a conditional format
  nAlarm: integer(27), // key of the alarm that masks and visibility look at
  nStage: integer(28), // key of the stage that the column links to
  bShowRowSubtotal: flag(29, true), // subtotal rows below this dimension are shown
  sLevels: text(30), // the column's own levels
  sFilter: escaped(text(31)), // the column's own dimension filter text
  bOrderByKey: flag(32), // sort by member key instead of description
  bOrderDesc: flag(33), // sort descending
  bApplyOrder: flag(34), // the column's order applies
  nPreviousPeriods: integer(35, 5), // how many previous periods the mask of that name shows
  bPautado: flag(36), // the column is striped
  bUseSubTotPColor: flag(37), // pivot subtotals have colours of their own
  bUseTotPColor: flag(38), // pivot totals have colours of their own
  ColMinWidth: integer(39), // in pixels
  nOperandKey: integer(40, -1), // key of the operand applied to the indicator; -1 none
  bCalcBD: flag(41), // the calculated column is computed by the server
  bMergeCol: flag(42), // no border to the next column
  nTypeVar: integer(43), // presentation of a comparison, 0 to 4
  DataPos: integer(44), // vertical position of values: 0 default, 1 top, 2 bottom
  bShowOthers: flag(45), // the rows that the visibility hides are gathered in one
  bUseOriginalFormat: flag(46, true), // the indicator's own name and format are shown
  sPathImgDPDef: trimmed(47), // image shown when no conditional format matches
  sNoFilterDims: trimmed(48), // dimensions that the column filter dialog leaves out
  bCalcPiv: flag(49), // the calculated column works across pivot members and is not cloned
  bUseFilterDates: flag(50), // the column uses the dates of the stage filter
  nPivotKey: integer(51, -1), // key of the pivot dimension, in a chronological table; -1 none
  sBubbleUp: trimmed(52), // bubble-up of alarms
  PersonalizedFilterUseAverage: flag(53), // the custom filter compares with the average
  bShowSubtotal: flag(54), // subtotals are ticked in the column menu
  bCalcRelative: flag(55), // the formula refers to rows (it holds "{(R")
  bJustTotalPiv: flag(56), // of the pivot clones only subtotals and totals are shown
  sWidths: trimmed(57), // widths of the period clones, joined by "|"
  sGroup: escaped(trimmed(58)), // caption of the indicator group shown above the column
  sAtributes: trimmed(59), // keys of the attributes shown beside a dimension, comma list
  PersonalizedFilterDimension: integer(60), // dimension to which the custom filter applies
  sStageDimFilters: trimmed(61), // id of the stage filter that synchronises the column
  bShowColImages: flag(62), // member images are shown
  bUseFrmOrig: flag(63), // carried
  sDimsToEsc: trimmed(64), // dimensions passed to the linked stage, comma list
  sPivots: trimmed(65), // the column's own pivot dimensions, comma list
  nPivotsCube: integer(66), // cube of those pivot dimensions
  bShowPivotSubtotals: flag(67, true), // pivot subtotal columns are shown
  sHiddenPivCols: escaped(trimmed(68)), // carried
  bShowTotalPivoteLeft: flag(69), // the pivot total column stands left of the members
  sMDAdvancedPos: escaped(trimmed(70)), // settings of the progress mask for positive values
  sMDAdvancedNeg: escaped(trimmed(71)), // the same for negative values
  bShowBackAdvanceColor: flag(72, true), // the progress mask colours the cell background
  sFloatingInfo: escaped(trimmed(73)), // information that a link to a stage passes on
  metaChart: escaped(trimmed(74)), // settings of the chart in the cells
  bUseTrendCurrentPeriod: flag(75), // moving averages include the current period
  bShowSubtotalPivotRight: flag(76, true), // carried
  sPlotted: trimmed(77), // which period clones are drawn in the chart, joined by "|"
  bShowAdvanceValue: flag(78), // the progress mask also shows the value
  bVCNoTotalFromMaxValue: flag(79), // the progress mask does not take its full scale from the greatest value
  nAttDate: integer(80, -1), // date attribute used as the column's period
  bWDDynProp: flag(81), // conditional formats colour the cell too
  nPerWiz: integer(82, -1), // period chosen in the period wizard
  nEstFuncType: integer(83), // dynamic minimum and maximum: 0 over values, 1 over periods
  bUseOnlyIniDate: flag(84), // only the start date applies
};
