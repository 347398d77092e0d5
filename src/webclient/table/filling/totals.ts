/** The total row of a table that the page fills, of all rows or of those that show. Sent ones: `sentTotals.ts`. */
import { detailRows } from '../calculation/detailRows';
import { countsAsShown } from '../calculation/totals/groupTotals';
import type { cJovrelTable } from '../model/table';
import { columnsOf } from '../model/table/columns';
import { OTHERS, TOTAL, TOTAL_OF_SHOWN } from './pass';
import { fillWithPivotSums } from './pivotSums';

export function fillTotals(table: cJovrelTable): void {
  if (table.bShowOthers && table.filled.bHaveColVisibility) {
    fillWithPivotSums(table, OTHERS);
    table.filled.bAppliedOthers = true;
  }
  fillWithPivotSums(table, TOTAL);
  if (table.bShowTotalVis && table.filled.bHaveColVisibility && !table.filled.bAppliedOthers) fillTotalOfShown(table);
  table.filled.bAppliedTotal = true;
}

/** Only the data know what an average of the rows that show is. The columns keep their totals of all rows. */
function fillTotalOfShown(table: cJovrelTable): void {
  if (!table.filled.visibleRowsFilter && detailRows(table).some(countsAsShown)) return; // no members to ask for
  const cells = table.Table.cells[table.nTotalRow]?.Col ?? [];
  for (const column of columnsOf(table)) {
    const cell = cells[column.nColumn];
    if (cell && !column._IsDimensionDesc(true)) cells[column.nColumn] = cell.withoutContent();
  }
  if (table.filled.visibleRowsFilter) fillWithPivotSums(table, TOTAL_OF_SHOWN);
}
