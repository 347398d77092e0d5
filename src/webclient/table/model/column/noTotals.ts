/** The totals of a column that has yet to get its values. */
export const NO_TOTALS = {
  nTotal: 0,
  nTotalMask: 0,
  nSumTotal: 0,
  nTotalVis: 0,
  nTotalVisQuery: 0,
};
