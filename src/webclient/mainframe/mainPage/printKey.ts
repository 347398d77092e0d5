/**
 * The key for printing prints the dashboard alone. The browser would print this page, and of the dashboard no more than
 * its frame shows.
 */
import { readablePage } from '../../common/windows/otherPages';
import { frameElement } from './frames';

/** The key goes to the page that was clicked last: this one, or one in its frames. */
export function printStageByKey(frame: Window = window): void {
  frame.addEventListener('keydown', print, { capture: true });
  frame.document.addEventListener('load', listenInArrived, { capture: true });
  for (const element of frame.document.querySelectorAll('iframe')) listenIn(element);
}

function listenInArrived({ target }: Event): void {
  if ((target as Element).localName === 'iframe') listenIn(target as HTMLIFrameElement);
}

function listenIn({ contentWindow }: HTMLIFrameElement): void {
  const frame = readablePage(contentWindow);
  if (frame) printStageByKey(frame);
}

function print(event: KeyboardEvent): void {
  const isPrintKey =
    event.key.toLowerCase() === 'p' && (event.ctrlKey || event.metaKey) && !event.altKey && !event.shiftKey;
  const stage = frameElement('mainFrame');
  if (!isPrintKey || !stage?.checkVisibility({ visibilityProperty: true })) return;
  event.preventDefault();
  stage.contentWindow?.print();
}
