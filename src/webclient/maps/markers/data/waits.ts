/** The frame looks again and again whether a dialog of the dashboard has answered. It waits for one at a time. */
import { page } from '../../../../page';
import { logFrameFailure } from '../settings/log';
import { stage } from '../settings/stagePage';
import '../settings/sharedValues/radius';

declare module '../../../../page' {
  interface PageState {
    /** The timer of the wait; 0 before the first one. */
    intervalFun: number;
  }
}
page.intervalFun ??= 0;

let lookNow: (() => void) | undefined;

/** @param open shows a dialog of the dashboard, whose answer `look` takes */
export function waitForDialog(open: () => void, milliseconds: number, look: () => void): void {
  lookNow?.(); // the dialog before may have answered a moment ago
  open();
  stage.sGoogleMapUpdate = '!'; // only now, as the dialog before may have been open until then
  lookEvery(milliseconds, look);
}

/** Ends the wait that there was. */
export function lookEvery(milliseconds: number, look: () => void): void {
  stopLooking();
  page.intervalFunKill = 0;
  lookNow = look;
  page.intervalFun = window.setInterval(look, milliseconds);
}

export function stopLooking(): void {
  clearInterval(page.intervalFun);
  lookNow = undefined;
}

/** After a failure nobody takes the answer any more. */
export function giveUpWaiting(functionName: string, error: unknown): void {
  stopLooking();
  logFrameFailure(functionName, error);
}
