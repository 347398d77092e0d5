/**
 * Painted actions. What we paint carries no `on…` attributes: the text of an action stands in `data-onclick` or one
 * of its siblings, and one listener a page and kind of event runs it through the table of actions.
 */
import { serveKeyboardIn } from '../keyboard/reaching';
import { logFailure } from '../log';
import { escapeMarkup } from '../markup';
import { runCalls } from './allowedCalls';
import { readHandler } from './callText';
import { isCallText, readDrillText } from './drillText';
import { keepPressesIn } from './replacedWhilePressed';

const EVENTS = ['click', 'mousedown', 'mousemove', 'mouseover', 'mouseout', 'keyup', 'search'] as const;
export type PaintedEvent = (typeof EVENTS)[number];

/**
 * What a painter puts into a start tag, escaped and behind a blank: for a text of calls the action of the event, for a
 * drill text all of its attributes.
 */
export function actionAttributes(text: string, event: PaintedEvent = 'click'): string {
  if (isCallText(text)) return ` data-on${event}="${escapeMarkup(text)}"`;
  let attributes = '';
  for (const [name, value = ''] of Object.entries(readDrillText(text))) {
    if (name.startsWith('on')) attributes += ` data-${name}="${escapeMarkup(value)}"`;
    else if (name === 'id' || name === 'syncf') attributes += ` ${name}="${escapeMarkup(value)}"`;
  }
  return attributes;
}

/** Lets painted elements act in a document. This page's own does from the start; a frame without scripts needs it. */
export function runPaintedActionsIn(document: Document): void {
  for (const event of EVENTS) document.addEventListener(event, runPaintedActions);
  serveKeyboardIn(document);
  keepPressesIn(document);
}
runPaintedActionsIn(document);

/** Runs the click action that a painter or the server wrote into this element, and no other element's. */
export function runClickOf(element: HTMLElement, event: Event | undefined = window.event): void {
  const text = element.getAttribute('data-onclick');
  if (text === null) element.onclick?.((event ?? new MouseEvent('click')) as PointerEvent);
  else runAction(text, element, event);
}

/** As handlers in the markup would: from the innermost element outwards, until one stops the event. */
function runPaintedActions(event: Event): void {
  for (const element of event.composedPath() as Element[]) {
    if (event.type === 'mouseout' && isStillIn(element, event as MouseEvent)) continue;
    const text = element.getAttribute?.(`data-on${event.type}`);
    if (text) runAction(text, element, event);
    if (event.cancelBubble) return;
  }
}

/** From one part of an element to the next, the pointer doesn't leave the element. */
function isStillIn(element: Element, { relatedTarget }: MouseEvent): boolean {
  return relatedTarget instanceof Node && element.contains?.(relatedTarget);
}

/** Where a call fails, a link leads on. */
function runAction(text: string, element: Element, event: Event | undefined): void {
  try {
    const { calls, leadsOn } = readHandler(text);
    runCalls(calls, { event, element });
    if (!leadsOn) event?.preventDefault();
  } catch (error) {
    logFailure('runPaintedActions', error);
  }
}
