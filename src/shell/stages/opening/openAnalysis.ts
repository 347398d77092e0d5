/** Opens favourite analyses, as dashboards are opened. The server has no skeletons for them. */
import { addURLDate, server } from '../../addresses';
import { device } from '../../device';
import { showPage } from '../../pages';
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
  const address = analysisAddress(analysisKey(request));
  if (!isSeen && !(await beginUnseen(address))) return;
  if (isSeen) {
    showPage('xylarf');
    showWait();
  }
  const isWanted = isSeen ? beginWanted() : () => true;
  const isOnline = await contactServer();
  if (!isWanted()) return;
  const isKept = !isRefresh && device.files.exists(address);
  if (!isOnline && !isKept) {
    refuse({ request, isSeen }, 'unreachable');
    return;
  }
  if (isSeen) opened.XWcurrentEAS = request;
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
