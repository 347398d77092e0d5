import type { Axis } from './axis';
import type { Point, Series } from './series';
import type { Range } from './surface';

/** What lies on one another: the points of one stack at one category. */
export interface Stack {
  readonly name: string;
  readonly category: number;
  readonly axis: Axis;
  readonly series: Series;
  readonly points: Point[];
  /** How far it reaches above and below 0. */
  up: number;
  down: number;
  /** Of its values. */
  total: number;
}

/** Puts points on each other, from the last series up to the first, and tells each from where to where it reaches. */
export function pileUp(series: readonly Series[]): Stack[] {
  const stacks = new Map<string, Stack>();
  for (const one of series.toReversed()) {
    const isStacked = isStacking(one);
    for (const point of one.points) {
      point.from = 0;
      point.to = point.y ?? 0;
      if (isStacked && point.y !== null) putOn(stackFor(stacks, one, point), point);
    }
    one.style.pile?.(one);
  }
  for (const stack of stacks.values()) shareOut(stack);
  return [...stacks.values()];
}

export function isStacking({ settings, style }: Series): boolean {
  return style.canStack === true && (settings.stacking === 'normal' || settings.stacking === 'percent');
}

function stackFor(stacks: Map<string, Stack>, series: Series, { x: category }: Point): Stack {
  const name = series.spec.stack ?? '';
  const key = [series.axisIndex, series.style.family, category, name].join();
  const known = stacks.get(key);
  if (known) return known;
  const stack = { name, category, axis: series.yAxis, series, points: [], up: 0, down: 0, total: 0 };
  stacks.set(key, stack);
  return stack;
}

function putOn(stack: Stack, point: Point): void {
  const side = point.to < 0 ? 'down' : 'up';
  point.from = stack[side];
  stack.total += point.to;
  point.to += point.from;
  stack[side] = point.to;
  stack.points.push(point);
}

/** Tells each point its share, and stretches stacks that show shares up to 100. */
function shareOut(stack: Stack): void {
  const factor = 100 / (stack.up - stack.down || 1);
  for (const point of stack.points) point.percentage = Math.abs(point.to - point.from) * factor;
  if (stack.series.settings.stacking !== 'percent') return;
  stack.up *= factor;
  stack.down *= factor;
  for (const point of stack.points) {
    point.from *= factor;
    point.to *= factor;
  }
}

/** What the values of these series cover on their axis, as far as they are shown. */
export function extentOf(series: readonly Series[], shown: Range): Range | undefined {
  let min = Number.POSITIVE_INFINITY;
  let max = Number.NEGATIVE_INFINITY;
  for (const { points, style } of series)
    for (const { x, y, from, to } of points) {
      if (y === null || x < shown.min || x > shown.max) continue;
      min = Math.min(min, to, style.standsOnZero ? from : to);
      max = Math.max(max, to, style.standsOnZero ? from : to);
    }
  return min <= max ? { min, max } : undefined;
}
