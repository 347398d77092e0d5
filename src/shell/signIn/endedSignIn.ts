/**
 * The server's own sign-in can end while the app stays open, which answers (`shell/reply.ts`) and pages
 * (`preparation/backFire.ts`) tell: then the app opens it again and repeats what it asked.
 */
import { isSet } from '../../webclient/common/values/flags';
import { device } from '../device';
import { showAlert } from '../messages/alerts';
import { tellGivenUp, tryAgain } from '../preparation/attempts';
import { tellStep } from '../preparation/message';
import { recovery } from '../preparation/recovery';
import { clearXWintervals } from '../preparation/timer';
import { stay } from '../stages/opening/way';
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

/** `repeat`: what to ask for once more then. By default it is what the server was getting ready. */
export function startServerSideSession(repeat?: () => unknown): void {
  Object.assign(recovery, { XWerrCode: 0, XWrecoveryCount: 0 });
  restarts += 1;
  if (restarts <= MOST_RESTARTS) {
    openSession(repeat);
    return;
  }
  restarts = 0;
  clearXWintervals();
  tellGivenUp();
  stay();
}

async function openSession(repeat?: () => unknown): Promise<void> {
  tellStep('Opening server side session');
  const { signal } = session.start;
  try {
    const reply = await device.web.callback(signedInAt(), 'startSessionCallback', {
      signal,
      timeoutMs: ANSWER_WITHIN_MS,
    });
    if (!signal.aborted) startSessionCallback(reply as SessionReply | null, repeat);
  } catch {
    if (!signal.aborted) tryAgain(() => openSession(repeat));
  }
}

interface SessionReply {
  error?: boolean;
  errormsg?: string;
}

export function startSessionCallback(reply?: SessionReply | null, repeat = recovery.XWlastFnCalled): void {
  if (isSet(reply?.error)) {
    clearXWintervals();
    stay();
    showAlert(reply?.errormsg || 'Unable to start session');
  } else repeat();
}
