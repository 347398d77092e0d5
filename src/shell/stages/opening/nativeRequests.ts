/** Pages go to "app://summonXWstage?" or "app://summonXWeas?" and a request. While the queue works, only what is on the device opens. */
import { device } from '../../device';
import { resetRecovery } from '../../preparation/recovery';
import { XWrequestQueue } from '../../queue/requests';
import { endTurn, takeTurn } from '../../queue/turns';
import { mainPageWith } from '../frames';
import { analysisAddress, analysisKey } from '../kept/cacheAddresses';
import { isKept } from '../kept/keptData';
import { summonXWeas } from './openAnalysis';
import { summonXWstage } from './openStage';

export async function OC_summonXWstage(request: string): Promise<void> {
  if (await mayOpen(() => isKept(request))) await summonXWstage(request);
  else mainPageWith('endChange')?.endChange(); // so that its link works later
}

export async function OC_summonXWeas(request: string): Promise<void> {
  if (await mayOpen(() => device.files.exists(analysisAddress(analysisKey(request))))) await summonXWeas(request);
}

async function mayOpen(isOnDevice: () => boolean): Promise<boolean> {
  await takeTurn();
  const isIdle = XWrequestQueue.length === 0;
  if (isIdle) resetRecovery();
  endTurn();
  return isIdle || isOnDevice();
}
