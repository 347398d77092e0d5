/** Moves an absolutely placed element of this page with the pointer, until it is let go. */
import { page } from '../../../page';
import { GetElementWithId } from '../elements';
import type { DragEvent } from './dragEvent';
import { type PointerMove, pointerPosition, registerEvent, unregisterEvent } from './pointer';

declare module '../../../page' {
  interface PageState {
    /** What is being dragged on this page and in its frames; one thing at a time. */
    GlobalDrag: DragState;
  }
}

export interface DragState {
  element: HTMLElement | null;
  /** Where on the page the pointer was when the move began. */
  cursorStartX: number;
  cursorStartY: number;
  /** Where the element was then. */
  elementOffsetLeft: number;
  elementOffsetTop: number;
  /** The element's own stacking order, put back when it is let go. */
  zIndex: string;
  /** The source that is pressed, until it is dragged or let go. */
  clickObject: DragEvent | null;
  /** The source that is dragged, until its drop is done. */
  dragObject: DragEvent | null;
  /** A value that a page hands to drop rules without dragging anything. */
  dragValue: string | null;
}

page.GlobalDrag ??= {
  element: null,
  cursorStartX: 0,
  cursorStartY: 0,
  elementOffsetLeft: 0,
  elementOffsetTop: 0,
  zIndex: '',
  clickObject: null,
  dragObject: null,
  dragValue: null,
};

const STACKING_ORDER = '100';

/** Begins at the pointer of the event or, without one, at the given place of the page. */
export function dragStart(event: PointerMove | null, elementId: string, x = 0, y = 0): void {
  const element = GetElementWithId(elementId);
  if (!element) return;
  const start = event ? positionOnPage(event) : { x, y };
  Object.assign(page.GlobalDrag, {
    element,
    cursorStartX: start.x,
    cursorStartY: start.y,
    elementOffsetLeft: Number.parseInt(element.style.left, 10) || 0,
    elementOffsetTop: Number.parseInt(element.style.top, 10) || 0,
    zIndex: element.style.zIndex,
  });
  element.style.zIndex = STACKING_ORDER;
  registerEvent('mousemove', dragGo, document);
  registerEvent('mouseup', dragStop, document);
}

export function dragGo(event: PointerMove): void {
  const { element, cursorStartX, cursorStartY, elementOffsetLeft, elementOffsetTop } = page.GlobalDrag;
  if (!element) return;
  const { x, y } = positionOnPage(event);
  element.style.left = `${elementOffsetLeft + x - cursorStartX}px`;
  element.style.top = `${elementOffsetTop + y - cursorStartY}px`;
  page.GlobalDrag.dragObject?.moveOn(event);
  event.preventDefault();
}

export function dragStop(event: PointerMove): void {
  letGoOfMoved();
  page.GlobalDrag.dragObject?.stopDrag(event);
}

export function letGoOfMoved(): void {
  const { element, zIndex } = page.GlobalDrag;
  unregisterEvent('mousemove', dragGo, document);
  unregisterEvent('mouseup', dragStop, document);
  if (element) element.style.zIndex = zIndex;
  page.GlobalDrag.element = null;
}

export function positionOnPage(event: PointerMove): { x: number; y: number } {
  const { x, y } = pointerPosition(event);
  return { x: x + window.scrollX, y: y + window.scrollY };
}
