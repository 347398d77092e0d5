/** Asks once for the values of all automatic cells. */
import { page } from '../../../page';
import { logFailure } from '../../common/log';
import { requestCallback } from '../../common/requests/callbackRequests';
import { isSet } from '../../common/values/flags';
import '../../common/menus/settings';
import { type AutomaticCell, CELL_FIELDS, type MemberValue } from './values';

interface Reply {
  error?: unknown;
  /** The ids of the answered cells; each has its values under its id. */
  cells?: string[];
  [cellId: string]: unknown;
}

/** Without an answer the cells keep what they show, and a click goes to the server. */
export function initializeCellsAutomatic(): void {
  const cells = Object.values(page.aCellsAutomatic);
  if (cells.length === 0) return;
  const fields = CELL_FIELDS.map((name) => [name, cells.map((cell) => cell[name]).join('_XW_')]);
  requestCallback(`${page.jsDir}getdatacellsautomatic.php`, 'retrieveDataCellsAuto', Object.fromEntries(fields))
    .then((reply) => retrieveDataCellsAuto(reply as Reply))
    .catch((error: unknown) => logFailure('initializeCellsAutomatic', error));
}

export function retrieveDataCellsAuto(reply: Reply): void {
  if (isSet(reply.error)) return;
  // Since it was asked, the server may have painted some cells for another month.
  const cells = (reply.cells ?? []).filter((id) => page.aCellsAutomatic[id]);
  for (const id of cells) page.aCellsDataDim[id] = reply[id] as Record<string, MemberValue>;
}

/** Lets all automatic cells follow other dimensions, given by their keys. */
export function changeCellsAutomatic(dimensions: AutomaticCell['dime']): void {
  const changed = Object.values(page.aCellsAutomatic).filter(({ dime }) => dime !== dimensions);
  for (const cell of changed) cell.dime = dimensions;
  if (changed.length > 0) initializeCellsAutomatic();
}
