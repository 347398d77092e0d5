/** What a pointer or a finger does on a chart: it shows points, and clicks on them. */
import type { Chart } from '../chart';
import type { Point } from '../series';
import { type Hit, pointAt } from './hitting';
import { placeOf } from './places';
import { Tooltip } from './tooltip';

/** A pointer that leaves may be back at once; until then the tooltip stays. */
const LEAVING = 250;

/**
 * Turns pointer events into one piece of state, `point`, which is the point shown now. Moves and
 * presses look for a hit and pass it to #show(), which alone changes `point`, the tooltip and the
 * listeners on the document. Leaving takes the same way, with undefined.
 */
export class Pointer {
  readonly tooltip: Tooltip;
  point: Point | undefined;
  #leaving = 0;

  constructor(readonly chart: Chart) {
    this.tooltip = new Tooltip(chart);
    const { container } = chart;
    container.addEventListener('pointermove', (event) => this.#point(event));
    container.addEventListener('pointerdown', (event) => this.#point(event));
    // When a finger is lifted the browser also reports that it left. That is passed over here, so
    // the tooltip stays until the next touch elsewhere or a scroll.
    container.addEventListener('pointerleave', ({ pointerType }) => {
      if (pointerType === 'mouse') this.leaveSoon();
    });
    container.addEventListener('click', (event) => this.#click(event));
  }

  leave(): void {
    this.#show(undefined);
  }

  #point(event: PointerEvent): void {
    // This comes before the early return below, so a mouse that reaches the tooltip in time keeps
    // it open.
    clearTimeout(this.#leaving);
    if (this.tooltip.holds(event.target) || this.chart.dragging?.isMoving) return;
    const hit = this.#hitAt(event);
    this.chart.container.style.cursor = (hit?.isOn && hit.point.series.settings.cursor) || '';
    // A mouse beside all points only starts the delay; a finger that hits nothing hides the
    // tooltip at once.
    if (hit || event.pointerType !== 'mouse') this.#show(hit?.point, event);
    else this.leaveSoon();
  }

  /** A finger doesn't leave: it touches something else, or moves the page. */
  readonly #touchElsewhere = ({ target }: Event): void => {
    if (!this.chart.container.contains(target as Node)) this.leave();
  };

  leaveSoon(after = LEAVING): void {
    clearTimeout(this.#leaving);
    this.#leaving = window.setTimeout(() => this.leave(), after);
  }

  #click(event: MouseEvent): void {
    // A click in the tooltip closes it and never counts as a click on the point behind it.
    if (this.tooltip.holds(event.target)) {
      this.leave();
      return;
    }
    const hit = this.#hitAt(event);
    if (hit?.isOn) this.chart.spec.on?.pointClick?.(hit.point, event);
  }

  #show(point: Point | undefined, event?: PointerEvent): void {
    // The same point again changes nothing, unless the tooltip has to follow the pointer.
    if (point === this.point && !(point && this.chart.spec.tooltip?.followPointer)) return;
    const left = this.point?.series;
    this.point = point;
    if (left && left !== point?.series) this.chart.spec.on?.leaveSeries?.(left);
    if (point && event) this.tooltip.show(point, placeOf(event, this.chart), event.pointerType === 'touch');
    else this.tooltip.hide();
    // Adding the same function again has no effect, so moving from point to point leaves one
    // listener of each type. Capturing is needed because the scrolling of an inner element doesn't
    // bubble.
    for (const type of ['pointerdown', 'scroll'])
      if (point) document.addEventListener(type, this.#touchElsewhere, true);
      else document.removeEventListener(type, this.#touchElsewhere, true);
    this.chart.repaint('marks');
  }

  #hitAt(event: MouseEvent): Hit | undefined {
    const { plot, spec } = this.chart;
    const { x, y } = placeOf(event, this.chart);
    const isInPlot = x >= 0 && y >= 0 && x <= plot.width && y <= plot.height;
    return isInPlot || spec.chart.isWhollyClickable ? pointAt(this.chart, { x, y }) : undefined;
  }
}
