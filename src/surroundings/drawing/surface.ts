/**
 * What charts are drawn with. A record describes a chart; it is drawn at once, can be read back, and what stands in it
 * can be moved. Lengths are in pixels, angles in degrees, clockwise.
 *
 * What others need to keep in these records rides along: they add their entries by merging into the interfaces, and
 * find them again in the `spec` of what was drawn.
 */
import type { Paint } from './paint';

export type { Gradient, GradientStop, Paint } from './paint';

export interface ChartSurface {
  readonly version: string;
  /**
   * Draws a chart into its element, in place of the one that was there. `created` runs before anything is painted, so
   * it may read the chart and change it at no cost. Update axes first: a new scale makes new texts.
   */
  draw(spec: ChartSpec, created?: (chart: DrawnChart) => void): DrawnChart;
  chartIn(elementId: string): DrawnChart | undefined;
}

/** The classes by which other pages and style sheets find the parts of a chart. */
export const chartClasses = {
  /** The first child of the chart's element: it holds the drawing and what is put over it. */
  container: 'chartDrawing',
  series: 'chartSeries',
  labels: 'chartLabels',
  totals: 'chartTotals',
  legend: 'chartSeriesLegend',
  tooltip: 'chartTooltip',
} as const;

/** How series are drawn: "column" has upright bars, "bar" lying ones; a donut is a "pie" with a hole. */
export type ChartKind =
  | 'area'
  | 'areaspline'
  | 'bar'
  | 'bubble'
  | 'column'
  | 'funnel'
  | 'gauge'
  | 'line'
  | 'pie'
  | 'pyramid'
  | 'scatter'
  | 'spline'
  | 'waterfall';

// What is to be drawn.

export interface ChartSpec {
  chart: ChartSettings;
  title?: TitleSpec;
  /** Along the plot. Those at its sides are turned to face it. */
  sideTitles?: Partial<Record<'left' | 'right' | 'bottom', SideTitle>>;
  /** What series have that don't say otherwise: those of a kind, and before that all of them. */
  plot?: { [Kind in ChartKind | 'all']?: SeriesSettings };
  /** Given to series, and to the points of pies, funnels and pyramids, that have no colour. */
  colors?: readonly Paint[];
  legend?: LegendSpec;
  xAxis?: AxisSpec;
  /** One or two. */
  yAxis?: readonly AxisSpec[];
  series?: readonly SeriesSpec[];
  tooltip?: TooltipSpec;
  on?: ChartEvents;
}

export interface ChartSettings {
  /** The id of the element that the chart fills. */
  renderTo: string;
  /** Said of the chart to those who don't see it, in place of its title. */
  description?: string;
  type?: ChartKind;
  /** The room around the plot: top, right, bottom, left. */
  margin?: Margin;
  /** The element's own size, unless given. */
  width?: number;
  height?: number;
  backgroundColor?: Paint;
  plotBackgroundColor?: Paint | null;
  /** Of the corners of chart and plot. */
  borderRadius?: number;
  /** Categories stand around a centre. */
  polar?: boolean;
  /** Of gauges: where their scale begins and ends, in degrees from the top. */
  dial?: Dial;
  /** The look of three dimensions: tilt and turn in degrees, and how deep bars and pies are. */
  view3D?: { alpha?: number; beta?: number; depth: number };
  /** What a rectangle that somebody drags over the plot zooms into: a part of the categories, or of both axes. */
  zoom?: 'x' | 'xy';
  /** With Shift, dragging moves what is shown. */
  panning?: boolean;
  /** A click anywhere counts for the nearest point, not only one close to it. */
  isWhollyClickable?: boolean;
  /** Shapes grow when the chart is drawn first: in the usual way, or as described. */
  animation?: boolean | ChartAnimation;
}
export interface Dial {
  startAngle: number;
  endAngle: number;
}
export interface ChartAnimation {
  /** In milliseconds. */
  duration?: number;
  easing?: string;
}
export type Margin = readonly [top: number, right: number, bottom: number, left: number];

export interface TextStyle {
  fontFamily?: string;
  /** In pixels, with "px". */
  fontSize?: string;
  fontWeight?: string;
  fontStyle?: string;
  textDecoration?: string;
  color?: Paint;
}

/** Texts break into lines at "<br>" and at line breaks. Everything else in them is shown as it stands, but in titles. */
export interface TitleSpec {
  /** Markup, as far as it says how the text looks. */
  text?: string;
  style?: TextStyle;
  verticalAlign?: string;
  /** From the middle of the chart, and from its upper or lower edge to the foot of the text. */
  x?: number;
  y?: number;
}

