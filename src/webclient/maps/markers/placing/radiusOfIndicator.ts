/** With another indicator, other members lie near the chosen place: the dashboard looks for them anew. */
import { page } from '../../../../page';
import { call } from '../../../common/attempt';
import { lookEvery } from '../data/waits';
import { stage } from '../settings/stagePage';
import '../settings/sharedValues/radius';

const LONGEST_WAIT = 10_000;

let longestWait = 0;

export function renewRadius(): void {
  const map = stage.oXylarMaps?.[`MapReg${page.iMapIndex}`];
  stage.sGoogleMapUpdate = '';
  call(stage, { upDateInfluencia: [page.iMapIndex, map?.objJovrelDataInf, map?.sRadioStartInf, true] });
  lookEvery(500, () => call(window, { RefreshingChangeInd_ForRadio: [] }));
  page.intervalFunKill = 1;
  clearTimeout(longestWait);
  longestWait = window.setTimeout(() => call(window, { KillInterval_ForRadio: [] }), LONGEST_WAIT);
}
