/** Tables that had their data here, until a reply of the server brought them painted. */
import { LOADED, NOT_REQUESTED } from '../../table/model/arrival';
import { tableWithId } from '../../table/model/tablesOfPage';

const tableIds = new Set<string>();

/**
 * A reply has written into this element. Where it is the block of a table, the data of this page are older than what it
 * shows: commands to the table are the server's, or they would bring the old figures back.
 */
export function leaveToServer(elementId: string): void {
  const tableId = elementId.replace(/^D/, '');
  const table = elementId === tableId ? undefined : tableWithId(tableId);
  if (table?.nDataFromGJD !== LOADED) return;
  table.nDataFromGJD = NOT_REQUESTED;
  table.nFillings++; // rows that are still being painted are older, too
  tableIds.add(tableId);
}

/** Whether a table can take new rows, as it has or had its data here. */
export function takesNewRows(tableId: string): boolean {
  const state = tableWithId(tableId)?.nDataFromGJD;
  return state === LOADED || (state === NOT_REQUESTED && tableIds.has(tableId));
}
