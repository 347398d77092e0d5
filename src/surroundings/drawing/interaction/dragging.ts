/** Dragging over a chart draws up a rectangle to zoom into. With Shift it moves what is shown; two fingers stretch it. */
import type { Axis } from '../axis';
import type { Chart } from '../chart';
import type { Spot } from '../frame';
import type { Box, Range } from '../surface';
import { placeOf } from './places';

/** A hand that only clicks moves less than this. */
const STILL = 6;

/**
 * Both places count in pixels of the plot, from its upper left corner.
 */
interface Touch {
  start: Spot;
  now: Spot;
}

export class Dragging {
  /** In the plot, while it is drawn up. */
  rectangle: Box | undefined;
  /**
   * Keyed by pointer id. The order of insertion matters: the first two entries are the fingers
   * that stretch.
   */
  readonly #touches = new Map<number, Touch>();
  /** What the axes showed when the touch began. */
  #shown: readonly (readonly [Axis, Range])[] = [];
  /**
   * Outlives the touch, because the click comes after pointerup and has to be told from a drag.
   * Only the next pointerdown resets it.
   */
  #hasMoved = false;
  readonly #wayBack: HTMLElement;

  constructor(readonly chart: Chart) {
    const { container } = chart;
    this.#wayBack = createWayBack(() => {
      for (const axis of chart.axes) axis.showWhole();
    });
    container.addEventListener('pointerdown', (event) => this.#begin(event));
    container.addEventListener('pointermove', (event) => this.#move(event));
    container.addEventListener('pointerup', (event) => this.#end(event));
    container.addEventListener('pointercancel', (event) => this.#forget(event));
    // Swallows the click that ends a drag, for listeners added to the container after this one and
    // for all elements around it.
    container.addEventListener('click', (event) => this.#hasMoved && event.stopImmediatePropagation());
  }

  /** Offers a way back while only a part is shown. It stays where it is: moved while it is pressed, it gets no click. */
  showWayBack(): void {
    const isZoomed = this.chart.axes.some((axis) => axis.isZoomed);
    if (!isZoomed) this.#wayBack.remove();
    else if (!this.#wayBack.isConnected) this.chart.container.append(this.#wayBack);
  }

  /**
   * Needs both: the flag alone stays true after the last finger has gone.
   */
  get isMoving(): boolean {
    return this.#hasMoved && this.#touches.size > 0;
  }

  /** Those that can show a part. Around a centre, points can only be selected. */
  get #axes(): readonly Axis[] {
    if (this.chart.frame.kind === 'round') return [];
    return this.chart.spec.chart.zoom === 'x' ? [this.chart.xAxis] : this.chart.axes;
  }

  #begin(event: PointerEvent): void {
    this.#hasMoved = false;
    const { axes, plot } = this.chart;
    const start = placeOf(event, this.chart);
    const isInPlot = isBetween(start.x, 0, plot.width) && isBetween(start.y, 0, plot.height);
    if (event.button !== 0 || axes.length === 0 || !isInPlot) return;
    this.#touches.set(event.pointerId, { start, now: start });
    // With every further finger, all touches start anew from where they are, and the ranges are
    // read anew below. Otherwise the way already gone would be applied a second time.
    for (const touch of this.#touches.values()) touch.start = touch.now;
    this.#shown = this.#axes.map((axis) => [axis, axis.ends]);
  }

  #move(event: PointerEvent): void {
    const touch = this.#touches.get(event.pointerId);
    if (!touch) return;
    touch.now = placeOf(event, this.chart);
    // Holds back the first few pixels only. Once the hand has moved, it may come back near its
    // start and still drags.
    if (!this.#hasMoved && distance(touch.start, touch.now) < STILL) return;
    // Keeps the moves coming when the pointer leaves the container. Captured at pointerdown
    // already, a plain click would go to the container instead of the element under it.
    if (!this.#hasMoved) this.chart.container.setPointerCapture(event.pointerId);
    this.#hasMoved = true;
    this.chart.hideTooltip();
    const [first, second] = this.#touches.values();
    if (second) this.#stretch(first ?? touch, second);
    else if (event.shiftKey && this.chart.spec.chart.panning) this.#stretch(touch, touch);
    else this.#drawUp(touch);
  }

  #end(event: PointerEvent): void {
    // Read first, since forgetting the touch clears it. A cancelled pointer only forgets, and so
    // never zooms.
    const { rectangle } = this;
    this.#forget(event);
    if (rectangle) this.#select(rectangle);
  }

  #forget({ pointerId }: PointerEvent): void {
    this.#touches.delete(pointerId);
    this.rectangle = undefined;
    this.chart.repaint('marks');
  }

  #drawUp({ start, now }: Touch): void {
    const { width, height } = this.chart.plot;
    const isWhole = this.chart.spec.chart.zoom === 'x';
    const isLying = this.chart.frame.kind === 'lying';
    // With zoom 'x' the rectangle spans the whole plot across the categories. Upright, a drag from
    // x 100 to 40 gives left 40 and width 60, at full height.
    const [left, right] = isWhole && isLying ? [0, width] : ordered(start.x, now.x, width);
    const [top, bottom] = isWhole && !isLying ? [0, height] : ordered(start.y, now.y, height);
    this.rectangle = { x: left, y: top, width: right - left, height: bottom - top };
    this.chart.spec.on?.selecting?.(rangeIn(this.chart.xAxis, this.rectangle));
    this.chart.repaint('marks');
  }

  #select(rectangle: Box): void {
    const [x, y] = this.chart.axes.map((axis) => rangeIn(axis, rectangle));
    if (!x || !y) return;
    const zoomed = this.#shown.map(([axis, shown]) => [axis, rangeIn(axis, rectangle), shown] as const);
    const points = this.chart.series.flatMap((series) => series.points.filter(({ spot }) => isIn(rectangle, spot)));
    // Only a returned false prevents the zoom; without a handler, or with undefined, it goes on.
    if (this.chart.spec.on?.select?.({ x, y, points }, this.chart) === false) return;
    for (const [axis, range, shown] of zoomed) axis.zoom(range, shown);
  }

  /** What lay under the fingers stays there. */
  #stretch(one: Touch, other: Touch): void {
    // Fingers 100 apart that spread to 200 give 2. For a single touch 0 / 0 is NaN, which becomes
    // 1.
    const factor = distance(one.now, other.now) / distance(one.start, other.start) || 1;
    for (const [axis, shown] of this.#shown) {
      const { min, max } = shown;
      const before = axis.distanceTo(middle(one.start, other.start));
      const after = axis.distanceTo(middle(one.now, other.now));
      const valueAt = (pixels: number) => min + (pixels / axis.length) * (max - min);
      // Reckoned from the range at the start of the touch, so that moves don't add up. On 400
      // pixels showing 0 to 100, factor 2 around pixel 200 gives 25 to 75; a shift from 100 to 140
      // with factor 1 gives -10 to 90.
      const range = { min: valueAt(before - after / factor), max: valueAt(before + (axis.length - after) / factor) };
      axis.zoom(range, shown);
    }
  }
}

