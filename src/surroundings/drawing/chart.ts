import { type Arrangement, arrange, measure, type Room } from './arranging';
import { Axis } from './axis';
import type { Frame } from './frame';
import { Dragging } from './interaction/dragging';
import { Pointer } from './interaction/pointer';
import type { Paint } from './paint';
import { growSeries } from './painting/animation';
import { paintChart, paintLayer } from './painting/layers';
import { type Layer, Scene } from './painting/scene';
import { Series } from './series';
import type { Box, ChartSettings, ChartSpec, DrawnChart, TextPlace } from './surface';
import type { Legend } from './texts/legend';
import type { Title } from './texts/title';
import type { TotalText } from './texts/totals';

const COLOURS = ['#2563eb', '#0d9488', '#f59e0b', '#7c3aed', '#e11d48', '#0ea5e9', '#84cc16', '#ea580c', '#64748b'];

let charts = 0;

/** A chart. It is arranged when somebody reads it, and painted when everybody is done with their changes. */
export class Chart implements DrawnChart {
  readonly number = ++charts;
  readonly spec: ChartSpec;
  readonly scene: Scene;
  readonly xAxis: Axis;
  readonly yAxis: readonly [Axis, ...Axis[]];
  readonly dragging: Dragging | undefined;
  readonly pointer: Pointer;
  series: readonly Series[];
  /** What others made of title and legend. */
  kept: { title: Partial<TextPlace>; legend: object } = { title: {}, legend: {} };
  /** For a legend above or below the plot, once the chart has another size: the room around the plot stays as it was. */
  roomOfLegend: number | undefined;
  #room!: Room;
  #arranged!: Arrangement;
  #isStale = true;
  #isShown = false;
  readonly #unpainted = new Set<Layer | 'all'>(['all']);

  constructor(
    spec: ChartSpec,
    readonly element: HTMLElement,
  ) {
    this.spec = { ...spec, chart: { ...spec.chart } };
    this.scene = new Scene(element);
    const [first = {}, ...others] = spec.yAxis ?? [];
    this.xAxis = new Axis(this, spec.xAxis ?? {}, 'categories');
    this.yAxis = [new Axis(this, first, 'values'), ...others.map((axis) => new Axis(this, axis, 'values'))];
    this.dragging = spec.chart.zoom && new Dragging(this);
    this.pointer = new Pointer(this);
    this.series = (spec.series ?? []).map((one, index) => new Series(this, index, one));
  }

  get container(): HTMLElement {
    return this.scene.container;
  }
  /** Those that are drawn: pies and funnels have none, nor has an empty chart. */
  get axes(): readonly Axis[] {
    if (this.frame.kind === 'dial') return [this.yAxis[0]];
    const hasAxes = this.series.length > 0 && !this.series.some(({ style }) => style.hasNamedPoints);
    return hasAxes ? [this.xAxis, ...this.yAxis] : [];
  }
  get width(): number {
    return this.arrange().#room.width;
  }
  get height(): number {
    return this.arrange().#room.height;
  }
  get plot(): Box {
    return this.arrange().#room.plot;
  }
  get frame(): Frame {
    return this.arrange().#room.frame;
  }
  get legend(): Legend | undefined {
    return this.arrange().#arranged.legend;
  }
  get title(): Title | undefined {
    return this.arrange().#arranged.title;
  }
  get totals(): readonly TotalText[] {
    return this.arrange().#arranged.totals;
  }

  /** Places everything, if something has changed since. While it does, its parts may already be read. */
  arrange(): this {
    if (this.#isStale) {
      this.#isStale = false;
      this.#room = measure(this);
      this.#arranged = arrange(this);
    }
    return this;
  }

  colorAt(index: number): Paint {
    const colours = this.spec.colors?.length ? this.spec.colors : COLOURS;
    return colours[index % colours.length] ?? '';
  }

  update(change: Partial<ChartSettings>): void {
    Object.assign(this.spec.chart, change);
    this.changed();
  }

  resize(width?: number, height?: number): void {
    const { text } = this.kept.title;
    this.kept = { title: text === undefined ? {} : { text }, legend: {} }; // places were found for the former size
    if (this.legend && this.spec.legend?.layout !== 'vertical') this.roomOfLegend ??= Math.ceil(this.legend.height);
    this.update({ width, height });
  }

  remove(series: Series): void {
    this.series = this.series.filter((one) => one !== series);
    this.changed();
  }

  changed(): void {
    this.#isStale = true;
    this.pointer.leave();
    this.#paintSoon('all');
  }

  repaint(layer: Layer): void {
    this.#paintSoon(layer);
  }

  /** Paints the chart for the first time. From then on changes are painted when the running script ends. */
  show(): void {
    this.#isShown = true;
    this.#paint();
  }

  #paintSoon(what: Layer | 'all'): void {
    if (this.#isShown && this.#unpainted.size === 0) queueMicrotask(() => this.#paint());
    this.#unpainted.add(what);
  }

  #paint(): void {
    if (this.#unpainted.has('all')) {
      this.scene.show(paintChart(this));
      growSeries(this);
    } else for (const layer of this.#unpainted) this.scene.showLayer(layer as Layer, paintLayer(this, layer as Layer));
    this.#unpainted.clear();
    this.dragging?.showWayBack();
  }

  shape(name: string, attributes: Readonly<Record<string, string | number>>, level = 9): SVGElement {
    return this.scene.add(name, attributes, level);
  }

  hideTooltip(after = 0): void {
    if (after > 0) this.pointer.leaveSoon(after);
    else this.pointer.leave();
  }

  destroy(): void {
    this.pointer.leave();
    this.element.replaceChildren();
  }
}
