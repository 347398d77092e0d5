import type { SentTotals } from '../calculation/totals/sentTotals';

/**
 * What the last filling made of a table, beside the cells of its grid and the clones among its columns. Each filling starts
 * with a new one, and the recalculation goes on with it.
 */
export class Filled {
  // Rows
  RowPos: Record<string, number> = {}; // grid row by row key
  nCountNormalRows = 0; // rows below the header when it was filled
  hasMoreRows = false; // than the grid may have: what paints the table says so beside it, in the text `rowsCut`
  bAppliedTotal = false; // there is a total row
  awaitsSubtotals = false; // the rows are details alone, which stand in no groups yet
  bAppliedSubTotal = false; // there are subtotal rows
  bAppliedOthers = false; // there is a row that gathers the members hidden by a visibility rule
  bPreloadedDims = false; // rows open level by level from data in the page
  bSaveDataTable = false; // a chart's slider hides rows, which are painted all the same
  divisor = 1; // of the table, by which the values are divided already: those that the server sends aren't

  // Columns
  aPivotsDTK: (boolean | 2)[] | null = null; // by pivot: 2 periods, true members with numbers as keys
  nRangesCols = 0; // columns that describe value ranges
  applyRanges = false; // rows are grouped by value ranges

  // The visibility rule that picks the rows
  bHaveColVisibility = false; // it has picked them
  bApplyVisibility = false; // it need not do so again: a painting lets the next recalculation apply it anew
  bInheritVisibility = true; // clones take the rule of their source
  hasRowSums = false; // until then, a column sums up all pivots that the table doesn't show
  visibleRowsFilter = ''; // the rows that show, as a filter for data in the page
  sWhereWithVisibility = ''; // the same for the server; empty when they are too many
  sentTotals: SentTotals | null = null; // what the server sent where totals now count the rows that show

  // Values in formulas and texts
  aInputVars: Record<string, string> = {}; // variables that the page's inputs give
  aFIFFTC: { FI: string; FF: string } | null = null; // start and end of a whole chronological table; null until needed
}
