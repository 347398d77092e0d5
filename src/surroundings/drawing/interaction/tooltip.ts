/** The box beside a point. It stands at the point, not at the pointer, so it rests while the pointer moves. */
import type { Chart } from '../chart';
import type { Spot } from '../frame';
import type { Point } from '../series';
import { chartClasses } from '../surface';

const GAP = 10;
/** Between the box and the edge of the window. */
const EDGE = 4;

export class Tooltip {
  #box: HTMLElement | undefined;

  constructor(readonly chart: Chart) {}

  /** Shows what the chart says of this point; that is finished markup. */
  show(point: Point, pointer: Spot): void {
    const { text, followPointer } = this.chart.spec.tooltip ?? {};
    const markup = text?.(point);
    if (!markup || !point.spot) {
      this.hide();
      return;
    }
    const box = this.#box ?? this.#create();
    box.innerHTML = markup;
    box.hidden = false;
    const { plot, container } = this.chart;
    const { x, y } = followPointer ? pointer : point.spot;
    this.#place(box, container, plot.x + x, plot.y + y);
  }

  holds(target: EventTarget | null): boolean {
    return this.#box?.contains(target as Node) ?? false;
  }

  hide(): void {
    if (this.#box) this.#box.hidden = true;
  }

  #create(): HTMLElement {
    const box = document.createElement('div');
    box.className = chartClasses.tooltip;
    this.chart.container.append(box);
    this.#box = box;
    return box;
  }

  /** Above the point, below it where there is no room, and always inside the window. */
  #place(box: HTMLElement, container: HTMLElement, x: number, y: number): void {
    const ground = container.getBoundingClientRect();
    const scale = ground.width / container.offsetWidth || 1; // dashboards may be shown smaller than they are
    const [width, height] = [box.offsetWidth, box.offsetHeight];
    const leftmost = (EDGE - ground.left) / scale;
    const rightmost = (window.innerWidth - EDGE - ground.left) / scale - width;
    const isRoomAbove = ground.top + (y - GAP - height) * scale >= EDGE;
    box.style.left = `${Math.max(Math.min(x - width / 2, rightmost), leftmost)}px`;
    box.style.top = `${isRoomAbove ? y - GAP - height : y + GAP}px`;
  }
}
