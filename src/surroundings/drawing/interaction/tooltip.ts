/**
 * The box beside a point. It stands at the point, not at the pointer, so it rests while the pointer moves. It lies over
 * everything else on the page, and nothing cuts it off.
 */
import type { Chart } from '../chart';
import type { Spot } from '../frame';
import type { Point } from '../series';
import { chartClasses } from '../surface';

const GAP = 10;
/** Above a finger, which covers more than a pointer. */
const GAP_FOR_FINGER = 28;
/** Between the box and the edge of the window. */
const EDGE = 4;

export class Tooltip {
  #box: HTMLElement | undefined;

  constructor(readonly chart: Chart) {}

  /** Shows what the chart says of this point; that is finished markup. */
  show(point: Point, pointer: Spot, isFinger: boolean): void {
    const { text, followPointer, scale } = this.chart.spec.tooltip ?? {};
    const markup = text?.(point);
    if (!markup || !point.spot) {
      this.hide();
      return;
    }
    this.#box ??= this.#create();
    this.#box.innerHTML = markup;
    this.#box.togglePopover(true);
    this.#place(this.#box, followPointer ? pointer : point.spot, isFinger ? GAP_FOR_FINGER : GAP, scale?.() ?? 1);
  }

  holds(target: EventTarget | null): boolean {
    return this.#box?.contains(target as Node) ?? false;
  }

  hide(): void {
    if (this.#box?.isConnected) this.#box.hidePopover();
  }

  #create(): HTMLElement {
    const box = document.createElement('div');
    box.className = chartClasses.tooltip;
    box.popover = 'manual';
    this.chart.container.append(box);
    return box;
  }

  /** Above this place in the plot, below it where there is no room, and always inside the window. */
  #place(box: HTMLElement, { x, y }: Spot, gap: number, scale: number): void {
    const { container, plot } = this.chart;
    const ground = container.getBoundingClientRect();
    const reduction = ground.width / container.offsetWidth || 1;
    const [left, top] = [ground.left + (plot.x + x) * reduction, ground.top + (plot.y + y) * reduction];
    box.style.setProperty('--scale', String(scale));
    const [width, height, away] = [box.offsetWidth * scale, box.offsetHeight * scale, gap * scale];
    const rightmost = document.documentElement.clientWidth - EDGE - width;
    const isRoomAbove = top - away - height >= EDGE;
    box.style.left = `${Math.max(Math.min(left - width / 2, rightmost), EDGE)}px`;
    box.style.top = `${isRoomAbove ? top - away - height : top + away}px`;
  }
}
