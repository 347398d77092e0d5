/*
 * Draws lines through points, and lends its steps to other kinds: areas use the placing, the curve
 * and the line itself, dots only the placing. placeOnAxes() has to run first, because markers and
 * paths are both built from the spots it sets. A missing spot is what breaks a path.
 */
import {
  type CurveFactory,
  curveCatmullRomClosed,
  curveLinear,
  curveLinearClosed,
  curveMonotoneX,
  curveMonotoneY,
  curveStep,
  line,
} from 'd3-shape';
import type { Chart } from '../chart';
import { element } from '../painting/markup';
import { dashes } from '../painting/strokes';
import type { Point, Series } from '../series';
import type { Box } from '../surface';
import type { Kind } from './kind';
import { markPoints, paintMarkers } from './markers';

const LINE_WIDTH = 2;

export const lines: Kind = {
  family: 'lines',

  arrange(series) {
    placeOnAxes(series);
    markPoints(series);
  },

  paint(series, paints) {
    return paintLine(series, paints.fill(series.color, plotArea(series.chart))) + paintMarkers(series, paints);
  },
};

/** Where a gradient runs that is one for the whole series. */
export function plotArea({ plot: { width, height } }: Chart): Box {
  // Starts at 0 because spots are measured from the corner of the plot, not from that of the
  // chart.
  return { x: 0, y: 0, width, height };
}

/** Points stand over their category, at their value. Also those outside the plot have a place: lines lead to them. */
export function placeOnAxes({ chart, yAxis, points }: Series): void {
  const { xAxis, frame } = chart;
  for (const point of points) {
    const along = xAxis.toPixels(point.x);
    // This is the upper end of the point, not its own value, so that a stacked point stands on
    // those beneath it.
    const up = yAxis.toPixels(point.to);
    point.spot = point.y === null ? undefined : frame.spot(along, up);
    // One pixel of tolerance keeps points on the very edge inside: on a length of 400, 400.6 is
    // still inside and 402 isn't.
    point.isOutside = along < -1 || along > frame.length + 1 || up < -1 || up > frame.height + 1;
  }
}

export function paintLine(series: Series, stroke: string): string {
  const { lineWidth = LINE_WIDTH, dashStyle } = series.settings;
  if (lineWidth <= 0) return '';
  const path = line<Point>()
    .digits(1)
    .defined(({ spot }) => spot !== undefined)
    .x(({ spot }) => spot?.x ?? 0)
    .y(({ spot }) => spot?.y ?? 0)
    .curve(curveOf(series));
  return element('path', {
    d: path(series.points) ?? '',
    fill: 'none',
    stroke,
    'stroke-width': lineWidth,
    'stroke-linejoin': 'round',
    'stroke-linecap': 'round',
    'stroke-dasharray': dashes(dashStyle, lineWidth),
  });
}

/**
 * Around a centre the curve closes, from the last point back to the first. In lying charts the
 * points follow each other downwards or upwards, so the smooth curve has to be monotone in y
 * instead of x. Steps apply only to straight lines on frames that aren't round.
 */
export function curveOf({ kind, settings, chart }: Series): CurveFactory {
  const isCurved = kind === 'spline' || kind === 'areaspline';
  if (chart.frame.kind === 'round') return isCurved ? curveCatmullRomClosed : curveLinearClosed;
  if (isCurved) return chart.frame.kind === 'lying' ? curveMonotoneY : curveMonotoneX;
  return settings.step ? curveStep : curveLinear;
}
