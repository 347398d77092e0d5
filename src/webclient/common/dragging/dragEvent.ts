/** What can be dragged: an element of this page or of one of its frames, with the value that it carries. */
import { page } from '../../../page';
import { dropZoneAt } from './dropEvent';
import { removeFloatingLabel, showFloatingLabel } from './floatingLabel';
import { dragGo, dragStart, dragStop, letGoOfMoved, positionOnPage } from './moving';
import {
  cancelHierarchyEvent,
  type PointerMove,
  pointerPosition,
  pressUnderWay,
  registerEvent,
  unregisterEvent,
} from './pointer';
import { endPreview, isRefusedBy, showWhatDropDoes } from './preview';

/** A function and the arguments that it gets after the event. */
export type ClickEvent = [click: (event: PointerMove, clickArguments: never) => void, clickArguments: unknown];

/** The source that a press on an element takes: the one made last. */
const sources = new WeakMap<Element, DragEvent>();

/** A drag source. A press that travels becomes a drag; one that does not is a click. */
export class DragEvent {
  readonly document: Document;
  readonly element: HTMLElement | null;
  readonly dragLabel: string;
  /** The travel in pixels that a press must exceed, sideways or up and down, to become a drag. */
  readonly threshold = 1;
  /** What is carried, where that shows only when the drag begins; without a value nothing is dragged. */
  valueAtStart: (() => string | undefined) | null = null;
  /** What is carried besides comes from what is ticked: this is the value of the dragged thing alone. */
  ownValue: string | undefined;
  /** Takes away the ticks beside it. */
  untick: (() => void) | null = null;
  /** Runs when what was dragged is let go where nothing takes it. */
  dropMissed: (() => void) | null = null;
  originalX = 0;
  originalY = 0;

  constructor(
    readonly elementId: string,
    public dragValue: string,
    dragLabel?: string | null,
    readonly clickEvent?: ClickEvent | null,
    aDocument?: Document | null,
  ) {
    this.document = aDocument ?? document;
    this.element = this.document.getElementById(elementId);
    this.dragLabel = dragLabel || dragValue;
    if (!this.element) return;
    if (!sources.has(this.element)) registerEvent('mousedown', mouseDown, this.element);
    sources.set(this.element, this);
    // Trees and tables make the source of a press while they handle it, so that it carries what is ticked just then.
    const press = pressUnderWay(this.element);
    if (press) this.mouseDown(press);
  }

  mouseDown(event: PointerMove): void {
    page.GlobalDrag.clickObject = this;
    registerEvent('mousemove', mouseMove, this.document);
    registerEvent('mouseup', mouseUp, this.document);
    const { x, y } = pointerPosition(event);
    this.originalX = x;
    this.originalY = y;
    cancelHierarchyEvent(event);
  }

  doDrag(event: PointerMove): void {
    const value = this.valueAtStart ? this.valueAtStart() : this.dragValue;
    if (value === undefined) return;
    this.dragValue = value;
    const { x, y } = positionOnPage(event);
    const label = showFloatingLabel(this.dragLabel, x, y);
    page.GlobalDrag.dragObject = this;
    dragStart(null, label.id, x, y);
    if (!this.document.hasFocus()) this.document.defaultView?.focus(); // there the Escape key arrives
    this.document.addEventListener('keydown', giveUpByEscape, true);
    if (this.document === document) return;
    registerEvent('mousemove', dragGo, this.document);
    registerEvent('mouseup', dragStop, this.document);
  }

  moveOn(event: PointerMove): void {
    showWhatDropDoes(dropZoneAt(pointerPosition(event)), this.dragValue);
  }

  stopDrag(event: PointerMove): void {
    this.#stopFollowing();
    try {
      const zone = dropZoneAt(pointerPosition(event));
      const isTaken = zone && !isRefusedBy(zone, this.dragValue);
      endPreview();
      removeFloatingLabel(); // what the drop does may ask something
      if (isTaken) zone.performDropAction(event, this.dragValue);
      else this.dropMissed?.();
    } finally {
      this.#end();
    }
  }

  /** Nothing is dropped, wherever the pointer is let go. */
  giveUp(): void {
    letGoOfMoved();
    this.#stopFollowing();
    endPreview();
    this.#end();
  }

  #stopFollowing(): void {
    unregisterEvent('mousemove', dragGo, this.document);
    unregisterEvent('mouseup', dragStop, this.document);
    this.document.removeEventListener('keydown', giveUpByEscape, true);
  }

  #end(): void {
    removeFloatingLabel();
    page.GlobalDrag.dragObject = null;
  }
}

function giveUpByEscape(event: KeyboardEvent): void {
  if (event.key !== 'Escape') return;
  event.preventDefault();
  event.stopPropagation(); // it is for this alone
  page.GlobalDrag.dragObject?.giveUp();
}

function mouseDown(this: Element, event: PointerMove): void {
  sources.get(this)?.mouseDown(event);
}

function mouseMove(event: PointerMove): void {
  const source = page.GlobalDrag.clickObject;
  if (!source) return;
  const { x, y } = pointerPosition(event);
  const travel = Math.max(Math.abs(source.originalX - x), Math.abs(source.originalY - y));
  if (travel <= source.threshold) {
    event.preventDefault();
    return;
  }
  letGo(source);
  source.document.getSelection()?.removeAllRanges();
  source.doDrag(event);
}

function mouseUp(event: PointerMove): void {
  const source = page.GlobalDrag.clickObject;
  if (!source) return;
  letGo(source);
  const [click, clickArguments] = source.clickEvent ?? [];
  click?.(event, clickArguments as never);
}

function letGo(source: DragEvent): void {
  page.GlobalDrag.clickObject = null;
  unregisterEvent('mousemove', mouseMove, source.document);
  unregisterEvent('mouseup', mouseUp, source.document);
}
