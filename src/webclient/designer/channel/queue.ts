/**
 * All that the page sends about its design goes one after the other, so that nothing overtakes what was done before it,
 * and nothing is lost. What loads the page anew waits as well.
 */
import { page } from '../../../page';
import '../../stage/lifeCycle/thisStage';
import type { Flag } from './commands';

/** A command as it was given. */
export type CommandCall = [target: string, option: string, value: string, reloads?: Flag];

/** The answer is there, or the person was told that none comes. */
export type End = (hasFailed: boolean) => void;

interface Step {
  run(end: End): void;
  /** None for what leaves the page. */
  command?: CommandCall;
  /** The page shows it already. So it is sent again before the next step, should it fail. */
  isShown?: boolean;
  /** It holds for all that was done before, which the server still doesn't know: so it doesn't go. */
  refuse?(): void;
  /** People go on meanwhile; for all else the page is not ready before the answer. */
  isInBackground?: boolean;
  /** It needs no page that has started. */
  isAlwaysReady?: boolean;
  /** It gives up what was done before: nothing of that is sent again. */
  givesUp?: boolean;
}

/** How soon to look again whether the page is ready. */
const PAUSE = 100;

const waiting: Step[] = [];
/** What has failed, oldest first. */
const overdue: Step[] = [];
let current: Step | undefined;
let timer = 0;

export function enqueue(step: Step): void {
  waiting.push(step);
  sendNext();
}

/** All that the server doesn't know yet. */
export function waitingCommands(): CommandCall[] {
  return [...overdue, ...waiting].flatMap(({ command }) => (command ? [command] : []));
}

/** Whether the server knows all that people have done, so that no answer is about to bring the page anew. */
export function isDesignSettled(): boolean {
  return Boolean(page.bLoading) && !current && waiting.length === 0;
}

/** Whether a save is on its way. Until the answer it may still be lost. */
export function isSavingDesign(): boolean {
  return current?.refuse !== undefined && !page.bLoading;
}

function sendNext(): void {
  const [next] = waiting;
  clearTimeout(timer);
  if (!next) return;
  if (!mayGo(next)) {
    if (!current) timer = window.setTimeout(sendNext, PAUSE); // else its end calls again
    return;
  }
  waiting.shift();
  current = next;
  if (!next.isInBackground) page.bLoading = 0;
  const end = (hasFailed: boolean) => {
    if (hasFailed && next.isShown) overdue.push(next);
    if (current !== next) return;
    current = undefined;
    page.bLoading = 1;
    sendNext();
  };
  const prepare = next.givesUp ? (go: End) => go(false) : catchUp;
  prepare((hasFailed) => {
    if (!hasFailed || !(next.isShown || next.refuse)) {
      next.run(end);
      return;
    }
    next.refuse?.();
    end(true);
  });
}

/** An answer may make the page ready itself, before it takes the next step. */
function mayGo({ isAlwaysReady = false }: Step): boolean {
  if (current?.isInBackground) return false;
  return Boolean(page.bLoading) || (isAlwaysReady && !current);
}

/** Sends again what has failed, in its order. */
function catchUp(end: End): void {
  const [first] = overdue;
  if (!first) {
    end(false);
    return;
  }
  first.run((hasFailed) => {
    if (!hasFailed) overdue.shift();
    if (hasFailed) end(true);
    else catchUp(end);
  });
}
