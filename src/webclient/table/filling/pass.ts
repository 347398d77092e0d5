import type { cJovrelTableColumn } from '../model/column';

/** One reading of the data frames: each makes rows of one kind, or columns of one kind in rows that are there. */
export interface Pass {
  /** What a row stands for. The row of others gathers the members that a visibility rule hides. */
  rows: 'details' | 'subtotals' | 'total' | 'others';
  /** So many dimensions tell the rows apart. */
  dimensions: number;
  /** So many pivots tell the columns apart; the others are summed up. */
  pivots: number;
  /** The rows that are made show. */
  isVisible: boolean;
  /** The one column to fill; without it those that share their request. */
  column?: cJovrelTableColumn;
  /** The total counts only the rows that a visibility rule leaves. */
  countsShown?: true;
}

const ALL = 99;
export const DETAILS: Pass = { rows: 'details', dimensions: ALL, pivots: ALL, isVisible: true };
export const TOTAL = passOf('total');
export const TOTAL_OF_SHOWN: Pass = { ...TOTAL, countsShown: true };
export const OTHERS = passOf('others');

export function subtotals(dimensions: number, isVisible: boolean): Pass {
  return { ...passOf('subtotals', dimensions), isVisible };
}

/** Details and subtotals are told apart by so many dimensions; sums of all rows by none. */
export function passOf(rows: Pass['rows'], dimensions = ALL): Pass {
  return { ...DETAILS, rows, dimensions: rows === 'total' || rows === 'others' ? 0 : dimensions };
}

/** Whether it fills columns that sum up pivots. The rows are there: where none is, it had no value and was taken out. */
export function isOfPivotSums({ pivots }: Pass): boolean {
  return pivots !== ALL;
}

/** Whether it makes members' own rows and columns. */
export function isOfDetails({ rows, pivots }: Pass): boolean {
  return rows === 'details' && pivots === ALL;
}
