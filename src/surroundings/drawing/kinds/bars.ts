/*
 * Lays out bars within their categories or at their values, and paints them. One of the two
 * functions at the end has to set each series' slot first, since arranging reads its start and
 * width. Arranging leaves a spot and an outline on each point, and painting skips points without a
 * spot.
 */
import { depthOf, paintBlock } from '../painting/depth';
import { element } from '../painting/markup';
import type { Paints } from '../painting/paints';
import { dashes } from '../painting/strokes';
import type { Series } from '../series';
import { isStacking } from '../stacks';
import type { Kind } from './kind';
import { paintPictures } from './markers';

/** Upright and lying bars, and bars around a centre. */
export const bars: Kind = {
  family: 'bars',
  standsOnZero: true,
  canStack: true,

  arrange(series) {
    const { xAxis, frame } = series.chart;
    const { start, width } = series.slot;
    for (const point of series.points) {
      point.spot = undefined;
      // The spot was cleared above, so a point that is skipped here doesn't keep its place from an
      // earlier arrangement.
      if (point.y === null || point.x < xAxis.fitted.min || point.x > xAxis.fitted.max) continue;
      const from = xAxis.toPixels(point.x) + start;
      const foot = series.yAxis.toShownPixels(point.from);
      const tip = series.yAxis.toShownPixels(point.to);
      // A value other than 0 stays visible: with its foot at 100 and its tip at 100.4, the block
      // runs from 100 to 101. A value of exactly 0 stays flat.
      const isTooFlat = point.y !== 0 && Math.abs(tip - foot) < 1;
      point.spot = frame.spot(from + width / 2, tip);
      point.outline = frame.block(
        from,
        from + width,
        Math.min(foot, tip),
        isTooFlat ? Math.min(foot, tip) + 1 : Math.max(foot, tip),
      );
    }
  },

  paint(series, paints) {
    const { borderWidth = 0, borderColor, dashStyle } = series.settings;
    const stroke = borderWidth > 0 && borderColor ? paints.fill(borderColor) : undefined;
    const outline = stroke && {
      stroke,
      'stroke-width': borderWidth,
      'stroke-dasharray': dashes(dashStyle, borderWidth),
    };
    const shapes = element('g', { fill: paints.fill(series.color), ...outline }, paintShapes(series, paints));
    return shapes + paintPictures(series);
  },
};

/** Every shape is an element of its own: a gradient runs over each, and a journey can click on it. */
function paintShapes({ points, color, chart }: Series, paints: Paints): string {
  const depth = chart.frame.kind === 'round' ? undefined : depthOf(chart.spec.chart);
  let markup = '';
  for (const point of points) {
    if (!point.spot) continue;
    // Without a fill of its own the shape takes that of the group around it, which has the colour
    // of the series.
    const fill = point.color === color ? undefined : paints.fill(point.color);
    markup += depth ? paintBlock(point.outline, fill, depth) : element('path', { d: point.outline, fill });
  }
  return markup;
}

/** Gives each series of bars its place in a category: beside the others, or the one of its stack. */
export function shareCategories(series: readonly Series[], band: number): void {
  // Maps a key to the number of its column, in order of first appearance. Stacked series share a
  // key if their axis and stack name agree. Any other series is its own key, and those with
  // grouping off all share one column.
  const columns = new Map<unknown, number>();
  const columnOf = (one: Series) => {
    const own = isStacking(one) ? `${one.axisIndex} ${one.spec.stack ?? ''}` : one;
    const key = one.settings.grouping === false ? 'all' : own;
    const column = columns.get(key) ?? columns.size;
    columns.set(key, column);
    return column;
  };
  // Columns are given out for all series before any width is worked out, because each width
  // depends on their final number.
  const places = series.map((one) => [one, columnOf(one)] as const);
  for (const [one, column] of places) {
    const { groupPadding = 0.2, pointPadding = 0 } = one.settings;
    const room = (band * (1 - 2 * groupPadding)) / columns.size;
    const width = Math.max(room * (1 - 2 * pointPadding), 1);
    // The start counts from the middle of the category. With a band of 100, two columns and the
    // default padding, room is 60 / 2 = 30, so the bars start at (0.5 - 1) * 30 - 15 = -30 and
    // (1.5 - 1) * 30 - 15 = 0.
    one.slot = { start: (column + 0.5 - columns.size / 2) * room - width / 2, width };
  }
}

const WIDEST = 24;
const NARROWEST = 3;

/** Bars that stand at values of their own are in nobody's way but by chance. */
export function standAtValues(series: readonly Series[], length: number): void {
  const bars = series.reduce((count, { points }) => count + points.length, 0);
  // Together the bars take about half the length: 50 of them on 600 pixels are 6 wide. Without
  // points the division gives Infinity, which the upper limit turns into 24.
  const width = Math.min(Math.max(length / 2 / bars, NARROWEST), WIDEST);
  for (const one of series) one.slot = { start: -width / 2, width };
}