/**
 * Opposite corners are enough, but either may hold the smaller value: y grows downwards, upright
 * values upwards.
 */
function rangeIn(axis: Axis, { x, y, width, height }: Box): Range {
  const ends = [
    { x, y },
    { x: x + width, y: y + height },
  ].map((corner) => axis.toValue(axis.distanceTo(corner)));
  return { min: Math.min(...ends), max: Math.max(...ends) };
}

function isIn({ x, y, width, height }: Box, spot: Spot | undefined): boolean {
  return spot !== undefined && isBetween(spot.x, x, x + width) && isBetween(spot.y, y, y + height);
}

function distance(one: Spot, other: Spot): number {
  return Math.hypot(one.x - other.x, one.y - other.y);
}

function middle(one: Spot, other: Spot): Spot {
  return { x: (one.x + other.x) / 2, y: (one.y + other.y) / 2 };
}

/**
 * Cuts both ends to the plot, as a captured pointer may be outside: 350 and 120 with most 300 give
 * 120 and 300.
 */
function ordered(one: number, other: number, most: number): [number, number] {
  const ends = [one, other].map((end) => Math.min(Math.max(end, 0), most));
  return [Math.min(...ends), Math.max(...ends)];
}

function isBetween(value: number, min: number, max: number): boolean {
  return value >= min && value <= max;
}

function createWayBack(go: () => void): HTMLElement {
  const button = document.createElement('button');
  button.type = 'button';
  button.className = 'chartWayBack';
  button.textContent = '100 %';
  // The button lies in the container, where this press would begin a touch.
  button.addEventListener('pointerdown', (event) => event.stopPropagation());
  button.addEventListener('click', (event) => {
    event.stopPropagation();
    go();
  });
  return button;
}
