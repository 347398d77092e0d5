import { type AnalysisPage, pageWith } from '../../../page';
import type { Slices } from '../../common/doInSlices';
import { hasDataFrames } from '../../data/dataPage/dataFrame';
import { gridRowOf } from '../calculation/calculatedRows/rowFormulas';
import { recalculating } from '../calculation/recalculation';
import { byRowName, sortUnderHeads } from '../calculation/rowOrder/sortLevels';
import { restoreSentTotals } from '../calculation/totals/sentTotals';
import { addDefinedGridRow, indexDefinedRows } from '../filling/definedGridRows';
import { fillingTable } from '../filling/filling';
import { NFT_Calculated, NFT_Row_Indicator } from '../model/codes';
import type { cJovrelTableColumn } from '../model/column';
import type { cJovrelTable } from '../model/table';
import { columnsOf } from '../model/table/columns';
import { noteDefinedRows } from '../model/table/definedRows';
import { setColumns } from '../model/table/newColumn';

/**
 * Fills the table again from the data in the page, after a change of what it shows. `moveFormulas` brings those for single
 * columns to where these stand now.
 */
export function* refilling(table: cJovrelTable, moveFormulas: () => void): Slices {
  const keepsRows = !hasDataFrames(); // the page has filled them itself
  if (!keepsRows) dropClones(table);
  pageWith<AnalysisPage>(window, 'initializeEASVars')?.initializeEASVars();
  if (keepsRows) {
    if (table.bIndRows) restoreDefinedRows(table);
    else showAllRows(table);
  } else yield* fillingTable(table);
  moveFormulas();
  yield* recalculating(table);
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

/** As they came. Rules, totals and subtotals hide theirs again. */
function showAllRows(table: cJovrelTable): void {
  restoreSentTotals(table);
  Object.assign(table.filled, { bApplyVisibility: false, bHaveColVisibility: false });
  table._ShowDetail(true);
  table._ShowSubtotalsRows();
}

/** In the order of their ids, with those that have been added. */
function restoreDefinedRows(table: cJovrelTable): void {
  noteDefinedRows(table);
  for (const row of table.aRowsIDs.flatMap((id) => table.aRows[id] ?? [])) {
    if (row.nType !== NFT_Calculated || gridRowOf(table, row.nId)) continue;
    addDefinedGridRow(table, row);
    table._FillDataRow(row);
  }
  indexDefinedRows(table);
  const names = columnsOf(table).find(({ nType }) => nType === NFT_Row_Indicator);
  if (!names) return;
  const order = { bOrderByKey: table.bOrderByKey, bOrderDesc: false, bOrderRowId: true };
  sortUnderHeads(table, [byRowName(order, names)], 0);
}
