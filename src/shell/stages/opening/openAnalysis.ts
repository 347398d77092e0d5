/** Opens favourite analyses, as dashboards are opened. The server has no skeletons for them. */
import { addURLDate, server } from '../../addresses';
import { device } from '../../device';
import { showPage } from '../../pages';
import { backFireFrame } from '../../preparation/backFire';
import { showWait } from '../../preparation/message';
import { clearXWintervals } from '../../preparation/timer';
import { contactServer } from '../../reachability';
import { analysisAddress, analysisKey } from '../kept/cacheAddresses';
import { opened } from '../opened';
import { beginUnseen, prepare } from './prepare';
import { refuse } from './refusals';
import { fireJovrelEAS } from './showing';
import { beginWanted } from './wanted';

/** `request`: such as "openfav.php?key=21", perhaps with a filter. */
export async function summonXWeas(request: string, isRefresh = false, isSeen = true): Promise<void> {
  const key = analysisKey(request);
  const address = analysisAddress(key);
  if (!isSeen && !(await beginUnseen(address))) return;
  if (isSeen) {
    opened.XWlocalURL2Go = address;
    showPage('xylarf');
    showWait();
  }
  const isWanted = isSeen ? beginWanted() : () => true;
  const isOnline = await contactServer();
  if (!isWanted()) return;
  const isKept = !isRefresh && device.files.exists(address);
  if (isOnline ? !backFireFrame() : !isKept) {
    refuse({ request, isSeen }, isOnline ? 'noFrame' : 'unreachable');
    return;
  }
  if (isSeen) Object.assign(opened, { XWcurrentEAS: request, XWeasKey: key });
  if (!isOnline) {
    clearXWintervals();
    fireJovrelEAS();
    return;
  }
  if (isRefresh) device.keepAwake(true);
  const serverPage = server.XWsourceDirPath + request;
  const repeat = () => summonXWeas(request, isRefresh, isSeen);
  prepare({ address: serverPage + addURLDate(serverPage), isSeen, show: fireJovrelEAS, repeat });
}
