import type { Chart } from './chart';
import type { Spot } from './frame';
import { MINOR_TICKS } from './painting/dial';
import { fitScale, fittedTo, PADDING, type Scale } from './scale';
import type { AxisSpec, DrawnAxis, Range } from './surface';
import type { ChartText } from './texts/text';

/** One tick for so many pixels. */
const ROOM_FOR_TICK = { upright: 56, lying: 90, round: 40, dial: 30 };

const LEFT_TO_ITSELF = { tickInterval: undefined, finestInterval: undefined, startOnTick: false, endOnTick: false };

/** An axis and what it covers. Whoever reads it from outside gets it fitted to what changed before. */
export class Axis implements DrawnAxis {
  spec: AxisSpec;
  #scale: Scale = { min: 0, max: 1, interval: 1, ticks: [] };
  #data: Range | undefined;
  #zoomed: Range | undefined;
  #whole: Range | undefined;
  texts: ChartText[] = [];
  /** Of the axis in the drawing; of a round one in degrees. */
  length = 0;

  constructor(
    readonly chart: Chart,
    spec: AxisSpec,
    readonly role: 'categories' | 'values',
  ) {
    this.spec = { ...spec };
  }

  get min(): number {
    return this.fitted.min;
  }
  get max(): number {
    return this.fitted.max;
  }
  get tickInterval(): number {
    return this.fitted.interval;
  }
  get minorTickInterval(): number {
    return this.fitted.interval / MINOR_TICKS;
  }
  get dataMin(): number | null {
    return this.fitted && (this.#data?.min ?? null);
  }
  get dataMax(): number | null {
    return this.fitted && (this.#data?.max ?? null);
  }
  get ticks(): readonly ChartText[] {
    return this.fitted && this.texts;
  }
  /** Its scale after the latest changes. */
  get fitted(): Scale {
    this.chart.arrange();
    return this.#scale;
  }

  toPixels(value: number): number {
    const [start, count] = this.#room();
    return ((value - this.min + start) / count) * this.length;
  }

  /** Like `toPixels`, but what lies beyond what is shown is at the end there. */
  toShownPixels(value: number): number {
    return Math.min(Math.max(this.toPixels(value), 0), this.length);
  }

  toValue(pixels: number): number {
    const [start, count] = this.#room();
    return (pixels / this.length) * count + this.min - start;
  }

  update(change: Partial<AxisSpec>): void {
    Object.assign(this.spec, change);
    this.chart.changed();
  }

  /** The axis has categories, also when nobody names them, unless points stand at values of their own. */
  get isNamed(): boolean {
    if (this.role === 'values') return false;
    return this.spec.categories !== undefined || !this.chart.series.some(({ isScattered }) => isScattered);
  }

  /** What stands at a tick: the number, or the name of the category. */
  nameAt(value: number): string | number {
    if (!this.isNamed) return value;
    return this.spec.categories?.[value] ?? this.chart.series[0]?.points[value]?.record.name ?? '';
  }

  /** Fits the axis to what is drawn on it, points of this radius, or to the part that somebody has zoomed into. */
  fit(data: Range | undefined, length: number, radius = 0): void {
    this.#data = data;
    this.length = length;
    const spec = fittedTo(data, this.spec, Math.max(radius / length, PADDING));
    if (this.#zoomed) Object.assign(spec, this.#zoomed, LEFT_TO_ITSELF);
    const scale = this.isNamed ? this.#fitCategories(spec, data) : fitScale(spec, data, this.#wantedTicks());
    const isIdle = !data && !this.isNamed && spec.max == null; // there is nothing to be measured
    this.#scale = isIdle ? { ...scale, ticks: [] } : scale;
  }

  get isZoomed(): boolean {
    return this.#zoomed !== undefined;
  }

  /** Shows only a part. `shown`: what the axis showed before others were zoomed, too, as it fits what they leave. */
  zoom(range: Range, shown: Range): void {
    this.#whole ??= shown;
    this.#zoomed = partOf(this.#whole, range);
    this.chart.changed();
  }

  showWhole(): void {
    this.#whole = undefined;
    this.#zoomed = undefined;
    this.chart.changed();
  }

  /** What lies at its two ends; half a category beyond the first and the last. */
  get ends(): Range {
    return { min: this.toValue(0), max: this.toValue(this.length) };
  }

  /** From where it starts to a place in the plot. */
  distanceTo({ x, y }: Spot): number {
    const isLevel = (this.role === 'values') === (this.chart.frame.kind === 'lying');
    if (isLevel) return x;
    return this.role === 'values' ? this.length - y : y;
  }

  /** The room of one category. */
  get band(): number {
    return this.length / this.#room()[1];
  }

  /** Room before the first category, and in all. Names stand in the middle of theirs, but around a centre on it. */
  #room(): [start: number, count: number] {
    const { min, max } = this.fitted;
    if (!this.isNamed) return [0, max - min];
    return [this.chart.frame.kind === 'round' ? 0 : 0.5, max - min + 1];
  }

  #fitCategories(spec: AxisSpec, data: Range | undefined): Scale {
    const last = Math.max((this.spec.categories?.length ?? 0) - 1, Math.round(data?.max ?? 0));
    const min = Math.min(Math.max(Math.ceil(spec.min ?? 0), 0), last);
    const max = Math.max(Math.min(Math.floor(spec.max ?? last), last), min);
    return { min, max, interval: 1, ticks: Array.from({ length: max - min + 1 }, (_, at) => min + at) };
  }

  #wantedTicks(): number {
    const { kind } = this.chart.frame;
    const isLevel = (kind === 'lying') === (this.role === 'values');
    const room = kind === 'round' || kind === 'dial' ? kind : isLevel ? 'lying' : 'upright';
    return Math.max(this.length / ROOM_FOR_TICK[room], 2);
  }
}

/** Moves a range that reaches beyond the whole; one as large as the whole is none. */
function partOf(whole: Range, { min, max }: Range): Range | undefined {
  const length = max - min;
  const start = Math.min(Math.max(min, whole.min), whole.max - length);
  return length < whole.max - whole.min ? { min: start, max: start + length } : undefined;
}
