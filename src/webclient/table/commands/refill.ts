import { type AnalysisPage, pageWith } from '../../../page';
import type { cJovrelTableColumn } from '../model/column';
import type { cJovrelTable } from '../model/table';
import { columnsOf } from '../model/table/columns';
import { setColumns } from '../model/table/newColumn';

/**
 * Fills the table again from the data in the page, after a change of what it shows. `moveFormulas` brings those for single
 * columns to where these stand now.
 */
export function refill(table: cJovrelTable, moveFormulas: () => void): void {
  dropClones(table);
  pageWith<AnalysisPage>(window, 'initializeEASVars')?.initializeEASVars();
  table._setcellsoffline();
  moveFormulas();
  table._refresh();
}

/** The filling makes them anew, as their columns are now. */
function dropClones(table: cJovrelTable): void {
  const columns = columnsOf(table).filter((column) => !isMadeAnew(table, column));
  const shownByClones = new Set(columns.map(({ nOriginalId }) => nOriginalId));
  for (const column of columns) {
    if (column.nOriginalId !== -1 || shownByClones.has(Number(column.nId))) continue;
    Object.assign(column, { bVisiblePivot: true, bPlotted: column.bPlottedOriginal });
  }
  setColumns(table, columns);
  table.Table._set_rows(1);
  table.Table._set_cols(1 + Math.max(0, ...columns.map(({ nColumn }) => nColumn)));
}

/** In a chronological table only periods are; clones for members come from the server. */
function isMadeAnew({ bIndRows, aColumns }: cJovrelTable, { nOriginalId }: cJovrelTableColumn): boolean {
  return nOriginalId !== -1 && (!bIndRows || Boolean(aColumns[nOriginalId]?.bPivoteDate));
}
