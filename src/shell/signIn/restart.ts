/** The server's own sign-in can end while the app stays open: then the app opens it again and repeats what it asked. */
import { isSet } from '../../webclient/common/values/flags';
import { device } from '../device';
import { showAlert } from '../messages/alerts';
import { clearSteadyMobileMsg } from '../messages/wait';
import { refuseOpened, tellGivenUp, tryAgain } from '../preparation/attempts';
import { preparation } from '../preparation/backFire';
import { tellStep } from '../preparation/message';
import { recovery, resetRecovery } from '../preparation/recovery';
import { clearXWintervals, stopTimer } from '../preparation/timer';
import { foreground } from '../queue/requests';
import { ANSWER_WITHIN_MS } from './accountCheck';
import { signedInAt } from './savedSignIn';
import { session } from './session';

const MOST_RESTARTS = 3;

/** Since the server last answered what it was asked. */
let restarts = 0;

/** The server has answered as one who knows the user. */
export function signInHolds(): void {
  restarts = 0;
}

export function startServerSideSession(): void {
  if (recovery.XWlastFnCalled === preparation.repeat) stopTimer();
  else clearXWintervals(); // something else is repeated
  resetRecovery();
  restarts += 1;
  if (restarts <= MOST_RESTARTS) {
    openSession();
    return;
  }
  restarts = 0;
  clearXWintervals();
  tellGivenUp();
  if (foreground.XWfireFnDue) refuseOpened();
}

async function openSession(): Promise<void> {
  tellStep('Opening server side session');
  const { signal } = session.start;
  try {
    const reply = await device.web.callback(signedInAt(), 'startSessionCallback', {
      signal,
      timeoutMs: ANSWER_WITHIN_MS,
    });
    if (!signal.aborted) startSessionCallback(reply as SessionReply | null);
  } catch {
    if (!signal.aborted) tryAgain(openSession);
  }
}

interface SessionReply {
  error?: boolean;
  errormsg?: string;
}

export function startSessionCallback(reply?: SessionReply | null): void {
  if (isSet(reply?.error)) {
    clearXWintervals();
    clearSteadyMobileMsg();
    showAlert(reply?.errormsg || 'Unable to start session');
    if (foreground.XWfireFnDue) refuseOpened();
  } else recovery.XWlastFnCalled();
}
