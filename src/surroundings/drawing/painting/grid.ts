/** What lies behind and across the series: bands, grid, lines at values, and the axes themselves. */
import type { Axis } from '../axis';
import type { Chart } from '../chart';
import type { Spot } from '../frame';
import { paintDial } from './dial';
import { element } from './markup';
import { corner } from './outlines';
import type { Paints } from './paints';
import { dashes } from './strokes';

const GRID_COLOUR = '#e4e9f0';
const AXIS_COLOUR = '#b6c2d2';
/** Lines between categories leave as much room between them, however many categories there are. */
const BETWEEN_LINES = 12;
/** Lines from this level on run over the series. */
const ABOVE_SERIES = 4;

/**
 * A dial is drawn wholly by `paintDial`, so plot lines and the usual grid are left out there.
 * Elsewhere the order counts: bands come first so that grid and plot lines stay visible on them.
 */
export function paintGrid(chart: Chart, paints: Paints): string {
  if (chart.frame.kind === 'dial') return paintDial(chart.yAxis[0], paints);
  const bands = chart.axes.map((axis) => paintBands(axis, paints)).join('');
  const grid = chart.axes.map((axis) => paintGridLines(axis, paints)).join('');
  return bands + grid + paintPlotLines(chart, paints, 'below');
}

/**
 * Empty for a dial, whose line `paintDial` has already drawn in the grid layer.
 */
export function paintAxisLines(chart: Chart, paints: Paints): string {
  if (chart.frame.kind === 'dial') return '';
  return chart.axes.map((axis) => paintAxisLine(axis, paints)).join('') + paintPlotLines(chart, paints, 'above');
}

function paintBands(axis: Axis, paints: Paints): string {
  const { frame } = axis.chart;
  const { min, max } = axis.ends;
  return (axis.spec.plotBands ?? [])
    .map(({ from, to, color }) => {
      // Ends beyond the axis, infinite ones included, are cut to its range. Low and high are
      // sorted only after the conversion to pixels, so `from` and `to` may come in either order.
      const ends = [from, to].map((end) => axis.toPixels(Math.min(Math.max(Number(end), min), max)));
      const low = Math.min(...ends);
      const high = Math.max(...ends);
      // Written as a negation so that NaN from an unreadable end is dropped too, along with bands
      // of no width.
      if (!(high > low)) return '';
      const isLevel = axis.role === 'values';
      const d = isLevel ? frame.block(0, frame.length, low, high) : frame.block(low, high, 0, frame.height);
      return element('path', { d, fill: paints.fill(color) });
    })
    .join('');
}

function paintGridLines(axis: Axis, paints: Paints): string {
  const { frame, yAxis } = axis.chart;
  // Unless a width is given, only the first value axis has grid lines, or every axis where the
  // frame is round.
  const width = axis.spec.gridLineWidth ?? (axis === yAxis[0] || frame.kind === 'round' ? 1 : 0);
  if (width <= 0 || axis.spec.visible === false) return '';
  const areBetween = axis.isNamed && frame.kind !== 'round'; // categories are told apart, not struck through
  const shift = areBetween ? axis.band / 2 : 0;
  // Bands 5 pixels wide give ceil(12 / 5) = 3, so each third line is drawn; from 12 pixels on, all
  // are.
  const every = areBetween ? Math.ceil(BETWEEN_LINES / axis.band) : 1;
  const ticks = axis.fitted.ticks.filter((_, at) => at % every === 0);
  const d = ticks.map((tick) => across(axis, axis.toPixels(tick) - shift)).join('');
  return stroke(d, paints.fill(axis.spec.gridLineColor ?? GRID_COLOUR), width, axis.spec.gridLineDashStyle);
}

/** The axis of categories runs where bars stand, also when that is not the edge of the plot. */
function paintAxisLine(axis: Axis, paints: Paints): string {
  const { frame, xAxis, yAxis } = axis.chart;
  const { lineWidth = axis === xAxis ? 1 : 0, lineColor = AXIS_COLOUR, visible, opposite } = axis.spec;
  if (lineWidth <= 0 || visible === false || frame.kind === 'round') return '';
  // The foot is where the first value axis has 0, held within the frame, so the line stays at an
  // edge when 0 is out of range.
  const foot = axis.isNamed ? Math.min(Math.max(yAxis[0].toPixels(0), 0), frame.height) : 0;
  // An axis line is a line across the other axis: that of `xAxis` lies at a place on the value
  // axis, and that of a value axis at the start or end of `xAxis`.
  const d = axis === xAxis ? across(yAxis[0], foot) : across(xAxis, opposite ? frame.length : 0);
  return stroke(d, paints.fill(lineColor), lineWidth);
}

function paintPlotLines(chart: Chart, paints: Paints, level: 'below' | 'above'): string {
  let markup = '';
  for (const axis of chart.axes)
    for (const { value, color, width, dashStyle, zIndex = 0 } of axis.spec.plotLines ?? []) {
      const place = valueOn(axis, value);
      const isInside = place >= axis.fitted.min && place <= axis.fitted.max;
      // The comparison with `ABOVE_SERIES` is worked out before `!==`. A `zIndex` of 4 is drawn in
      // the 'above' call and one of 3 in the 'below' call, so a line inside the range appears in
      // just one of the two layers.
      if (!isInside || zIndex >= ABOVE_SERIES !== (level === 'above')) continue;
      markup += stroke(across(axis, axis.toPixels(place)), paints.fill(color), Number(width) || 1, dashStyle);
    }
  return markup;
}

/**
 * A percentage is a share of the fitted range: "25%" on an axis from 100 to 300 gives 150.
 */
function valueOn({ fitted: { min, max } }: Axis, value: number | string): number {
  return String(value).endsWith('%') ? min + ((max - min) * Number.parseFloat(String(value))) / 100 : Number(value);
}

/**
 * Without `fill: 'none'` SVG would fill the closed outlines of round frames with black.
 */
function stroke(d: string, colour: string, width: number, dashStyle?: string): string {
  return element('path', {
    d,
    fill: 'none',
    stroke: colour,
    'stroke-width': width,
    'stroke-dasharray': dashes(dashStyle, width),
  });
}

/** A line across the plot, where an axis has this place. Half a pixel aside it is crisp. */
export function across({ chart, role }: Axis, place: number): string {
  const { frame, plot, xAxis } = chart;
  const isValue = role === 'values';
  if (frame.kind === 'round') {
    // In a round frame a value becomes a polygon with a corner at each tick of `xAxis`, while a
    // place on `xAxis` becomes a spoke from the middle to the rim.
    const corners = isValue
      ? xAxis.fitted.ticks.map((tick) => frame.spot(xAxis.toPixels(tick), place))
      : [frame.spot(place, 0), frame.spot(place, frame.height)];
    return `${joined(corners)}Z`;
  }
  const { x, y } = isValue ? frame.spot(0, place) : frame.spot(place, 0);
  // Values run level in an upright frame. When the frame is lying the two sides swap: false ===
  // false makes the lines of `xAxis` the level ones.
  const isLevel = isValue === (frame.kind === 'upright');
  return isLevel ? `M0 ${Math.round(y) + 0.5}H${plot.width}` : `M${Math.round(x) + 0.5} 0V${plot.height}`;
}

function joined(corners: readonly Spot[]): string {
  return `M${corners.map(corner).join('L')}`;
}
