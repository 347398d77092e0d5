/** Tells when two fingers spread on an element. */
import { GetElementWithId } from '../../common/elements';

/** Fingers tremble: which way they go is clear from this movement on. */
const CLEAR_MOVEMENT = 5;
/** Pixels between the fingers at the end. */
const LEAST_DISTANCE = 50;
/** The same for phones that tell how much the fingers have spread, instead of where they are. */
const LEAST_SCALE = 1.5;
/** The phone first finishes the gesture. */
const MILLISECONDS_TO_END = 100;

export class ZoomTouch {
  /** Where the fingers are, by the ids of their pointers. */
  readonly evCache = new Map<number, PointerEvent>();
  /** The last distance between two fingers; -1 for fewer. */
  prevDiff = -1;
  isZoomIn = false;
  movesCounter = 0;
  isEndCallbackCalled = false;
  logEvents = false;

  constructor(
    readonly target: string,
    readonly endCallback: () => void,
  ) {}

  init(): void {
    const element = GetElementWithId(this.target);
    if (!element) return;
    if ('ongestureend' in window) {
      element.addEventListener('gestureend', (event) => this.gestureEnd(event as Event & { scale: number }));
      return;
    }
    element.addEventListener('pointerdown', (event) => this.pointerdown_handler(event));
    element.addEventListener('pointermove', (event) => this.pointermove_handler(event));
    for (const end of ['pointerup', 'pointercancel'] as const) {
      element.addEventListener(end, (event) => this.pointerup_handler(event));
    }
  }

  gestureEnd({ scale }: { scale: number }): void {
    if (scale > LEAST_SCALE) setTimeout(this.endCallback, MILLISECONDS_TO_END);
  }

  pointerdown_handler(event: PointerEvent): void {
    this.log('pointerdown', event);
    if (event.isPrimary) this.startGesture();
    this.evCache.set(event.pointerId, event);
    document.body.style.touchAction = 'none'; // with a second finger the page neither scrolls nor zooms
  }

  pointermove_handler(event: PointerEvent): void {
    this.log('pointermove', event);
    if (!this.evCache.has(event.pointerId)) return;
    this.evCache.set(event.pointerId, event);
    const [one, other] = [...this.evCache.values()];
    if (!one || !other || this.evCache.size > 2) return;
    this.movesCounter++;
    const distance = Math.hypot(one.clientX - other.clientX, one.clientY - other.clientY);
    if (this.prevDiff > 0 && this.movesCounter >= CLEAR_MOVEMENT && distance !== this.prevDiff) {
      this.isZoomIn = distance > this.prevDiff;
    }
    this.prevDiff = distance;
  }

  pointerup_handler(event: PointerEvent): void {
    this.log('pointerup', event);
    this.remove_event(event);
    if (this.isZoomIn && this.prevDiff > LEAST_DISTANCE && !this.isEndCallbackCalled) {
      this.isEndCallbackCalled = true;
      setTimeout(this.endCallback, MILLISECONDS_TO_END);
    }
    if (this.evCache.size < 2) this.prevDiff = -1;
    if (this.evCache.size === 0) document.body.style.touchAction = '';
  }

  /** The finger has left the element. */
  remove_event({ pointerId }: PointerEvent): void {
    this.evCache.delete(pointerId);
  }

  /** Writes what the fingers do to the console, or stops it. */
  enableLog(): void {
    this.logEvents = !this.logEvents;
  }

  private startGesture(): void {
    this.evCache.clear();
    this.prevDiff = -1;
    this.isZoomIn = false;
    this.movesCounter = 0;
    this.isEndCallbackCalled = false;
  }

  private log(prefix: string, { pointerId, pointerType, isPrimary }: PointerEvent): void {
    if (!this.logEvents) return;
    console.log(`${prefix}: pointerID = ${pointerId} ; pointerType = ${pointerType} ; isPrimary = ${isPrimary}`);
  }
}
