/*
 * Draws series as filled areas with a line along their values and markers on top. Arranging is
 * left to the helpers that lines use: the spots have to be there before the markers, whose
 * outlines are built around them. Painting then reads these spots for the upper edge and works out
 * the lower edge itself.
 */
import { area } from 'd3-shape';
import { element } from '../painting/markup';
import type { Point } from '../series';
import type { Kind } from './kind';
import { curveOf, paintLine, placeOnAxes, plotArea } from './lines';
import { markPoints, paintMarkers } from './markers';

const OPACITY = 0.75;

export const areas: Kind = {
  family: 'areas',
  standsOnZero: true,
  canStack: true,

  arrange(series) {
    placeOnAxes(series);
    markPoints(series);
  },

  paint(series, paints) {
    const { chart, yAxis, settings } = series;
    const { frame, xAxis } = chart;
    // The lower edge is where the point stands, such as the top of the series beneath it in a
    // stack. One that lies before the start of the axis is held at 0.
    const foot = ({ x, from }: Point) => frame.spot(xAxis.toPixels(x), Math.max(yAxis.toPixels(from), 0));
    const path = area<Point>()
      .digits(1)
      .defined(({ spot }) => spot !== undefined)
      .x1(({ spot }) => spot?.x ?? 0)
      .y1(({ spot }) => spot?.y ?? 0)
      .x0((point) => foot(point).x)
      .y0((point) => foot(point).y)
      .curve(curveOf(series));
    const fill = paints.fill(series.color, plotArea(chart));
    const body = element('path', {
      d: path(series.points) ?? '',
      fill,
      'fill-opacity': settings.fillOpacity ?? OPACITY,
    });
    const stroke = settings.lineColor ? paints.fill(settings.lineColor) : fill;
    return body + paintLine(series, stroke) + paintMarkers(series, paints);
  },
};
