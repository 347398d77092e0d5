import { escaped, flag, integer, optionalInteger, text, trimmed } from './fields';

/** One defined row of a saved table, joined by "@" after the format version at position 0. */
export const rowFields = {
  nId: integer(1, -1), // unique in the table
  nType: integer(2), // a code `NFT_`: indicator, dimension, calculated or edit
  nKey: integer(3), // indicator key, or dimension key of a dimension row
  nParentId: integer(4, -1), // id of the parent row; -1 for a top row
  sName: escaped(text(5)), // caption; may hold date tokens
  sMovePeriodKey: optionalInteger(6), // shift of the period: its period key
  sMovePeriods: optionalInteger(7), // shift of the period: how many
  nLevel: integer(8, -1), // level of the row in the row tree
  sParentKeys: escaped(text(9)), // carried
  sFormat: escaped(text(10)), // display mask of the values
  sLevels: text(11), // level keys passed on when drilling, comma list
  sFilter: escaped(text(12)), // the row's own dimension filter text
  nHeight: integer(13, 16), // in pixels; 0 hides the row
  sFormula: escaped(text(14)), // of a calculated row
  bPlotted: flag(15, true), // the row is drawn in the chart
  cColor: text(16), // colours and font of the row; empty: those of the table
  sDimData: escaped(text(17)), // carried
  sIgnoreDims: trimmed(18), // levels whose synchronised filters leave this row alone, comma list
  nAlarm: integer(19), // carried
  nRowOrder: integer(20, -1), // order of the pivot columns by this row's values: -1 none, 1 ascending, else descending
  sExtFilter: escaped(trimmed(21)), // carried
  sHidden: escaped(text(22)), // carried
  nOperandKey: integer(23, -1), // key of the operand applied to the indicator; -1 none
  sAllowedDims: text(24), // dimensions that an indicator may be drilled into, comma list
  bCalcBD: flag(25, true), // the server computes the row, not the client
  sDrillDownKeys: text(26), // levels to drill into, comma list; empty or "0" for none
  sOtherKeys: escaped(text(27)), // further keys of a dimension row, each after a comma
  nNumDims: integer(28), // number of preloaded dimension levels
  bPreLoaded: flag(29), // the row's members come preloaded with the page
  sRowOrderFilter: escaped(text(30)), // carried
};
