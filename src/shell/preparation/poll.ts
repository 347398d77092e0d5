/**
 * Asks the server's page in the hidden frame every second whether the dashboard or analysis is ready, and then fetches
 * what it lists.
 */
import { isDimensionList } from '../../webclient/common/deviceFiles';
import { showAlert } from '../messages/alerts';
import { waiting } from '../messages/wait';
import { XWrequestQueue } from '../queue/requests';
import { session } from '../signIn/session';
import { endWait } from '../stages/waiting';
import { doMenuAction } from '../tabs/commands';
import { tryAgain } from './attempts';
import { backFirePage, preparation } from './backFire';
import { tellStep } from './message';
import { fetchPrepared } from './prepared';
import { recovery } from './recovery';
import { clearXWintervals, everySecond } from './timer';

/** So many seconds the server may take; then it is asked anew. */
const LONGEST_POLLS = 116;
/** By its length an answer tells more than by its text: one sign means done, more are about progress. */
const DONE = 1;
/** The name of the page that stands for a first dashboard where the user has none. */
const NO_STAGE = 'blank.php';

let pollsLeft = 0;

export function startPoll(): void {
  pollsLeft = LONGEST_POLLS;
  everySecond(listenXWbackfireSignal);
}

function listenXWbackfireSignal(): void {
  if (recovery.XWerrCode) {
    recovery.XWerrCode = 0;
    clearXWintervals();
    tryAgain(recovery.XWlastFnCalled);
    return;
  }
  if (isCancelled()) {
    clearXWintervals();
    preparation.XWsignalCallback();
    return;
  }
  const prepared = backFirePage();
  const { href = '' } = prepared?.location ?? {};
  if (href.includes(NO_STAGE)) {
    refuseWithoutStage();
    return;
  }
  const signal = prepared?.appDashboardsBackfireSignal() ?? '';
  if (prepared && signal.length === DONE) {
    clearXWintervals();
    fetchPrepared(prepared);
    return;
  }
  if (signal && !isDimensionList(href)) tellStep(`Server workload progress:_MSGSEP_${signal}`, true);
  pollsLeft -= 1;
  if (pollsLeft === 0) askAnew();
}

/** What the download queue is at may have been taken out of it. */
function isCancelled(): boolean {
  return !waiting.XWsplashInfo && XWrequestQueue[0]?.accessoryText === 'Canceling';
}

function refuseWithoutStage(): void {
  clearXWintervals();
  endWait();
  session.saved = undefined;
  showAlert('\nSet a default dashboard or export it first');
}

function askAnew(): void {
  clearXWintervals();
  recovery.nIntento += 1;
  doMenuAction('refresh');
}
