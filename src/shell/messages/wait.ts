/** The one message that tells the user to wait, in the device's progress view. */
import { device } from '../device';
import { log_stack_trace } from './trace';

/** Also covers the page, so that nothing can be tapped. */
export const MSG_WITH_OVERLAY = 2;
/** Shows the message also while the app works in the background. */
export const MSG_STRAIGHTFORWARD = 4;

export const waiting = {
  /** Whether every message shows; otherwise only those whose caller insists. */
  bShowLoadingMsg: false,
  /** Off while the app gets dashboards ready in the background, which is to stay unseen. */
  XWsplashInfo: true,
};

let isBarShown = false;

/** A text of progress is the label, "_MSGSEP_", and what begins with the percentage. */
export function steadyMobileMessage(text: string, options = 0, bIsProgress = false, bAllowShowingMgs = false): void {
  log_stack_trace(text);
  if (!waiting.bShowLoadingMsg && !bAllowShowingMgs) return;
  if (!waiting.XWsplashInfo && !(options & MSG_STRAIGHTFORWARD)) return;
  if (options & MSG_WITH_OVERLAY) cover(true);
  if (bIsProgress) showProgress(text);
  else {
    device.progress.show(text, 'CIRCLE');
    isBarShown = false;
  }
}

/** The user is to wait until this is over, and can tap nothing meanwhile. */
export function coverWith(text: string): void {
  steadyMobileMessage(text, MSG_WITH_OVERLAY, false, true);
}

/** Ends the wait, whatever was shown. */
export function clearSteadyMobileMsg(): void {
  waiting.bShowLoadingMsg = false;
  device.progress.hide();
  isBarShown = false;
  cover(false);
}

function showProgress(text: string): void {
  const [label = '', progress = ''] = text.split('_MSGSEP_');
  if (isBarShown) device.progress.setLabel(label);
  else device.progress.show(label, 'HORIZONTAL');
  isBarShown = true;
  const percentage = Number.parseInt(progress, 10);
  if (!Number.isNaN(percentage)) device.progress.setProgress(percentage / 100);
}

function cover(isShown: boolean): void {
  document.getElementById('overlay')?.toggleAttribute('hidden', !isShown);
}
