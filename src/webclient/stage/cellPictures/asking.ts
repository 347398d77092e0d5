/** Asks the server for the small pictures in the cells of its tables. */
import { page } from '../../../page';
import { attempt, call } from '../../common/attempt';
import { myLogD } from '../../common/log';
import { isFromWebDesigner } from '../../common/pageKind';
import { awaitCallback } from '../../common/requests/callbackRequests';
import '../../common/pageContext';
import { isSet, tableSetting } from '../../data/stageState/tableSettings';
import { tableWithId } from '../../table/model/tablesOfPage';
import { loadGraphTrend } from './placing';
import { copiesWithPictures, setsOf, tablesWithPictures } from './tables';

/** In milliseconds, while another request is outstanding. */
const UNTIL_NEXT_TRY = 100;
let nextTry: number | undefined;
/** The names of the pictures that the server is drawing. */
let underWay = '';

export function initializeGraphTrend(): void {
  clearTimeout(nextTry);
  const sets = tablesWithPictures().flatMap((id) => {
    if (drawsItself(id)) return [];
    return copiesWithPictures(id).flatMap(({ fileName }) => setsOf(id).map((end) => fileName + end));
  });
  if (sets.length === 0) {
    if (page.bExportDash) call(window, { returnExportDash: [] });
    return;
  }
  const names = sets.join('_XWSep_');
  if (!page.bWaitAjax) void request(names);
  else if (names !== underWay) nextTry = window.setTimeout(initializeGraphTrend, UNTIL_NEXT_TRY);
}

/** A table that holds its data needs no pictures for its trends. */
function drawsItself(tableId: string): boolean {
  const table = isFromWebDesigner() && isSet(tableSetting(tableId, 'hasTrends')) ? tableWithId(tableId) : undefined;
  if (table) attempt({ _SparklingCols: () => table._SparklingCols() });
  return table !== undefined;
}

async function request(names: string): Promise<void> {
  myLogD(`Calling createimagecharttrend for ${names.replaceAll('_XWSep_', ',')}`);
  page.bWaitAjax = true;
  underWay = names;
  const fields = { createImageTrend: '', filenameimg: names };
  try {
    await awaitCallback(`${page.jsDir}createimagecharttrend.php`, 'receiveGraphTrend', fields);
    receiveGraphTrend();
  } catch (error) {
    myLogD(`CONNECTION ERROR:${error instanceof Error ? error.message : error}`);
    page.bWaitAjax = false;
    // the server may have drawn them before
    if (page.bExportDash) call(window, { returnExportDash: [] });
    else setTimeout(loadGraphTrend, 1);
  } finally {
    underWay = '';
  }
}

/** The server has drawn them all. */
export function receiveGraphTrend(): void {
  page.bWaitAjax = false;
  setTimeout(loadGraphTrend, 1);
}
