import { stageNumber } from '../../webclient/common/device/deviceFiles';
import { stagePage } from '../../webclient/common/requests/stagePages';
import { device } from '../device';
import { appText } from '../messages/texts';
import { network } from '../reachability';
import { stageAddress } from '../stages/kept/cacheAddresses';
import { opened } from '../stages/opened';

/** While the server can't be reached, a line above the dashboard says so, and of when the figures of the device are. */
export async function tellDeviceCopy(): Promise<void> {
  const line = document.getElementById('deviceCopy');
  const stage = stageNumber(opened.XWstageName || opened.XWdefaultStage);
  if (!line) return;
  const savedAt =
    stage && !network.bAlwaysOnline ? await device.files.savedAt(stageAddress(stagePage(stage))) : undefined;
  const time = savedAt?.toLocaleString(undefined, { dateStyle: 'medium', timeStyle: 'short' });
  const state = network.isServerThere ? 'Unable to contact Server' : appText('devOffline');
  line.replaceChildren(state, ...(time ? [` · ${appText('figuresOf')} ${time}`] : []));
  line.hidden = network.bAlwaysOnline || !stage;
}
