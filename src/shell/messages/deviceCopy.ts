import { stageNumber } from '../../webclient/common/device/deviceFiles';
import { stagePage } from '../../webclient/common/requests/stagePages';
import { device } from '../device';
import { network } from '../reachability';
import { mainPage } from '../repository/mainPage';
import { stageAddress } from '../stages/kept/cacheAddresses';
import { isOutdated, isOutdatedForSpace } from '../stages/kept/fetching';
import { dataOf } from '../stages/kept/keptData';
import { shownRequest } from '../stages/opened';
import { appText } from './texts';

/**
 * While the server can't be reached, or brings no newer ones, a line above the dashboard says so, and of when the figures
 * of the device are.
 */
export async function tellDeviceCopy(): Promise<void> {
  const line = document.getElementById('deviceCopy');
  const request = shownRequest();
  if (!line) return;
  const isOlder = mainPage.isOutdated || isOutdated(request);
  const isTold = stageNumber(request) !== '' && (!network.bAlwaysOnline || isOlder);
  const savedAt = isTold ? await timeOfFigures(request) : undefined;
  const time = savedAt?.toLocaleString(undefined, { dateStyle: 'medium', timeStyle: 'short' });
  const texts = [reason(request), time && `${appText('figuresOf')} ${time}`].filter(Boolean);
  line.replaceChildren(texts.join(' · '));
  line.hidden = !isTold || texts.length === 0;
}

/** None once the server can be reached again: then only the figures are older. */
function reason(request: string): string | undefined {
  if (network.bAlwaysOnline) return isOutdatedForSpace(request) ? appText('deviceFull') : undefined;
  return network.isServerThere ? 'Unable to contact Server' : appText('devOffline');
}

async function timeOfFigures(request: string): Promise<Date | undefined> {
  const data = dataOf(request);
  if (data?.isEmpty) return undefined;
  return data ? new Date(data.askedAt) : device.files.savedAt(stageAddress(stagePage(stageNumber(request))));
}
