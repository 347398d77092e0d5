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
    if (!this.#box?.isConnected) return;
    this.#box.hidePopover();
    this.#box.replaceChildren(); // what has an id in it may show beside another chart next
  }

  #create(): HTMLElement {
    const box = document.createElement('div');
    box.className = chartClasses.tooltip;
    box.popover = 'manual';
    this.chart.container.append(box);
    return box;
  }

  /**
   * Above this place in the plot, or below it where there is no room; beside it where the box would cover the title. It
   * always stays inside the window.
   */
  #place(box: HTMLElement, { x, y }: Spot, gap: number, scale: number): void {
    const { container, plot, title } = this.chart;
    const ground = container.getBoundingClientRect();
    const reduction = ground.width / container.offsetWidth || 1;
    const inWindow = (x: number, y: number) => [ground.left + x * reduction, ground.top + y * reduction] as const;
    const [left, top] = inWindow(plot.x + x, plot.y + y);
    box.style.setProperty('--scale', String(scale));
    const width = box.offsetWidth * scale;
    const height = box.offsetHeight * scale;
    const away = gap * scale;
    const rightmost = document.documentElement.clientWidth - EDGE - width;
    const above = top - away - height;
    let place = [left - width / 2, above >= EDGE ? above : top + away] as const;
    if (title) {
      const { box: name } = title;
      const [start, head] = inWindow(name.x, name.y);
      const [end, foot] = inWindow(name.x + name.width, name.y + name.height);
      const covers = place[0] < end && place[0] + width > start && place[1] < foot && place[1] + height > head;
      const beside = left + away > rightmost ? left - away - width : left + away;
      if (covers) place = [beside, Math.max(top - height / 2, foot)];
    }
    box.style.left = `${Math.max(Math.min(place[0], rightmost), EDGE)}px`;
    box.style.top = `${place[1]}px`;
  }
}
