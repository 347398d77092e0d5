/** What a table showed last with its rows. It comes back when the server doesn't bring what was chosen instead. */
import { GetElementWithId } from '../../common/elements';
import type { cJovrelTable } from '../../table/model/table';
import { columnsOf } from '../../table/model/table/columns';
import { showCopy } from './copies';
import { showHideEnlTableFilter } from './filterPanels';
import { showMapsFor } from './maps';

/** By the id of the table. */
const last = new Map<string, () => void>();

/** To be called before the table changes. While it waits for something else, what it showed before that still counts. */
export function noteRows(table: cJovrelTable, tableId: string): void {
  const variant = table._getExecOrigDimInd();
  const copy = GetElementWithId(`D${tableId}_${variant}`);
  if (copy?.childElementCount === 0) return;
  const columns = columnsOf(table).map((column) => [column, { ...column }] as const);
  const { sPivots, aPivots, indexTableID } = table;
  const aEscIdEnlReplDim = { ...table.aEscIdEnlReplDim };
  last.set(tableId, () => {
    for (const [column, before] of columns) Object.assign(column, before);
    Object.assign(table, { sPivots, aPivots, indexTableID, aEscIdEnlReplDim });
    table._updateInputMD();
    showCopy(tableId, copy ? `${tableId}_${variant}` : tableId);
    showHideEnlTableFilter(tableId, variant);
    showMapsFor(tableId, variant);
  });
}

/** Whether the table has its last rows again. */
export function bringRowsBack(tableId: string): boolean {
  const bringBack = last.get(tableId);
  bringBack?.();
  return bringBack !== undefined;
}
