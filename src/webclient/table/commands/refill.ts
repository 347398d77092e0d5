import type { StagePage } from '../../../page';
import type { cJovrelTable } from '../model/table';
import { columnsOf } from '../model/table/columns';
import { setColumns } from '../model/table/newColumn';
import type { Outcome } from './command';

/** Fills the table again, after a change of what it shows, from the data in the page. Pivot clones are made anew. */
export function refill(table: cJovrelTable): Outcome {
  dropClones(table);
  (window as unknown as StagePage).initializeEASVars?.();
  table._setcellsoffline();
  table._refresh();
  table._setColsWidth();
  return 'repaint';
}

function dropClones(table: cJovrelTable): void {
  const sources = columnsOf(table).filter(({ nOriginalId }) => nOriginalId === -1);
  for (const column of sources) Object.assign(column, { bVisiblePivot: true, bPlotted: column.bPlottedOriginal });
  setColumns(table, sources);
  table.Table._set_rows(1);
  table.Table._set_cols(1 + Math.max(0, ...sources.map(({ nColumn }) => nColumn)));
}
