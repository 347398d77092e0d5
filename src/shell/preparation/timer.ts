/** What the app does next for the dashboard that is being got ready: one thing at a time. */
import { shareValues } from '../../page';
import { background, fnXWverifyRequest } from '../queue/requests';

const POLL_MS = 1000;
const RETRY_AFTER_MS = 2000;

let timer: number | undefined;
/** What is being got ready takes the place of what was before it, also where only its files still come. */
let latest = {};

const running = {
  get XWListenInterval(): number[] {
    return timer === undefined ? [] : [timer];
  },
};
shareValues(running, 'XWListenInterval');

export function everySecond(step: () => unknown): void {
  stopTimer();
  latest = {};
  timer = setInterval(step, POLL_MS);
}

/** Unless the user goes on to something else first. */
export function inAMoment(step: () => unknown): void {
  stopTimer();
  timer = setTimeout(() => {
    stopTimer();
    step();
  }, RETRY_AFTER_MS);
}

/** Whatever was being got ready, or was about to be tried again, is given up. */
export function clearXWintervals(): void {
  stopTimer();
  latest = {};
  if (background.isPreparing) fnXWverifyRequest();
}

/** What comes next follows from this step. */
export function stopTimer(): void {
  clearTimeout(timer);
  timer = undefined;
}

/** Says whether what has just been got ready is still wanted. */
export function watchPreparation(): () => boolean {
  const watched = latest;
  return () => watched === latest;
}

export function isPreparing(): boolean {
  return timer !== undefined;
}
