/** What the server failed to do is tried again a few times, and then given up. */
import { showAlert } from '../messages/alerts';
import { clearSteadyMobileMsg, waiting } from '../messages/wait';
import { fnXWverifyRequest } from '../queue/requests';
import { isOnItsWay } from '../stages/opened';
import { openAgain } from '../stages/opening/openAgain';
import { stay } from '../stages/opening/way';
import { tellStep } from './message';
import { recovery } from './recovery';
import { inAMoment } from './timer';

export const MOST_ATTEMPTS = 3;

/** Does the step once more in a moment, unless that has been tried often enough. */
export function tryAgain(step: () => unknown): void {
  if (recovery.XWrecoveryCount === MOST_ATTEMPTS) {
    giveUp();
    return;
  }
  recovery.XWrecoveryCount += 1;
  tellStep(`Recovering from error, attempt(${recovery.XWrecoveryCount} of ${MOST_ATTEMPTS})`);
  inAMoment(step);
}

/**
 * The user is told. What does not show yet is opened afresh, but only once: a server that keeps failing would lead here
 * again and again. Of what the download queue asked for, only the queue learns.
 */
export async function giveUp(): Promise<void> {
  recovery.XWrecoveryCount = 0;
  if (!waiting.XWsplashInfo) {
    fnXWverifyRequest();
    return;
  }
  await tellGivenUp();
  if (isOnItsWay() && !recovery.isOpenedAfresh) {
    recovery.isOpenedAfresh = true;
    openAgain();
  } else stay();
}

export function tellGivenUp(): Promise<void> {
  clearSteadyMobileMsg();
  return showAlert('Unable to recover from previous error(s)');
}
