import type { StagePage } from '../../../page';
import type { cJovrelTable } from '../model/table';
import { columnsOf } from '../model/table/columns';
import { setColumns } from '../model/table/newColumn';

/** Fills the table again from the data in the page, after a change of what it shows. */
export function refill(table: cJovrelTable): void {
  if (!table.bIndRows) dropClones(table);
  (window as unknown as StagePage).initializeEASVars?.();
  table._setcellsoffline();
  table._refresh();
}

/** The filling makes them anew, as their columns are now. */
function dropClones(table: cJovrelTable): void {
  const sources = columnsOf(table).filter(({ nOriginalId }) => nOriginalId === -1);
  for (const column of sources) Object.assign(column, { bVisiblePivot: true, bPlotted: column.bPlottedOriginal });
  setColumns(table, sources);
  table.Table._set_rows(1);
  table.Table._set_cols(1 + Math.max(0, ...sources.map(({ nColumn }) => nColumn)));
}
