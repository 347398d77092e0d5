import { MSG_WITH_OVERLAY, steadyMobileMessage, waiting } from '../messages/wait';
import { activePage } from '../pages';
import { recovery } from './recovery';

/** Nothing shows yet of what the user has opened: the app says how far it is, until the wait ends. */
export function showWait(): void {
  const { nIntento } = recovery;
  waiting.isOpening = true;
  steadyMobileMessage(nIntento ? `Retrying... (${nIntento})` : 'Waiting for server to complete its workload');
}

/** Tells what the app is at. The dashboard that shows stays usable meanwhile. */
export function tellStep(text: string, isProgress = false): void {
  steadyMobileMessage(text, activePage() === 'xylarf' ? 0 : MSG_WITH_OVERLAY, isProgress);
}