export interface SideTitle {
  /** Like that of the title. */
  text: string;
  style?: TextStyle;
  /** From the plot to the middle of the text. */
  distance: number;
}

export interface AxisSpec {
  /** Their names make it an axis of categories, which are counted from 0. */
  categories?: readonly string[];
  /** Without bounds and interval, the axis finds them. The interval of categories is that of their labels. */
  min?: number | null;
  max?: number | null;
  tickInterval?: number | null;
  /** An interval that the axis finds is no smaller. */
  finestInterval?: number;
  /** Ticks are counted from the lower bound, not from 0. */
  ticksFromMin?: boolean;
  /** Says how these data are to be covered. What it leaves open stays as it stands here. */
  scaleFor?(data: Range): AxisScale;
  /** Room above the greatest and below the smallest value, as a share of their distance. */
  maxPadding?: number;
  minPadding?: number;
  /** The axis is lengthened to the next tick: unless something else is said, where it has no bound. */
  startOnTick?: boolean;
  endOnTick?: boolean;
  /** The axis stands on the other side. */
  opposite?: boolean;
  visible?: boolean;
  lineColor?: Paint;
  lineWidth?: number;
  gridLineColor?: Paint;
  gridLineWidth?: number;
  gridLineDashStyle?: string;
  /** Of a dial. Smaller ticks stand between those with labels. */
  tickLength?: number;
  minorTickLength?: number;
  /** Follows the pointer from point to point. */
  crosshair?: { color: Paint; width: number };
  labels?: AxisLabels;
  plotBands?: readonly PlotBand[] | null;
  plotLines?: readonly PlotLine[] | null;
  /** Texts over stacked bars and areas. */
  totals?: TotalLabels;
}

export type AxisScale = Pick<AxisSpec, 'min' | 'max' | 'tickInterval' | 'finestInterval' | 'startOnTick' | 'endOnTick'>;

export interface PlotBand {
  id?: string;
  from: number | string;
  to: number | string;
  color: Paint;
}

export interface PlotLine {
  /** On the axis, or a share of what that shows ("50%"). A text that is neither has no line. */
  value: number | string;
  color: Paint;
  width: number | string;
  dashStyle?: string;
  /** Above 3 the line runs over the series. */
  zIndex?: number;
}

export interface AxisLabels {
  enabled?: boolean;
  style?: TextStyle;
  backgroundColor?: Paint;
  align?: 'left' | 'center' | 'right';
  /** Distance from the axis; from the line of a dial outwards, and inwards below 0. */
  x?: number;
  y?: number;
  rotation?: number;
  /** Every how many categories have a label; without it, as many as fit. */
  step?: number;
  /** What level texts do that are wider than their place: they break into lines, or end with the last word that fits. */
  whenTooWide?: 'break' | 'cut';
  text?(tick: TickInfo): string;
}
export interface TickInfo {
  /** The number, or the name of the category. */
  value: number | string;
  /** Where it stands on the axis: of a category its number, counted from 0. */
  at: number;
  isFirst: boolean;
  isLast: boolean;
  axis: DrawnAxis;
}

export interface TotalLabels {
  enabled?: boolean;
  style?: TextStyle;
  /** Where at the stack the text stands, and where in the text that place is. */
  verticalAlign?: 'top' | 'middle' | 'bottom';
  textAlign?: 'left' | 'center' | 'right';
  x?: number;
  y?: number;
  rotation?: number;
  /** All are turned when one is wider than its category. */
  mayTurn?: boolean;
  text?(total: StackTotal): string | StyledText;
}
export interface StackTotal {
  stack: string;
  /** Of the series in it. */
  kind: ChartKind;
  category: number;
  total: number;
}

