import { clearSteadyMobileMsg, waiting } from '../../messages/wait';
import { loadBackFire, preparation } from '../../preparation/backFire';
import { showWait } from '../../preparation/message';
import { startPoll } from '../../preparation/poll';
import { recovery } from '../../preparation/recovery';
import { clearXWintervals } from '../../preparation/timer';
import { background, fnXWverifyRequest, XWrequestQueue } from '../../queue/requests';
import { endTurn, takeTurn } from '../../queue/turns';
import type { Copy } from '../kept/whoseCopy';
import { isOnItsWay, opened } from '../opened';

export interface Preparation {
  /** The server's page. */
  address: string;
  copy?: Copy;
  /** It is loaded only once the dashboard shows, so that it takes nothing from its start. */
  waitsForStage?: boolean;
  /** Something stands for it already, so that no message need say that the app is at work. */
  isCovered?: boolean;
  /** The user waits for it, rather than the download queue. */
  isSeen: boolean;
  /** Shows it, once its files are on the device. */
  show: () => void;
  /** Opens it once more, after a failure. */
  repeat: () => void;
}

/** Has the server get a dashboard or an analysis ready for the device, in place of what it was at before. */
export function prepare({ address, copy, waitsForStage, isCovered, isSeen, show, repeat }: Preparation): void {
  if (!isSeen && isOnItsWay()) {
    fnXWverifyRequest(); // the user has opened something meanwhile
    return;
  }
  clearXWintervals();
  background.isPreparing = !isSeen;
  waiting.XWsplashInfo = isSeen;
  if (isCovered) clearSteadyMobileMsg();
  else showWait();
  recovery.XWlastFnCalled = repeat;
  preparation.copy = copy;
  preparation.XWsignalCallback = isSeen ? show : fnXWverifyRequest;
  opened.backFireUrl = waitsForStage ? address : '';
  loadBackFire(waitsForStage ? 'about:blank' : address); // what it was at must not answer for this one
  startPoll();
}

/** The dashboard shows: loads the server's page that has waited for that, if there is one. */
export function callBackFireURL(): void {
  const { backFireUrl } = opened;
  opened.backFireUrl = '';
  if (backFireUrl) loadBackFire(backFireUrl);
}

/** The download queue's first request begins. False when it was cancelled meanwhile. */
export async function beginUnseen(deviceAddress: string): Promise<boolean> {
  background.isPreparing = false; // from here on, this opening tells the queue
  await takeTurn();
  const [first] = XWrequestQueue;
  endTurn();
  if (first?.accessoryText === 'Canceling') {
    fnXWverifyRequest();
    return false;
  }
  if (first) first.localURL2Go = deviceAddress;
  return true;
}
