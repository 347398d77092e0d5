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
  /** The last event of each finger on the element. */
  evCache: PointerEvent[] = [];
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
    element.addEventListener('gestureend', (event) => this.gestureEnd(event as Event & { scale: number }));
    if ('ongestureend' in window) return;
    element.addEventListener('pointerdown', (event) => this.pointerdown_handler(event));
    element.addEventListener('pointermove', (event) => this.pointermove_handler(event));
    for (const end of ['pointerup', 'pointercancel'] as const) {
      element.addEventListener(end, (event) => this.pointerup_handler(event));
    }
  }

  gestureEnd({ scale }: { scale: number }): void {
    if (scale > LEAST_SCALE) this.end();
  }

  pointerdown_handler(event: PointerEvent): void {
    this.log('pointerdown', event);
    if (event.isPrimary) this.startGesture();
    this.evCache.push(event);
    document.body.style.touchAction = 'none'; // with a second finger the page neither scrolls nor zooms
  }

  pointermove_handler(event: PointerEvent): void {
    this.log('pointermove', event);
    const finger = this.evCache.findIndex(({ pointerId }) => pointerId === event.pointerId);
    if (finger === -1) return;
    this.evCache[finger] = event;
    const [one, other] = this.evCache;
    if (!one || !other || this.evCache.length > 2) return;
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
    if (this.isZoomIn && this.prevDiff > LEAST_DISTANCE && !this.isEndCallbackCalled) this.end();
    if (this.evCache.length < 2) this.prevDiff = -1;
    if (this.evCache.length === 0) document.body.style.touchAction = '';
  }

  /** The finger has left the element. */
  remove_event({ pointerId }: PointerEvent): void {
    this.evCache = this.evCache.filter((finger) => finger.pointerId !== pointerId);
  }

  /** Writes what the fingers do to the console, or stops it. */
  enableLog(): void {
    this.logEvents = !this.logEvents;
  }

  private startGesture(): void {
    this.evCache = [];
    this.prevDiff = -1;
    this.isZoomIn = false;
    this.movesCounter = 0;
    this.isEndCallbackCalled = false;
  }

  private end(): void {
    this.isEndCallbackCalled = true;
    setTimeout(this.endCallback, MILLISECONDS_TO_END);
  }

  private log(prefix: string, { pointerId, pointerType, isPrimary }: PointerEvent): void {
    if (!this.logEvents) return;
    console.log(`${prefix}: pointerID = ${pointerId} ; pointerType = ${pointerType} ; isPrimary = ${isPrimary}`);
  }
}