/** What series can have themselves, share by kind, or all have. The chart's model fills these in as it stores them. */
export interface SeriesSettings {
  /** Bars and areas with the same `stack` lie on each other, the first series on top; "percent" fills up to 100. */
  stacking?: string | null;
  /** Bars of different series stand side by side; otherwise behind one another. */
  grouping?: boolean;
  /** Free share of a category on either side of its bars, and of a bar's place on either side of the bar. */
  groupPadding?: number;
  pointPadding?: number;
  borderColor?: Paint;
  borderWidth?: number;
  /** "Solid", "Dash", "Dot" or "DashDot". */
  dashStyle?: string;
  /** 0 hides the line. */
  lineWidth?: number;
  /** Of an area's line, when it has a colour of its own. */
  lineColor?: Paint;
  fillOpacity?: number;
  /** The line goes in steps. */
  step?: boolean;
  marker?: MarkerSettings;
  dataLabels?: DataLabelSettings;
  /** Points answer to the pointer. */
  enableMouseTracking?: boolean;
  cursor?: string;
  shadow?: boolean;
  showInLegend?: boolean | number;
  /** Of a pie: its hole as a share ("60%"), the angle of its first slice, and how far slices are pulled out. */
  innerSize?: string;
  startAngle?: number;
  slicedOffset?: number;
  /** Of a funnel, in shares of the plot. */
  width?: string;
  neckWidth?: string;
  neckHeight?: string;
  /** Of a gauge: needles at their foot, and what they turn around. */
  needleWidth?: number;
  pivot?: { radius?: number; color?: Paint; borderColor?: Paint };
  /** The smallest and the largest bubble. */
  minSize?: number;
  maxSize?: number;
}

export interface SeriesSpec extends SeriesSettings {
  name: string;
  /** None: the kind of the chart. */
  type?: ChartKind | null;
  data?: readonly PointData[] | number | null;
  color?: Paint;
  /** Of steps that rise. */
  upColor?: Paint;
  yAxis?: number;
  stack?: string;
  visible?: boolean;
  /** Its shapes grow again after an update with this. */
  animation?: boolean | ChartAnimation;
  /** Orders of drawing and stacking, in the legend, and above each other; by default as listed. */
  index?: number | null;
  legendIndex?: number;
  zIndex?: number | string;
}

/**
 * A value, a record, or a list: of bubbles place, value and size, of funnels name and value. What has no value is not
 * drawn.
 */
export type PointData = number | null | PointRecord | PointList;
export type PointList = readonly (number | string | null)[];

export interface PointRecord {
  name?: string;
  x?: number | null;
  y?: number | null;
  color?: Paint;
  marker?: MarkerSettings;
  dataLabels?: DataLabelSettings;
  enableMouseTracking?: boolean;
  /** The slice is pulled out. */
  sliced?: boolean;
  showInLegend?: boolean;
  /** The step shows the total so far. */
  isSum?: boolean;
}

export interface MarkerSettings {
  enabled?: boolean | number;
  /** "circle", "square", "diamond", "triangle", or a picture: "url(…)". */
  symbol?: string | null;
  radius?: number | false;
  fillColor?: Paint;
  /** Of a picture. */
  width?: number;
  height?: number;
}

export interface DataLabelSettings {
  enabled?: boolean | number;
  style?: TextStyle;
  rotation?: number | '';
  x?: number;
  /** From the point to the foot of the text; a third of a line above it, unless said. Texts inside bars move along. */
  y?: number;
  /** Where they would lie on texts of other series, they stand above these. */
  isAboveOthers?: boolean;
  /** All stand in one line, this share of the axis of values away from where it starts. */
  share?: number;
  /** In which part of the plot the texts of a funnel stand; beside it, unless said. */
  align?: 'left' | 'center';
  /** From a slice to its text, and the width of the line between them. */
  distance?: number;
  connectorWidth?: number;
  verticalAlign?: string;
  backgroundColor?: Paint;
  text?(point: DrawnPoint): string | StyledText | null | undefined;
}
export interface StyledText {
  text: string;
  style?: TextStyle;
  backgroundColor?: Paint;
  rotation?: number;
}

export interface LegendSpec {
  enabled?: boolean;
  layout?: 'horizontal' | 'vertical';
  align?: string;
  verticalAlign?: string;
  x?: number;
  y?: number;
  /** As wide as it may get. Beside the plot, that is half of the chart unless it is said. */
  width?: number;
  /** As high as it may get, up to half of the chart. Where not all items have room, it ends in how many more there are. */
  height?: number;
  itemWidth?: number;
  itemStyle?: TextStyle | null;
  backgroundColor?: Paint | null;
  borderColor?: Paint;
  borderWidth?: number;
  borderRadius?: number;
  symbolRadius?: number;
  symbolWidth?: number;
}

export interface TooltipSpec {
  /** Finished markup; none shows no tooltip. */
  text?(point: DrawnPoint): string | null | undefined;
  /** How many times larger than the page it is: on a phone, pages may be shown reduced. */
  scale?(): number;
  /** It stands at the pointer, not at the point. */
  followPointer?: boolean;
}

