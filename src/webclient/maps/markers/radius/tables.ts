/** Tables that show only what lies near the place. */
import { page } from '../../../../page';
import { call } from '../../../common/attempt';
import { isSet } from '../../../common/values/flags';
import '../settings/frameSettings';
import { logFrameFailure } from '../settings/log';
import { stage } from '../settings/stagePage';

const TABLES = '_XWComa_TDs:';
const EVERYTHING = 'XWSREMOVE';

/** @param members their keys, "3_XWSepD_7"; empty when nothing lies there */
export function doRefreshTableRI(members: string): void {
  try {
    const map = stage.oXylarMaps?.[`MapReg${page.iMapIndex}`];
    const data = map?.objJovrelDataInf;
    // The ids follow the mark, separated by commas: "_XWComa_TDs:T1,T2'}" gives T1 and T2 once
    // quotes and braces are stripped.
    if (typeof data !== 'string' || !data.includes(TABLES)) return;
    // With no members the tables stay as they are, unless the map or the page asks for full ones.
    // Then `EVERYTHING` goes out in place of the keys.
    if (!members && !isSet(map?.bRI_LoadFullTable) && !isSet(page.bRI_LoadFullTable)) return;
    const [, tables = ''] = data.split(TABLES);
    for (const id of tables.replace(/['}]/g, '').split(','))
      call(stage, { refreshTableRI: [id, page.iCube, page.iDim, members || EVERYTHING] });
  } catch (error) {
    logFrameFailure('doRefreshTableRI', error);
  }
}
