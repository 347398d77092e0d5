/** Dashboards and analyses to be got ready in the background, one after the other. */
import { pageWith, type ShellPage, shareValues } from '../../page';
import { stagePage } from '../../webclient/common/requests/stagePages';
import { device } from '../device';
import { waiting } from '../messages/wait';
import { resetRecovery } from '../preparation/recovery';
import { isOnItsWay } from '../stages/opened';
import { endTurn, takeTurn } from './turns';

export type RequestState = 'Download' | 'Queued' | 'Listening' | 'Canceling' | 'Downloading' | 'Refresh';

export interface QueuedRequest {
  /** 1 for a dashboard, any other number for an analysis. */
  type: number | string;
  /** The number of the dashboard, or the key of the analysis. */
  urlAssigned: number | string;
  accessoryText: RequestState;
  /** Empty while its page is not on the device. */
  detailTextLabel: string;
  /** The page on the device, known once it is being got ready. */
  localURL2Go?: string;
}

/**
 * What follows each state when the app has done its step, and when the user taps the entry. What leaves the queue, or was
 * never in it, goes by whether its page is on the device.
 */
export const accessoryMatrix = {
  Download: { sys: 'Queued', usr: 'Queued' },
  Queued: { sys: 'Listening', usr: '*remove' },
  Listening: { sys: 'Downloading', usr: '*remove' },
  Canceling: { sys: '*verify', usr: '*ignore' },
  Downloading: { sys: '*verify', usr: '*ignore' },
  Refresh: { sys: 'Queued', usr: 'Queued' },
  '*remove': { true: 'Refresh', false: 'Download' },
  '*verify': { true: 'Refresh', false: 'Download' },
} as const satisfies Record<RequestState, Record<'sys' | 'usr', RequestState | '*remove' | '*verify' | '*ignore'>> &
  Record<'*remove' | '*verify', Record<'true' | 'false', RequestState>>;

/** The first one is being worked on. */
export const XWrequestQueue: QueuedRequest[] = [];

shareValues({ XWrequestQueue, accessoryMatrix }, 'XWrequestQueue', 'accessoryMatrix');

/** The server gets the first entry ready. Whoever gives that up tells the queue, which goes on with the next one. */
export const background = { isPreparing: false };

const CHECK_AFTER_MS = 1000;

export async function fnXWenqueueRequest(item: QueuedRequest): Promise<void> {
  await takeTurn();
  XWrequestQueue.push(item);
  endTurn();
  await fnXWdispatchNextRequest();
}

/** Takes an entry out of the queue; the one being worked on ends at its next step. */
export async function fnXWremoveRequest(item: QueuedRequest): Promise<void> {
  await takeTurn();
  const at = XWrequestQueue.findIndex(({ urlAssigned }) => String(urlAssigned) === String(item.urlAssigned));
  const found = XWrequestQueue[at];
  if (found && at === 0) found.accessoryText = item.accessoryText = 'Canceling';
  else if (found) {
    XWrequestQueue.splice(at, 1);
    item.accessoryText = accessoryMatrix['*remove'][item.detailTextLabel ? 'true' : 'false'];
  }
  endTurn();
}

export async function fnXWdispatchNextRequest(): Promise<void> {
  await takeTurn(() => !isOnItsWay()); // what people have opened goes first
  const [next] = XWrequestQueue;
  const isDue = next?.accessoryText === 'Queued';
  if (isDue) {
    next.accessoryText = accessoryMatrix.Queued.sys;
    resetRecovery();
  }
  if (isDue || !next) waiting.XWsplashInfo = !next;
  endTurn();
  if (isDue) openInBackground(next);
  else if (next?.accessoryText === 'Canceling') await fnXWverifyRequest();
}

function openInBackground({ type, urlAssigned }: QueuedRequest): void {
  const app = pageWith<ShellPage>(window, 'summonXWstage');
  if (Number(type) === 1) app?.summonXWstage?.(stagePage(urlAssigned), true, false);
  else app?.summonXWeas?.(`openfav.php?key=${urlAssigned}`, true, false);
}

/** The first entry has ended, well or not: whether its page is there decides what can be done with it next. */
export async function fnXWverifyRequest(): Promise<void> {
  background.isPreparing = false;
  await takeTurn();
  await new Promise((resolve) => setTimeout(resolve, CHECK_AFTER_MS));
  await fnXWverifyRequestContinue();
}

export async function fnXWverifyRequestContinue(): Promise<void> {
  const done = XWrequestQueue.shift();
  if (done) done.accessoryText = accessoryMatrix['*verify'][`${device.files.exists(done.localURL2Go ?? '')}`];
  endTurn();
  await fnXWdispatchNextRequest();
}
