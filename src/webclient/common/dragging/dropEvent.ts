/** Where things can be dropped: elements of this page and of the frames in it. */
import { doesElementContainsPoint } from './places';
import { type Point, type PointerMove, positionOfContent } from './pointer';

type Drop = (event: PointerMove | Event, dropArguments: never, dragValue: string) => unknown;

/**
 * The function that a drop calls, with the arguments that it gets between the event and the dragged value. With the last
 * ones it only tells whether it would take the value: else it prevents the event.
 */
export type DropAction = [drop: Drop | null, dropArguments: unknown, askingArguments?: unknown];

/**
 * The zones of each document by the id of their element, in the order in which the ids first came. An id that comes
 * again, as after every painting of a table, keeps its place. The zones of a page go when the page goes.
 */
const drops = new WeakMap<Document, Map<string, DropEvent>>();

/** A drop zone. */
export class DropEvent {
  readonly document: Document;
  readonly element: HTMLElement | null;

  constructor(
    readonly elementId: string,
    readonly dropEvent: DropAction,
    aDocument?: Document | null,
    aDocumentParent?: Document | null,
  ) {
    this.document = aDocumentParent ?? aDocument ?? document;
    this.element = this.document.getElementById(elementId);
    const zones = drops.get(this.document) ?? new Map<string, DropEvent>();
    drops.set(this.document, zones.set(elementId, this));
  }

  get canTell(): boolean {
    return this.dropEvent[2] !== undefined;
  }

  refuses(dragValue: string): boolean {
    const [drop, , askingArguments] = this.dropEvent;
    const question = new Event('drop', { cancelable: true });
    drop?.(question, askingArguments as never, dragValue);
    return question.defaultPrevented;
  }

  performDropAction(event: PointerMove, dragValue: string): void {
    const [drop, dropArguments] = this.dropEvent;
    drop?.(event, dropArguments as never, dragValue);
  }
}

/** The zone that shows at a point of the page's visible area, in this page or in a frame. */
export function dropZoneAt({ x, y }: Point): DropEvent | undefined {
  const element = getElementFromPoint(x, y);
  return element ? drops.get(element.ownerDocument)?.get(element.id) : undefined;
}

/** The element of the zone that shows at a point of the document's visible area, in it or in one of its frames. */
export function getElementFromPoint(x: number, y: number, aDocument: Document = document): HTMLElement | null {
  const { scrollX, scrollY } = aDocument.defaultView ?? window;
  const found = basicGetElementFromPoint(x + scrollX, y + scrollY, aDocument);
  if (found?.tagName !== 'IFRAME') return found;
  const { contentDocument } = found as HTMLIFrameElement;
  const content = positionOfContent(found);
  return contentDocument && getElementFromPoint(x - content.x, y - content.y, contentDocument);
}

/** The zone's element, or the frame, at a point of the whole document. A frame hides the zones of the page around it. */
export function basicGetElementFromPoint(x: number, y: number, aDocument: Document = document): HTMLElement | null {
  const { scrollX, scrollY } = aDocument.defaultView ?? window;
  const shown = aDocument.elementsFromPoint(x - scrollX, y - scrollY);
  const frame = shown.find((element) => element.tagName === 'IFRAME' && element.id !== 'popupFrame');
  if (frame) return frame as HTMLElement;
  // Of zones that lie over each other, the one whose id came last.
  const zones = [...(drops.get(aDocument)?.values() ?? [])];
  const zone = zones.findLast(({ element }) => {
    return doesElementContainsPoint(element, x, y) && shown.some((inner) => element?.contains(inner));
  });
  return zone?.element ?? null;
}
