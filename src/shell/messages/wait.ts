/** The one message that tells the user to wait, in the device's progress view. */
import { shareValues } from '../../page';
import { device } from '../device';
import { log_stack_trace } from './trace';

/** Each message takes the place of the one before, so that this needs no more than the text. */
export const MSG_UPDATE_ONLY = 1;
/** Also covers the page, so that nothing can be tapped. */
export const MSG_WITH_OVERLAY = 2;
/** Shows the message also while the app works in the background. */
export const MSG_STRAIGHTFORWARD = 4;

export const waiting = {
  /** Whether every message shows; otherwise only those whose caller insists. */
  bShowLoadingMsg: false,
  /** The user has opened something that doesn't show yet: until that wait ends, every message shows, too. */
  isOpening: false,
  /** Off while the app gets dashboards ready in the background, which is to stay unseen. */
  XWsplashInfo: true,
  /** What the message says; empty while none shows. */
  mobileTxtMsg: '',
};
shareValues(waiting, 'bShowLoadingMsg', 'XWsplashInfo', 'mobileTxtMsg');

let isBarShown = false;

/** A text of progress is the label, "_MSGSEP_", and what begins with the percentage. */
export function steadyMobileMessage(text: string, options = 0, bIsProgress = false, bAllowShowingMgs = false): void {
  log_stack_trace(text);
  if (!waiting.bShowLoadingMsg && !waiting.isOpening && !bAllowShowingMgs) return;
  if (!waiting.XWsplashInfo && !(options & MSG_STRAIGHTFORWARD)) return;
  if (options & MSG_WITH_OVERLAY) cover(true);
  if (bIsProgress) showProgress(text);
  else {
    waiting.mobileTxtMsg = text;
    device.progress.show(text, 'CIRCLE');
    isBarShown = false;
  }
}

/** The user is to wait until this is over, and can tap nothing meanwhile. */
export function coverWith(text: string): void {
  steadyMobileMessage(text, MSG_WITH_OVERLAY, false, true);
}

/** Ends the wait, whatever was shown. With `false` the message stays. */
export function clearSteadyMobileMsg(wholeThing: unknown = true): void {
  if (wholeThing === false) return;
  waiting.isOpening = false;
  waiting.mobileTxtMsg = '';
  device.progress.hide();
  isBarShown = false;
  cover(false);
}

/** Shows the text of the message as it is now. */
export function showMobileLoadingMessage(): void {
  device.progress.setLabel(waiting.mobileTxtMsg);
}

function showProgress(text: string): void {
  const [label = '', progress = ''] = text.split('_MSGSEP_');
  waiting.mobileTxtMsg = label;
  if (isBarShown) device.progress.setLabel(label);
  else device.progress.show(label, 'HORIZONTAL');
  isBarShown = true;
  const percentage = Number.parseInt(progress, 10);
  if (!Number.isNaN(percentage)) device.progress.setProgress(percentage / 100);
}

function cover(isShown: boolean): void {
  document.getElementById('overlay')?.toggleAttribute('hidden', !isShown);
}
