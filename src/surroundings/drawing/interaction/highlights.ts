/** What lies over the series while somebody looks at them: the point under the pointer, and those selected. */
import type { Chart } from '../chart';
import { plain } from '../paint';
import { across } from '../painting/grid';
import { element } from '../painting/markup';
import { markerOutline } from '../painting/outlines';
import type { Point } from '../series';

const SELECTED = '#dc2626';
const RECTANGLE = '#2563eb';
const RADIUS = 4;

/**
 * Later parts cover earlier ones, so the rectangle comes last, over the selected points and the
 * pointed one. With nothing to mark, the result is an empty string.
 */
export function paintMarks(chart: Chart): string {
  const { point } = chart.pointer;
  // A point without a spot has no place in the plot and is left out, even when selected.
  const selected = chart.series.flatMap(({ points }) => points.filter((one) => one.selected && one.spot));
  const rectangle = chart.dragging?.rectangle;
  return (
    selected.map(paintSelected).join('') +
    (point ? paintCrosshair(point) + paintPointed(point) : '') +
    (rectangle ? element('rect', { ...rectangle, fill: RECTANGLE, 'fill-opacity': 0.15, stroke: RECTANGLE }) : '')
  );
}

function paintSelected({ outline, spot, series }: Point): string {
  // Points without an outline of their own get a circle around their spot.
  const d = outline || (spot ? markerOutline('circle', spot, RADIUS) : '');
  // Bars stay slightly transparent, so that what lies beneath shows through.
  return element('path', { d, fill: SELECTED, 'fill-opacity': series.style.family === 'bars' ? 0.75 : undefined });
}

/** Shapes grow lighter; on lines, the point shows itself. */
function paintPointed({ series, spot, outline, color }: Point): string {
  if (!spot) return '';
  // A line's point goes on to the halo and dot below, even if it has an outline.
  if (outline && series.style.family !== 'lines')
    return element('path', { d: outline, fill: '#fff', 'fill-opacity': 0.25 });
  // Reaches 9 pixels out, 5 beyond the dot, which is painted after it and so lies on top.
  const halo = element('circle', { cx: spot.x, cy: spot.y, r: RADIUS + 5, fill: plain(color), 'fill-opacity': 0.2 });
  const dot = { cx: spot.x, cy: spot.y, r: RADIUS, fill: plain(color), stroke: '#fff', 'stroke-width': 1.5 };
  return halo + element('circle', dot);
}

function paintCrosshair({ series, x }: Point): string {
  const { xAxis, axes } = series.chart;
  const { crosshair } = xAxis.spec;
  // Charts without axes have nothing for the line to cross.
  if (!crosshair || axes.length === 0) return '';
  const d = across(xAxis, xAxis.toPixels(x));
  return element('path', { d, stroke: plain(crosshair.color), 'stroke-width': crosshair.width });
}
