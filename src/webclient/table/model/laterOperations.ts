import type { cJovrelTableColumn } from './column';

/**
 * Asked of a table already, built later: a line goes when the module that has the operation joins the table. The
 * recalculation passes over the steps that aren't there yet.
 */
export interface LaterOperations {
  _SeeAsGraphTrend?(column: cJovrelTableColumn, draws?: boolean): void;
}
