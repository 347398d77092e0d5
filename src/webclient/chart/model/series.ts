import type { ChartKind } from '../../../surroundings/drawing/surface';
import type { Paint } from '../colours/paint';
import type { FontStyle } from './textLook';

export type { ChartKind };

/** All series of a chart. */
export class oSeries {
  oData: SeriesEntry[] = [];
  /** Of a pie: its kind, and whether the slices stand in the legend themselves. */
  type?: 'pie';
  showInLegend?: boolean;
  /** Of steps between two series: colours of falls and rises, and the indicator. */
  color?: Paint;
  upColor?: Paint;
  name?: string;
  borderWidth?: number;
}

/**
 * One series; of a pie one slice, of a cloud of bubbles or dots one point. It is put together step by step, so all but
 * its name may be missing for a while.
 */
export interface SeriesEntry {
  name: string;
  nameLng?: string; // the whole name of a slice or step
  type?: ChartKind | null; // none: the chart's kind
  data?: SeriesData;
  y?: number | null; // the value of a slice or step
  dataF?: string | string[]; // the values as they are shown
  dataFmt?: string | string[]; // the display mask of each value
  dataRC?: string[]; // row and column of each value's table cell, joined by ","
  color?: Paint;
  colorBak?: Paint; // the colour without its effect
  colorBack?: Paint; // the same of a slice
  colorHTML?: string; // the colour as it is stored, with its commas
  eas?: string | string[]; // what a click on each point does
  yAxis?: 0 | 1; // first or second axis of values
  index?: number | null; // orders of drawing, in the legend, and above each other
  legendIndex?: number;
  zIndex?: number | string;
  tooltipInf?: string; // columns whose cells the tooltip shows too, joined by ";"
  stacking?: null; // lines between stacked bars stand for themselves
  stack?: string; // series with the same stack lie on each other
  step?: boolean; // the line goes in steps
  dataLabels?: DataLabels;
  marker?: Marker;
  borderColor?: Paint;
  borderWidth?: number;
  dashStyle?: string;
  lineWidth?: number; // 0 hides the line
  lineColor?: Paint; // outline of an area
  pointPlacement?: 'on' | null;
  visible?: boolean;
  pointPadding?: number;
  iSerDesplazaLabel?: number; // which series of the definition it is, or belongs to
  showInLegend?: boolean;
  enableMouseTracking?: boolean;
  shadow?: boolean;
  /** What the definition says, for pages that read the models of charts. */
  bShowPointLabels?: boolean;
  desplazaLabel?: number | string; // "0" for none
  seriesMark?: string;
  border?: Paint;
  borderStyle?: string;
  volumen?: number;
  stackGpo?: string;
  tooltip?: string; // ready to show
  id?: string; // of a slice: "id" and its number
  sliced?: boolean; // the slice is pulled out
  selected?: boolean;
  /** Of a step between two series, as of a point. */
  yFmt?: string;
  yFormated?: string;
  From?: string;
  To?: string;
  Increase?: string;
  isSum?: boolean;
}

/** The values of a series, or of a step its only one. */
export type SeriesData = PointData[] | number | null;

/** A value; a point with more to tell; of bubbles, funnels and pyramids a list. None is not drawn. */
export type PointData = number | null | ChartPoint | BubblePoint | FunnelPoint;
export type BubblePoint = [x: number | null, y: number | null, size: number | null];
export type FunnelPoint = [name: string, value: number | null, shown: string, click: string, wholeName: string];

export interface ChartPoint {
  y: number | null;
  x?: number | null;
  color?: Paint;
  fillColor?: Paint;
  colorBak?: Paint;
  colorHTML?: string;
  imgAlarm?: { symbol: string; width: number; height: number };
  change?: number; // of a bar that shows a step, or a whole level
  yFmt?: string; // the same as it is shown
  yFormated?: string; // markup of a total
  From?: string; // markup of the tooltip's lines
  To?: string;
  Increase?: string;
  tooltip?: string;
  dataF?: string[];
  dataFmt?: string[];
  eas?: string;
  marker?: Marker;
  dataLabels?: DataLabels;
}

export interface DataLabels {
  enabled?: boolean;
  style?: FontStyle;
  rotation?: number | ''; // in degrees; none: as they fit
  autoRotation?: 0 | 90; // 90: they may be turned to fit
  backgroundColor?: Paint;
  padding?: number;
  y?: number;
  lblSerieMaxPixel?: number; // width of the widest
  desplazaLabel?: number | string; // how far they are shifted: in pixels, or to a share of the axis ("50%")
}

export interface Marker {
  enabled?: boolean;
  radius?: number | false;
  lineWidth?: number;
  fillColor?: Paint;
  symbol?: string | null;
}

/** The gap after each slice of a slim donut. */
export function hiddenSlice(value: number): SeriesEntry {
  const shows = { color: 'none', sliced: false, enableMouseTracking: false, dataLabels: { enabled: false } };
  return { name: '__hidden', y: value, eas: '', dataF: '', dataFmt: '', ...shows };
}

/** What is plotted of a point, if anything: of those that are lists the second item. */
export function plottedValue(point: PointData | undefined): number | null {
  if (Array.isArray(point)) return point[1];
  return typeof point === 'object' ? (point?.y ?? null) : (point ?? null);
}
