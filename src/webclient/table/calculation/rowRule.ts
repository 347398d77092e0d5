/** The visibility rule that picks the rows of a table: one column's at a time. */
import { NFF_None, NFT_Calculated, NFV_All, NFV_Customized } from '../model/codes';
import type { cJovrelTableColumn } from '../model/column';
import type { cJovrelTable } from '../model/table';
import { columnsById } from '../model/table/columns';

/** Whether the column has a rule that picks rows. */
export function hasRowRule({ nVisibility, PersonalizedFilterType }: cJovrelTableColumn): boolean {
  return nVisibility === NFV_Customized ? PersonalizedFilterType !== NFF_None : nVisibility !== NFV_All;
}

/**
 * Applies the rule of the last column that has one, hidden or not, once for each filling of the grid. Tells whether it
 * did so now.
 */
export function applyRowRule(table: cJovrelTable, subtotalsFollow = false): boolean {
  if (table.bIndRows) return false;
  const column = columnsById(table).findLast((one) => hasRowRule(one) && mayRule(table, one, subtotalsFollow));
  if (!column) return false;
  table.filled.bHaveColVisibility = true;
  if (table.filled.bApplyVisibility) return false;
  table._ApplyVisibility(column);
  table.filled.bApplyVisibility = true;
  return true;
}

/** Where subtotals are still to come, a calculated column's rule waits for them: the filling applies it. */
function mayRule(table: cJovrelTable, column: cJovrelTableColumn, subtotalsFollow: boolean): boolean {
  if (column._IsDimensionDesc(true)) return false;
  const waits = subtotalsFollow && table._countDimensions() > 0 && !table.bTDRowInd;
  return column.nType !== NFT_Calculated || !waits;
}
