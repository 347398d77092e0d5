/** The frames of dimension filters: each is a small page with a caption, and a button that opens its list. */
import { type ComboPage, pageWith } from '../../../page';
import { tell } from '../../common/dialogs/tell';
import { isInPhoneApp } from '../../common/pageContext';
import { fromThisPage } from '../../common/requests/addresses';
import { reasonIn } from '../../common/requests/confirmation';
import { failureIn, failureOf } from '../../common/requests/failureText';
import { postIntoFrame } from '../../common/requests/framePosts';
import { onAnswer } from '../../common/requests/hiddenFrames';
import { wordsOf } from '../../common/requests/kindOfAnswer';
import { LONGEST_SILENCE } from '../../common/requests/patience';
import { readablePage } from '../../common/windows/otherPages';
import { createDIVFDim } from './tapLayer';

/** Loads them, now that the dashboard has started. Until then their addresses stand in `SRCAS`. */
export function setIFramesSRC(): void {
  for (const frame of document.querySelectorAll<HTMLIFrameElement>('iframe[id^="DIM"]')) {
    const address = frame.getAttribute('SRCAS');
    if (address !== null && !frame.getAttribute('src')) {
      onAnswer(frame, () => checkFilter(frame));
      load(frame, address);
    }
    if (isInPhoneApp()) createDIVFDim(frame);
  }
}

/** How long a filter may take before its page is asked for once more; then twice as long, and so on. */
const FIRST_WAIT = 10_000;

/** A page that broke off on its way looks like one that still loads, and so does one that a silent server never sends. */
function load(frame: HTMLIFrameElement, address: string, wait = FIRST_WAIT): void {
  if (frame.getAttribute('src')) frame.contentWindow?.location.replace(fromThisPage(address));
  else frame.src = address;
  const timer = setTimeout(() => {
    if (!frame.isConnected) return;
    if (2 * wait < LONGEST_SILENCE) load(frame, address, 2 * wait);
    else tell(failureOf());
  }, wait);
  frame.addEventListener('load', () => clearTimeout(timer), { once: true });
}

/** Filters that have begun anew, and have not loaded since. */
const restarted = new WeakSet<HTMLIFrameElement>();

/** The server's answer with the list takes the place of the filter: after an error page that begins anew, once. */
function checkFilter(frame: HTMLIFrameElement): void {
  const came = readablePage(frame.contentWindow)?.document;
  if (came?.getElementById('mybutton')) restarted.delete(frame);
  else restart(frame, failureIn(frame) ?? (came && reasonIn(wordsOf(came))));
}

function restart(frame: HTMLIFrameElement, message = failureOf()): void {
  tell(message);
  if (restarted.has(frame)) return;
  restarted.add(frame);
  load(frame, frame.getAttribute('SRCAS') ?? frame.src);
}

/** The form of the page in a filter's frame asks for its list. The answer takes the place of that page. */
export function askForFilterList(frameId: string, form: HTMLFormElement): void {
  const frame = document.getElementById(frameId);
  const address = new URL(form.getAttribute('action') ?? '', form.baseURI).href;
  postIntoFrame(form, frameId, address, {
    expects: 'page',
    failed(message) {
      if (!(frame instanceof HTMLIFrameElement)) return;
      restarted.delete(frame); // people may press it before it has loaded: it begins anew after each press
      restart(frame, message);
    },
  });
}

/** The data for its list did not come. The filter looks for its members elsewhere when it opens. */
export function goOnWithoutList(filterId: string): void {
  const frame = document.getElementById(filterId);
  if (!(frame instanceof HTMLIFrameElement)) return;
  pageWith<ComboPage>(frame.contentWindow, 'goOnWithoutData')?.goOnWithoutData();
}
