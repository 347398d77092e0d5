/** Opens favourite analyses, as dashboards are opened. The server has no skeletons for them. */
import { addURLDate, server } from '../addresses';
import { device } from '../device';
import { showPage } from '../pages';
import { contactServer } from '../reachability';
import { analysisAddress, analysisKey } from './cacheAddresses';
import { opened } from './opened';
import { beginUnseen, prepare } from './prepare';
import { refuse } from './refusals';
import { fireJovrelEAS } from './showing';

/** `request`: such as "openfav.php?key=21", perhaps with a filter. */
export async function summonXWeas(request: string, isRefresh = false, isSeen = true): Promise<void> {
  const key = analysisKey(request);
  if (!isSeen && !(await beginUnseen(analysisAddress(key)))) return;
  if (isSeen) {
    showPage('xylarf');
    Object.assign(opened, { XWcurrentEAS: request, XWeasKey: key });
  }
  const isOnline = contactServer();
  if (!isOnline && !isRefresh && device.files.exists(analysisAddress(key))) {
    fireJovrelEAS();
    return;
  }
  if (!isOnline) {
    refuse({ request, isSeen }, 'unreachable');
    return;
  }
  if (isRefresh) device.keepAwake(true);
  const address = server.XWsourceDirPath + request;
  const repeat = () => summonXWeas(request, isRefresh, isSeen);
  prepare({ address: address + addURLDate(address), isSeen, show: fireJovrelEAS, repeat });
}
