/**
 * All that the page sends about its design goes one after the other, so that nothing overtakes what was done before it,
 * and nothing is lost. What loads the page anew waits as well.
 */
import { page } from '../../../page';
import '../../stage/lifeCycle/thisStage';
import type { Flag } from './commands';

/** A command as it was given. */
export type CommandCall = [target: string, option: string, value: string, reloads?: Flag];

interface Step {
  /** Sends it. `end`: the answer is there, or none will come. */
  run(end: () => void): void;
  /** None for what leaves the page. */
  command?: CommandCall;
  /** People go on meanwhile; for all else the page is not ready before the answer. */
  isInBackground?: boolean;
  /** It needs no page that has started. */
  isAlwaysReady?: boolean;
}

/** How soon to look again whether the page is ready. */
const PAUSE = 100;

const waiting: Step[] = [];
let current: Step | undefined;
let isGoingElsewhere = false;
let timer = 0;

export function enqueue(step: Step): void {
  waiting.push(step);
  sendNext();
}

/**
 * What leaves the page runs once the server knows all changes. `comesBack`: the same dashboard comes anew. `stayed`: no
 * other page has come after all.
 */
export function queueLeaving(comesBack: boolean, leave: (stayed: () => void) => void): void {
  enqueue({
    isAlwaysReady: true,
    run(end) {
      isGoingElsewhere = !comesBack;
      leave(() => {
        isGoingElsewhere = false;
        end();
      });
    },
  });
}

/** What the next page of this dashboard has to send. */
export function waitingCommands(): CommandCall[] {
  return isGoingElsewhere ? [] : waiting.flatMap(({ command }) => (command ? [command] : []));
}

function sendNext(): void {
  const [next] = waiting;
  clearTimeout(timer);
  if (!next) return;
  if (!mayGo(next)) {
    timer = window.setTimeout(sendNext, PAUSE);
    return;
  }
  waiting.shift();
  current = next;
  if (!next.isInBackground) page.bLoading = 0;
  const end = () => {
    if (current !== next) return;
    current = undefined;
    if (!next.isInBackground) page.bLoading = 1;
    sendNext();
  };
  try {
    next.run(end);
  } catch (error) {
    end();
    throw error;
  }
}

/** An answer may make the page ready itself, before it takes the next step. */
function mayGo({ isAlwaysReady = false }: Step): boolean {
  if (current?.isInBackground) return false;
  return Boolean(page.bLoading) || (isAlwaysReady && !current);
}
