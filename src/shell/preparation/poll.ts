/**
 * Asks the server's page in the hidden frame every second whether the dashboard or analysis is ready, and then fetches
 * what it lists.
 */
import { shareValues } from '../../page';
import { isDimensionList } from '../../webclient/common/device/deviceFiles';
import { background, XWrequestQueue } from '../queue/requests';
import { startServerSideSession } from '../signIn/endedSignIn';
import { session } from '../signIn/session';
import { askForDefaultStage, isNoStage } from '../stages/noStage';
import { isOnItsWay } from '../stages/opened';
import { doMenuAction } from '../tabs/runCommands';
import { giveUp, MOST_ATTEMPTS, tryAgain } from './attempts';
import { backFirePage, cameInstead, preparation, reloadBackFire } from './backFire';
import { tellStep } from './message';
import { fetchPrepared } from './prepared';
import { recovery } from './recovery';
import { clearXWintervals, everySecond, isPreparing, stopTimer } from './timer';

/** The server may take as many seconds as it takes to count down from one to the other; then it is asked anew. */
const FIRST_COUNT = 15;
const LAST_COUNT = -100;
/** By its length an answer tells more than by its text: one sign means done, more are about progress. */
const DONE = 1;

const patience = { XWcountDown: FIRST_COUNT };
shareValues(patience, 'XWcountDown');

export function startPoll(): void {
  patience.XWcountDown = FIRST_COUNT;
  everySecond(listenXWbackfireSignal);
}

export function listenXWbackfireSignal(): void {
  if (!isPreparing()) return;
  const wrong = cameInstead();
  if (wrong === 'signIn') {
    stopTimer();
    startServerSideSession(askAgain);
    return;
  }
  if (recovery.XWerrCode || wrong) {
    recovery.XWerrCode = 0;
    stopTimer();
    tryAgain(askAgain);
    return;
  }
  if (isCancelled()) {
    stopTimer();
    preparation.XWsignalCallback();
    return;
  }
  const prepared = backFirePage();
  const { href = '' } = prepared?.location ?? {};
  if (isNoStage(href)) {
    clearXWintervals();
    session.saved = undefined;
    askForDefaultStage();
    return;
  }
  const signal = prepared?.appDashboardsBackfireSignal() ?? '';
  if (prepared && signal.length === DONE) {
    stopTimer();
    fetchPrepared(prepared);
    return;
  }
  if (signal && !isDimensionList(href)) tellStep(`Server workload progress:_MSGSEP_${signal}`, true);
  patience.XWcountDown -= 1;
  if (patience.XWcountDown >= LAST_COUNT) return;
  stopTimer();
  if (recovery.nIntento === MOST_ATTEMPTS) {
    Object.assign(recovery, { nIntento: 0, isOpenedAfresh: true });
    giveUp();
    return;
  }
  recovery.nIntento += 1;
  askAgain(() => doMenuAction('refresh'));
}

/** What the download queue is at may have been taken out of it. */
function isCancelled(): boolean {
  return background.isPreparing && XWrequestQueue[0]?.accessoryText === 'Canceling';
}

/** A dashboard that shows is not opened once more, as the user may be in the middle of something. */
function askAgain(open = recovery.XWlastFnCalled): void {
  if (isOnItsWay()) {
    open();
    return;
  }
  reloadBackFire();
  startPoll();
}
