/** The pointer of a drag: a mouse, or a finger on a tablet. */
import { page } from '../../../page';
import { takeSwitchesAsTexts } from '../values/flags';

declare module '../../../page' {
  interface PageState {
    isIE: boolean;
    isSafari: boolean;
    isIPod: boolean;
    isIPad: boolean;
    /** Drags follow touches in place of the mouse. */
    bTouchEvt: boolean;
    /** How far right of the finger the dragged thing stays, so that the hand does not cover it. */
    bAddX: number;
  }
}
const { userAgent } = navigator;
page.isIE ??= /MSIE|Trident/.test(userAgent);
page.isSafari ??= userAgent.includes('Safari');
page.isIPod ??= userAgent.includes('iPod');
page.isIPad ??= userAgent.includes('iPad');
page.bTouchEvt ??= page.isIPod || page.isIPad;
page.bAddX ??= 10;
takeSwitchesAsTexts('isIE', 'isSafari', 'isIPod', 'isIPad', 'bTouchEvt');

export type PointerMove = MouseEvent | TouchEvent;
export interface Point {
  x: number;
  y: number;
}
const TOUCH_EVENT_NAMES = new Map([
  ['mousedown', 'touchstart'],
  ['mousemove', 'touchmove'],
  ['mouseup', 'touchend'],
]);

/** Listens to the mouse, or to the finger where touches stand in for it. */
export function registerEvent(
  name: string,
  listener: (event: PointerMove) => void,
  target: EventTarget | null | undefined,
): void {
  // A browser takes touches on a document as never cancelled unless told otherwise.
  target?.addEventListener(eventName(name), listener as EventListener, { passive: false });
}

export function unregisterEvent(
  name: string,
  listener: (event: PointerMove) => void,
  target: EventTarget | null | undefined,
): void {
  target?.removeEventListener(eventName(name), listener as EventListener);
}

/** The press on the element that its page is handling at this very moment. */
export function pressUnderWay(element: Element): PointerMove | undefined {
  const event = element.ownerDocument.defaultView?.event;
  const onElement = event?.type === eventName('mousedown') && event.composedPath().includes(element);
  return onElement ? (event as PointerMove) : undefined;
}

function eventName(name: string): string {
  return (page.bTouchEvt && TOUCH_EVENT_NAMES.get(name)) || name;
}

/** The browser leaves the event to this page. */
export function cancelHierarchyEvent(event: Event): void {
  event.preventDefault();
}

export function getDraggedElementFromEvent(event: Event): EventTarget | null {
  return event.target;
}

/** What pages hang on an event of their own to say what it carries. */
export function getDraggedValueFromEvent(event: Event & { dragValue?: string }): string {
  return event.dragValue ?? '';
}

/**
 * Where the pointer is in the visible area of this page. A browser reports all of a press to the frame in which it
 * began, wherever the pointer goes, so events of inner frames count as well.
 */
export function pointerPosition(event: PointerMove): Point {
  const finger = 'changedTouches' in event ? event.changedTouches[0] : undefined;
  const { clientX, clientY } = finger ?? (event as MouseEvent);
  const frame = positionOfFrame(event.view);
  return { x: clientX + frame.x, y: clientY + frame.y };
}

/** A drop as a press on this page, which stands in the same page as the one in which the drag began. */
export function pressHere(drop: PointerMove): MouseEvent {
  const { x, y } = pointerPosition(drop);
  const { frameElement } = window;
  const here = frameElement && drop.view !== window ? positionOfContent(frameElement) : { x: 0, y: 0 };
  return new MouseEvent('mouseup', { clientX: x - here.x, clientY: y - here.y, view: window });
}

/** Where the visible area of an inner frame begins within that of this page. */
function positionOfFrame(frame: Window | null): Point {
  const element = frame === window ? null : frame?.frameElement;
  if (!frame || !element) return { x: 0, y: 0 };
  const outer = positionOfFrame(frame.parent);
  const inner = positionOfContent(element);
  return { x: outer.x + inner.x, y: outer.y + inner.y };
}

/** Where a frame element shows its page, in the visible area of the page that holds it. */
export function positionOfContent(frame: Element): Point {
  const { left, top } = frame.getBoundingClientRect();
  const { paddingLeft, paddingTop } = getComputedStyle(frame);
  return {
    x: left + frame.clientLeft + Number.parseFloat(paddingLeft),
    y: top + frame.clientTop + Number.parseFloat(paddingTop),
  };
}
