import type { Axis } from './axis';
import type { Chart } from './chart';
import type { Spot } from './frame';
import type { Kind } from './kinds/kind';
import { kinds } from './kinds/kinds';
import type { Paint } from './paint';
import type { Ring } from './painting/outlines';
import type {
  ChartAnimation,
  ChartKind,
  DrawnPoint,
  DrawnSeries,
  PointData,
  PointRecord,
  SeriesSettings,
  SeriesSpec,
} from './surface';
import type { ChartText } from './texts/text';

/** One series with its points. Whoever reads what was drawn of it gets it arranged after the latest changes. */
export class Series implements DrawnSeries {
  readonly spec: SeriesSpec;
  /** Its own before those that all series have, and these before those of its kind. */
  settings: SeriesSettings = {};
  kind: ChartKind = 'line';
  /** Of its bars in every category: from its middle, in pixels. */
  slot = { start: 0, width: 0 };
  /** Of a pie: its centre and its radii. */
  pie: Ring | undefined;
  texts: ChartText[] = [];
  /** How it moves to its place when it is painted next. */
  growth: boolean | ChartAnimation | undefined;
  /** Its points say where along the axis they stand. */
  isScattered = false;
  #points: Point[] = [];

  constructor(
    readonly chart: Chart,
    readonly index: number,
    spec: SeriesSpec,
  ) {
    this.spec = { ...spec };
    this.growth = chart.spec.chart.animation;
    this.#read();
  }

  get points(): readonly Point[] {
    this.chart.arrange();
    return this.#points;
  }

  get ring(): { outer: number; inner: number } | undefined {
    this.chart.arrange();
    return this.pie && { outer: this.pie.outer * 2, inner: this.pie.inner * 2 };
  }

  get yAxis(): Axis {
    return this.chart.yAxis[this.spec.yAxis ?? 0] ?? this.chart.yAxis[0];
  }

  /** The first or the second. */
  get axisIndex(): number {
    return this.chart.yAxis.indexOf(this.yAxis);
  }

  get isVisible(): boolean {
    return this.spec.visible !== false;
  }

  get color(): Paint {
    return this.spec.color ?? this.chart.colorAt(this.index);
  }

  /** How series of its kind are drawn. */
  get style(): Kind {
    return kinds[this.kind];
  }

  update(change: Partial<SeriesSpec>): void {
    Object.assign(this.spec, change);
    this.growth = change.animation;
    this.#read();
    this.chart.changed();
  }

  remove(): void {
    this.chart.remove(this);
  }

  #read(): void {
    const { plot, chart } = this.chart.spec;
    this.kind = this.spec.type ?? chart.type ?? 'line';
    this.settings = layered(plot?.[this.kind], plot?.all, this.spec);
    const { data } = this.spec;
    this.#points = Array.isArray(data) ? data.map((entry: PointData, index) => new Point(this, index, entry)) : [];
    this.isScattered = this.style.family === 'dots' || this.#points.some(({ x, index }) => x !== index);
  }
}

export class Point implements DrawnPoint {
  readonly x: number;
  readonly y: number | null;
  readonly size: number | null = null;
  /** What the data say of this point alone. */
  readonly record: PointRecord = NOTHING;
  percentage = 0;
  /** On its axis, where it may stand on others. */
  from = 0;
  to = 0;
  /** In the plot: where the tooltip points. None: the point isn't drawn. */
  spot: Spot | undefined;
  /** It lies beyond the part that is shown. */
  isOutside = false;
  /** Of its shape, where it has one. */
  outline = '';
  text: ChartText | undefined;
  /** Of a bubble. */
  radius: number | undefined;
  #isSelected = false;

  constructor(
    readonly series: Series,
    readonly index: number,
    readonly data: PointData,
  ) {
    this.x = index;
    if (data === null || typeof data === 'number') this.y = data;
    else if ('length' in data) {
      const [first = null, value = null, size = null] = data;
      if (typeof first === 'string') this.record = { name: first };
      else {
        this.x = first ?? index;
        this.size = numberIn(size);
      }
      this.y = numberIn(value);
    } else {
      this.record = data;
      this.x = data.x ?? index;
      this.y = data.y ?? null;
    }
  }

  get name(): string {
    return this.record.name ?? String(this.series.chart.xAxis.nameAt(this.x));
  }

  get place(): Spot | undefined {
    this.series.chart.arrange();
    return this.spot;
  }

  get label(): ChartText | undefined {
    this.series.chart.arrange();
    return this.text;
  }

  get selected(): boolean {
    return this.#isSelected;
  }
  set selected(isSelected: boolean) {
    if (isSelected === this.#isSelected) return;
    this.#isSelected = isSelected;
    this.series.chart.repaint('marks');
  }

  get color(): Paint {
    return this.record.color ?? this.series.style.colorOf?.(this) ?? this.series.color;
  }
}

const NOTHING: PointRecord = {};

function numberIn(value: string | number | null): number | null {
  return typeof value === 'number' ? value : null;
}

/** Later settings win where they say anything. Markers and labels are put together entry by entry. */
function layered<Settings extends object>(...layers: readonly (Settings | undefined)[]): Settings {
  const settings: Record<string, unknown> = {};
  for (const layer of layers)
    for (const [name, value] of Object.entries(layer ?? {})) {
      if (value === undefined) continue;
      const known = settings[name];
      settings[name] =
        known && (name === 'marker' || name === 'dataLabels') ? layered<object>(known, value ?? {}) : value;
    }
  return settings as Settings;
}
