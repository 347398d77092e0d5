/** What the middle of a wheel does: it shows all members again. */
import { followersOf } from '../../../stage/synchronisation/followers';
import { NFT_Dimension } from '../../../table/model/codes';
import { tableWithId } from '../../../table/model/tablesOfPage';
import type { clsMapRegion } from '../../model/map';

/** The map's own action, or else the click on the total of its table. */
export function wheelReset({ resetFilterD3, TableData }: clsMapRegion): string {
  if (resetFilterD3) return resetFilterD3;
  const table = tableWithId(TableData);
  if (!table || !filtersOthers(TableData) || table.nTotalRow <= -1) return '';
  const columns = table.aColsIdsOriginal.flatMap((id) => table.aColumns[id] ?? []);
  const dimension = columns.findLast(({ nType }) => nType === NFT_Dimension);
  if (!dimension) return '';
  const { nColumn } = dimension;
  return table._get_cell_eas(table.nTotalRow, nColumn) || `DDRow(event,"${TableData}",${table.nTotalRow},${nColumn})`;
}

/** Its definition says so, or only the page, which lists what follows it. */
export function filtersOthers(tableId: string): boolean {
  return tableWithId(tableId)?.bSyncComps || followersOf(tableId).length > 0;
}
