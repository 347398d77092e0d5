/** Asks the server for the small pictures in the cells of its tables. */
import { page } from '../../../page';
import { attempt, call } from '../../common/attempt';
import { awaitCallback } from '../../common/callbackRequests';
import { logCaught, myLogD } from '../../common/log';
import { isFromWebDesigner } from '../../common/pageKind';
import '../../common/session';
import { isSet, tableSetting } from '../../data/stageState/tableSettings';
import { tableWithId } from '../../table/model/tablesOfPage';
import { onlyOnServer } from '../insideApp/connection';
import { loadGraphTrend } from './placing';
import { copiesWithPictures, setsOf, tablesWithPictures } from './tables';

/** In milliseconds, while another request is outstanding. */
const UNTIL_NEXT_TRY = 100;
let nextTry: number | undefined;

export function initializeGraphTrend(): void {
  clearTimeout(nextTry);
  const sets = tablesWithPictures().flatMap((id) => {
    if (drawsItself(id)) return [];
    return copiesWithPictures(id).flatMap(({ fileName }) => setsOf(id).map((end) => fileName + end));
  });
  if (sets.length === 0) {
    if (page.bExportDash) call(window, { returnExportDash: [] });
  } else if (page.bWaitAjax) nextTry = window.setTimeout(initializeGraphTrend, UNTIL_NEXT_TRY);
  else void request(sets);
}

/** A table that holds its data needs no pictures for its trends. */
function drawsItself(tableId: string): boolean {
  const table = isFromWebDesigner() && isSet(tableSetting(tableId, 'hasTrends')) ? tableWithId(tableId) : undefined;
  if (table) attempt({ _SparklingCols: () => table._SparklingCols() });
  return table !== undefined;
}

async function request(sets: readonly string[]): Promise<void> {
  myLogD(`Calling createimagecharttrend for ${sets.join()}`);
  page.bWaitAjax = true;
  const fields = { createImageTrend: '', filenameimg: sets.join('_XWSep_') };
  try {
    await awaitCallback(onlyOnServer(`${page.jsDir}createimagecharttrend.php`), 'receiveGraphTrend', fields);
    receiveGraphTrend();
  } catch (error) {
    logCaught('CONNECTION ERROR:', error);
    page.bWaitAjax = false;
    // the server may have drawn them before
    if (page.bExportDash) call(window, { returnExportDash: [] });
    else setTimeout(loadGraphTrend, 1);
  }
}

/** The server has drawn them all. */
export function receiveGraphTrend(): void {
  page.bWaitAjax = false;
  setTimeout(loadGraphTrend, 1);
}
