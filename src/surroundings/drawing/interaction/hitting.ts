/** Which point is meant by a place in the plot. */
import type { Chart } from '../chart';
import type { Spot } from '../frame';
import type { Point } from '../series';

export interface Hit {
  readonly point: Point;
  /** The place is so close to the point that a click counts for it. */
  readonly isOn: boolean;
}

/** Sideways counts more: whoever points over a bar, or far above a line, means the category there. */
const SIDEWAYS = 3;
const NEAR = 12;

const context = document.createElement('canvas').getContext('2d');

export function pointAt(chart: Chart, place: Spot): Hit | undefined {
  let nearest: Point | undefined;
  let least = Number.POSITIVE_INFINITY;
  for (const series of chart.series.toReversed()) {
    if (!series.isVisible || series.settings.enableMouseTracking === false) continue;
    for (const point of series.points) {
      if (!point.spot || point.isOutside || point.record.enableMouseTracking === false) continue;
      if (point.outline && context?.isPointInPath(shapeOf(point), place.x, place.y)) return { point, isOn: true };
      const distance = series.style.hasNamedPoints ? Number.POSITIVE_INFINITY : distanceTo(chart, point.spot, place);
      if (distance < least) {
        nearest = point;
        least = distance;
      }
    }
  }
  return nearest && { point: nearest, isOn: least < NEAR || Boolean(chart.spec.chart.isWhollyClickable) };
}

/** The pointer asks for all shapes with every move, and to read an outline takes longer than to look into it. */
const shapes = new WeakMap<Point, { outline: string; path: Path2D }>();

function shapeOf(point: Point): Path2D {
  const { outline } = point;
  const known = shapes.get(point);
  if (known?.outline === outline) return known.path;
  const path = new Path2D(outline);
  shapes.set(point, { outline, path });
  return path;
}

function distanceTo({ frame }: Chart, spot: Spot, place: Spot): number {
  const right = spot.x - place.x;
  const down = spot.y - place.y;
  if (frame.kind === 'upright') return Math.hypot(right * SIDEWAYS, down);
  return frame.kind === 'lying' ? Math.hypot(right, down * SIDEWAYS) : Math.hypot(right, down);
}
