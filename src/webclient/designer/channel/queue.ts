/**
 * All that the page sends about its design goes one after the other, so that nothing overtakes what was done before it,
 * and nothing is lost. What loads the page anew waits as well.
 */
import { page } from '../../../page';
import '../../stage/lifeCycle/thisStage';
import type { Flag } from './commands';

/** A command as it was given. */
export type CommandCall = [target: string, option: string, value: string, reloads?: Flag];

/**
 * `overdue`: what goes before the next step, as the server may not know what the page shows, or the page not show what the
 * server has.
 */
export type End = (overdue?: Step) => void;

export interface Step {
  run(end: End): void;
  /** None for what leaves the page, and needs none that has started. */
  command?: CommandCall;
  /** The page shows it already, so it can wait for what is overdue. */
  isShown?: boolean;
  /** It saves all that was done before. When the server lacks some of that, it doesn't go. */
  refuse?(): void;
  /** People go on meanwhile; for all else the page is not ready before the answer. */
  isInBackground?: boolean;
  /** It gives up what was done before: nothing of that is sent again. */
  givesUp?: boolean;
  /** It leaves a dashboard that counted as saved. When that save fails, it doesn't go. */
  callOff?(): void;
}

/** How soon to look again whether the page is ready. */
const PAUSE = 100;

let waiting: Step[] = [];
/** Oldest first. */
const overdue: Step[] = [];
let current: Step | undefined;
/** The next page is on its way, which takes over commands and nothing else. */
let isPageComing = false;
let timer = 0;

export function enqueue(step: Step): void {
  if (isPageComing && step.givesUp) {
    run(step); // nobody wants that page any more
  } else if (isPageComing && step.refuse && !step.command) {
    step.refuse();
  } else {
    waiting.push(step);
    sendNext();
  }
}

export function noteNextPage(): void {
  isPageComing = true;
  refuseWaiting(({ command }) => !command);
}

/** What the next page is to send, if it shows the same dashboard. */
export function waitingCommands(): CommandCall[] {
  return isGivenUp() ? [] : [...overdue, ...waiting].flatMap(({ command }) => (command ? [command] : []));
}

/** Whether people leave the design as the server has it. */
export function isGivenUp(): boolean {
  return [current, ...waiting].some((step) => step?.givesUp);
}

/** They were asked for when people still saw something that the server has refused since. */
export function refuseSaves(): void {
  refuseWaiting(() => true);
}

function refuseWaiting(isMeant: (save: Step) => boolean): void {
  const saves = waiting.filter((step) => step.refuse && isMeant(step));
  waiting = waiting.filter((step) => !saves.includes(step));
  for (const save of saves) save.refuse?.();
}

/** A save has failed. Whoever left meanwhile was not asked about the changes. Each step takes back what holds since then. */
export function callOffLeaving(): void {
  const leaving = waiting.filter(({ callOff }) => callOff);
  waiting = waiting.filter((step) => !leaving.includes(step));
  for (const step of leaving.reverse()) step.callOff?.();
}

/** Whether the server knows all that people have done, so that no answer is about to bring the page anew. */
export function isDesignSettled(): boolean {
  return Boolean(page.bLoading) && !current && waiting.length === 0;
}

/** Whether a save waits or is on its way. Until the answer it may still be lost. */
export function isSavingDesign(): boolean {
  const isUnanswered = current?.refuse !== undefined && !page.bLoading;
  return isUnanswered || waiting.some(({ refuse }) => refuse);
}

/** `isStillOverdue`: what is overdue has just been sent again, in vain. */
function sendNext(isStillOverdue = false): void {
  const [next] = waiting;
  clearTimeout(timer);
  if (!next) return;
  if (!mayGo(next)) {
    if (!current) timer = window.setTimeout(sendNext, PAUSE); // else its end calls again
    return;
  }
  const [late] = next.givesUp ? [] : overdue;
  if (late && !isStillOverdue) {
    overdue.shift();
    run(late, true);
    return;
  }
  waiting.shift();
  if (!late || !(next.isShown || next.refuse)) {
    run(next);
    return;
  }
  if (next.isShown) overdue.push(next);
  next.refuse?.();
  sendNext(true);
}

function run(step: Step, isRepeated = false): void {
  current = step;
  if (!step.isInBackground) page.bLoading = 0;
  step.run((late) => {
    if (late && !overdue.includes(late)) overdue.unshift(late);
    if (current !== step) return;
    current = undefined;
    isPageComing = false;
    page.bLoading = 1;
    sendNext(isRepeated && late !== undefined);
  });
}

/** An answer may make the page ready itself, before it takes the next step. */
function mayGo(next: Step): boolean {
  if (current && isAlwaysReady(current)) return false;
  return Boolean(page.bLoading) || (isAlwaysReady(next) && !current);
}

function isAlwaysReady({ isInBackground, command }: Step): boolean {
  return isInBackground || !command;
}