export interface ChartEvents {
  pointClick?(point: DrawnPoint, event: MouseEvent): void;
  leaveSeries?(series: DrawnSeries): void;
  /** Somebody is dragging over these categories. */
  selecting?(x: Range): void;
  /** Somebody has dragged over this part of the plot. After false, the chart doesn't zoom. */
  select?(part: ChartPart, chart: DrawnChart): boolean | undefined;
}
/** Categories count from 0, so that those between the bounds were selected. */
export interface ChartPart {
  x: Range;
  y: Range;
  /** What was drawn there. */
  points: readonly DrawnPoint[];
}
export interface Range {
  min: number;
  max: number;
}

// What was drawn.

export interface DrawnChart {
  /** Counts the charts of the page. */
  readonly number: number;
  readonly spec: ChartSpec;
  /** The element that the chart fills, and its first child, which holds what was drawn. */
  readonly element: HTMLElement;
  readonly container: HTMLElement;
  readonly width: number;
  readonly height: number;
  readonly plot: Box;
  readonly xAxis: DrawnAxis;
  readonly yAxis: readonly DrawnAxis[];
  readonly series: readonly DrawnSeries[];
  readonly title: DrawnText | undefined;
  readonly legend: DrawnLegend | undefined;
  readonly totals: readonly DrawnTotal[];
  /** Adds a shape above what lies on this level: 1 the grid, 3 the series, 6 their labels, 7 other texts. */
  shape(
    name: 'rect' | 'path' | 'text' | 'image',
    attributes: Readonly<Record<string, string | number>>,
    level?: number,
  ): SVGElement;
  update(change: Partial<ChartSettings>): void;
  /** Fits the chart to its element, or to this size. */
  resize(width?: number, height?: number): void;
  /** After so many milliseconds, unless somebody looks at a point again. */
  hideTooltip(after?: number): void;
  destroy(): void;
}

export interface Box {
  readonly x: number;
  readonly y: number;
  readonly width: number;
  readonly height: number;
}

export interface DrawnAxis {
  readonly spec: AxisSpec;
  /** Of an axis of categories the first and last one shown. */
  readonly min: number;
  readonly max: number;
  /** Of all that was drawn on it, stacks included. */
  readonly dataMin: number | null;
  readonly dataMax: number | null;
  readonly tickInterval: number;
  readonly minorTickInterval: number;
  readonly ticks: readonly DrawnText[];
  /** Counted from where the axis starts, as are the pixels that become a value. */
  toPixels(value: number): number;
  toValue(pixels: number): number;
  update(change: Partial<AxisSpec>): void;
}

export interface DrawnSeries {
  /** Its place among the chart's series. */
  readonly index: number;
  readonly spec: SeriesSpec;
  readonly kind: ChartKind;
  readonly chart: DrawnChart;
  readonly yAxis: DrawnAxis;
  readonly points: readonly DrawnPoint[];
  /** The diameters of a pie. */
  readonly ring: { readonly outer: number; readonly inner: number } | undefined;
  update(change: Partial<SeriesSpec>): void;
  remove(): void;
}

export interface DrawnPoint {
  readonly index: number;
  readonly series: DrawnSeries;
  readonly data: PointData;
  /** Its category's number, or its place on an axis of values. */
  readonly x: number;
  readonly y: number | null;
  /** Of a bubble. */
  readonly size: number | null;
  readonly name: string;
  /** Of its pie, funnel or stack. */
  readonly percentage: number;
  readonly label: DrawnText | undefined;
  /** Its tip, from the plot's corner; none when it isn't drawn. */
  readonly place: { readonly x: number; readonly y: number } | undefined;
  /** Selected points are marked. */
  selected: boolean;
}

/** A text stands with its foot at a place, which for labels and totals of points counts from the plot's corner. */
export interface DrawnText extends TextPlace {
  /** Of the text itself, without its turn. */
  readonly width: number;
  /** Around the text as it was turned. */
  readonly box: Box;
  /** Around what is seen of it: lines are higher than their letters. */
  readonly letters: Box;
  change(to: Partial<TextPlace>): void;
}
export interface TextPlace {
  readonly text: string;
  readonly x: number;
  readonly y: number;
  /** Clockwise, around that place. */
  readonly rotation: number;
}
export interface DrawnTotal extends DrawnText, StackTotal {}

export interface DrawnLegend {
  readonly x: number;
  readonly y: number;
  readonly width: number;
  readonly height: number;
  readonly widestItem: number;
  change(to: { x?: number; y?: number; width?: number }): void;
}
