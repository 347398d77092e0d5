import { parentPage } from '../windows/parentPage';

/**
 * Runs when a person turns to a page around this one, which tells nobody here of its clicks. Turning to another program
 * doesn't count, nor to a frame within this page. Gives what ends the watch.
 */
export function whenTurnedAway(leave: () => void): () => void {
  const watch = new AbortController();
  const look = () => {
    if (watch.signal.aborted) return; // since the page lost the focus
    if (!(document.activeElement instanceof HTMLIFrameElement) && parentPage()?.document.hasFocus()) leave();
  };
  window.addEventListener('blur', () => setTimeout(look), { signal: watch.signal });
  return () => watch.abort();
}
