/** The element that a chart is painted into: one drawing in layers, which can be painted again one by one. */

import { type Box, chartClasses } from '../surface';
import { element } from './markup';

/** From the ground up. A shape that others add lies over the layers of its level. */
const LAYERS = [
  { name: 'ground', level: 0 },
  { name: 'grid', level: 1, isInPlot: true },
  { name: 'series', level: 3, isInPlot: true },
  { name: 'lines', level: 4, isInPlot: true },
  { name: 'labels', level: 6, isInPlot: true, class: chartClasses.labels },
  { name: 'totals', level: 6, isInPlot: true, class: chartClasses.totals },
  { name: 'axes', level: 7 },
  { name: 'title', level: 7 },
  { name: 'legend', level: 7, class: chartClasses.legend },
  { name: 'marks', level: 8, isInPlot: true },
] as const satisfies readonly { name: string; level: number; isInPlot?: true; class?: string }[];

export type Layer = (typeof LAYERS)[number]['name'];

export interface Picture {
  readonly width: number;
  readonly height: number;
  readonly plot: Box;
  /** What is said of it to those who don't see it. */
  readonly label: string;
  /** What the layers refer to. */
  readonly definitions: string;
  readonly layers: Readonly<Record<Layer, string>>;
}

/**
 * Holds one svg at a time and gives its layers by name. Shapes that were added from outside are
 * remembered here, since each full painting replaces the elements they stood among.
 */
export class Scene {
  readonly container = document.createElement('div');
  readonly #shapes: { shape: SVGElement; level: number }[] = [];
  /**
   * In the order of LAYERS, so that an index there finds the group here. Empty until the first
   * show.
   */
  #groups: Element[] = [];

  constructor(home: HTMLElement) {
    this.container.className = chartClasses.container;
    home.replaceChildren(this.container);
  }

  show({ width, height, plot, label, definitions, layers }: Picture): void {
    const groups = LAYERS.map((layer) => {
      // Markup of these layers counts from the plot's corner, that of the others from the chart's.
      const transform = 'isInPlot' in layer ? `translate(${plot.x} ${plot.y})` : undefined;
      const passed = layer.name === 'marks' ? 'none' : undefined; // clicks are meant for what is below
      const attributes = { class: 'class' in layer ? layer.class : undefined, transform, 'pointer-events': passed };
      return element('g', attributes, layers[layer.name]);
    });
    const markup = element(
      'svg',
      { width, height, viewBox: `0 0 ${width} ${height}`, role: 'img', 'aria-label': label },
      element('defs', {}, definitions) + groups.join(''),
    );
    // Only the drawing itself is exchanged; whatever else stands in the container stays, and lies
    // over the new drawing because that goes in first.
    this.container.querySelector(':scope > svg')?.remove();
    this.container.insertAdjacentHTML('afterbegin', markup);
    // The first child is defs. Without leaving it out, every layer would be found one place off.
    this.#groups = [...(this.container.firstElementChild?.children ?? [])].slice(1);
    for (const { shape, level } of this.#shapes) this.#put(shape, level);
  }

  showLayer(name: Layer, markup: string): void {
    const group = this.group(name);
    if (group) group.innerHTML = markup;
  }

  group(name: Layer): Element | undefined {
    return this.#groups[LAYERS.findIndex((layer) => layer.name === name)];
  }

  /**
   * Before the first show there is no group to stand at, so the shape just waits in the list until
   * show puts it in.
   */
  add(name: string, attributes: Readonly<Record<string, string | number>>, level: number): SVGElement {
    const shape = document.createElementNS('http://www.w3.org/2000/svg', name) as SVGElement;
    for (const [attribute, value] of Object.entries(attributes)) shape.setAttribute(attribute, String(value));
    this.#shapes.push({ shape, level });
    this.#put(shape, level);
    return shape;
  }

  /**
   * Relies on LAYERS being sorted by level. Level 3 goes before "lines", and so over the series;
   * level 8 or more finds nothing higher and goes before "marks", which thus stay on top. Shapes
   * of one level keep the order in which they were added.
   */
  #put(shape: SVGElement, level: number): void {
    const above = LAYERS.findIndex((layer) => layer.level > level);
    this.#groups[above < 0 ? LAYERS.length - 1 : above]?.before(shape);
  }
}
