/** What a pointer or a finger does on a chart: it shows points, and clicks on them. */
import type { Chart } from './chart';
import type { Spot } from './frame';
import { type Hit, pointAt } from './hitting';
import type { Point } from './series';
import { Tooltip } from './tooltip';

/** A pointer that leaves may be back at once; until then the tooltip stays. */
const LEAVING = 250;

export class Pointer {
  readonly tooltip: Tooltip;
  point: Point | undefined;
  /**
   * The timer that a leaving mouse has started. Clearing 0 does nothing.
   */
  #leaving = 0;

  constructor(readonly chart: Chart) {
    this.tooltip = new Tooltip(chart);
    const { container } = chart;
    container.addEventListener('pointermove', (event) => this.#point(event));
    container.addEventListener('pointerdown', (event) => this.#point(event));
    container.addEventListener('pointerleave', ({ pointerType }) => {
      // A finger also leaves when it is lifted; its tooltip stays, as there is nothing else to
      // hold it open.
      if (pointerType === 'mouse') this.#leaving = window.setTimeout(() => this.leave(), LEAVING);
    });
    container.addEventListener('click', (event) => this.#click(event));
  }

  leave(): void {
    this.#show(undefined);
  }

  #point(event: PointerEvent): void {
    clearTimeout(this.#leaving);
    const hit = this.#hitAt(event);
    this.chart.container.style.cursor = (hit?.isOn && hit.point.series.settings.cursor) || '';
    // A mouse between points keeps the last one, while a finger that touches no point puts the
    // tooltip away.
    if (hit || event.pointerType !== 'mouse') this.#show(hit?.point);
  }

  #click(event: MouseEvent): void {
    const hit = this.#hitAt(event);
    if (hit?.isOn) this.chart.spec.on?.pointClick?.(hit.point, event);
  }

  #show(point: Point | undefined): void {
    // Moves within the same point end here, without painting the marks again.
    if (point === this.point) return;
    const left = this.point?.series;
    // Set before the listener is called and the marks are painted, so that both find the new
    // point.
    this.point = point;
    if (left && left !== point?.series) this.chart.spec.on?.leaveSeries?.(left);
    if (point) this.tooltip.show(point);
    else this.tooltip.hide();
    this.chart.repaint('marks');
  }

  #hitAt(event: MouseEvent): Hit | undefined {
    const { plot } = this.chart;
    const { x, y } = this.placeOf(event);
    const isInPlot = x >= 0 && y >= 0 && x <= plot.width && y <= plot.height;
    return isInPlot ? pointAt(this.chart, { x, y }) : undefined;
  }

  /** In the plot, also when the page is shown smaller than it is. */
  placeOf({ clientX, clientY }: MouseEvent): Spot {
    const { container, plot } = this.chart;
    const ground = container.getBoundingClientRect();
    // A container laid out 800 wide but seen 400 wide gives 0.5: a pointer 100 from its left edge
    // is at 200 in the chart, less the plot's x. Without any width, 0 / 0 is not a number and 1 is
    // taken.
    const scale = ground.width / container.offsetWidth || 1;
    return { x: (clientX - ground.left) / scale - plot.x, y: (clientY - ground.top) / scale - plot.y };
  }
}
