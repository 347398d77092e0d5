import { MSG_WITH_OVERLAY, steadyMobileMessage } from '../messages/wait';
import { activePage } from '../pages';

/** Tells what the app is at. The dashboard that shows stays usable meanwhile. */
export function tellStep(text: string, isProgress = false): void {
  steadyMobileMessage(text, activePage() === 'xylarf' ? 0 : MSG_WITH_OVERLAY, isProgress);
}
