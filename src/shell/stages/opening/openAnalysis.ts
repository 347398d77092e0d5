/** Opens favourite analyses, as dashboards are opened. The server has no skeletons for them. */
import { addURLDate, server } from '../../addresses';
import { device } from '../../device';
import { tellNoFrame, tellUnreachable } from '../../messages/alerts';
import { showPage } from '../../pages';
import { backFireFrame } from '../../preparation/backFire';
import { showWait } from '../../preparation/message';
import { contactServer } from '../../reachability';
import { analysisAddress, analysisKey } from '../kept/cacheAddresses';
import { beginOpening, noteOnItsWay } from '../opened';
import { beginUnseen, prepare } from './prepare';
import { fireJovrelEAS } from './showing';
import { refuse } from './way';

/** `request`: such as "openfav.php?key=21", perhaps with a filter. */
export async function summonXWeas(request: string, isRefresh = false, isSeen = true): Promise<void> {
  const key = analysisKey(request);
  const address = analysisAddress(key);
  if (!isSeen && !(await beginUnseen(address))) return;
  if (isSeen) {
    showPage('xylarf');
    showWait();
  }
  const isWanted = isSeen ? beginOpening() : () => true;
  const isOnline = await contactServer();
  if (!isWanted()) return;
  const isKept = !isRefresh && device.files.exists(address);
  if (isOnline ? !backFireFrame() : !isKept) {
    refuse(isOnline ? tellNoFrame : tellUnreachable, isSeen);
    return;
  }
  if (isSeen) noteOnItsWay({ XWcurrentEAS: request, XWeasKey: key, XWlocalURL2Go: address });
  if (!isOnline) {
    fireJovrelEAS();
    return;
  }
  if (isRefresh) device.keepAwake(true);
  const serverPage = server.XWsourceDirPath + request;
  const repeat = () => summonXWeas(request, isRefresh, isSeen);
  prepare({ address: serverPage + addURLDate(serverPage), isSeen, show: fireJovrelEAS, repeat });
}
