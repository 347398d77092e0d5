import type { Series } from '../series';
import type { Kind } from './kind';
import { placeOnAxes } from './lines';
import { markPoints, paintMarkers } from './markers';

/** Diameters of bubbles. */
const SMALLEST = 15;
const LARGEST = 50;

/** Dots anywhere in the plot, and bubbles, which are as large as a third value says. */
export const dots: Kind = {
  family: 'dots',

  arrange(series) {
    placeOnAxes(series);
    markPoints(series);
  },

  paint: paintMarkers,
};

/** Gives every bubble of a chart its radius. The eye compares areas, so these follow the values. */
export function sizeBubbles(series: readonly Series[]): void {
  const points = series.flatMap((one) => (one.kind === 'bubble' ? one.points : []));
  let least = Number.POSITIVE_INFINITY;
  let most = Number.NEGATIVE_INFINITY;
  for (const { size } of points) {
    if (size === null) continue;
    least = Math.min(least, size);
    most = Math.max(most, size);
  }
  for (const point of points) {
    const { minSize = SMALLEST, maxSize = LARGEST } = point.series.settings;
    const share = most > least ? ((point.size ?? least) - least) / (most - least) : 1;
    point.radius = (minSize + (maxSize - minSize) * Math.sqrt(share)) / 2;
  }
}
