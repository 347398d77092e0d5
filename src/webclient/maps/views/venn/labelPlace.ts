import type { ICircle, IPoint } from '@upsetjs/venn.js';

/** In pixels. */
const STEP = 3;

/** Where the name of a circle stands: in the middle of what no other circle covers, or else in the middle of it. */
export function labelPlace(circle: ICircle, others: readonly ICircle[]): IPoint {
  const own: IPoint[] = [];
  for (let x = circle.x - circle.radius; x <= circle.x + circle.radius; x += STEP)
    for (let y = circle.y - circle.radius; y <= circle.y + circle.radius; y += STEP)
      if (covers(circle, { x, y }) && !others.some((other) => covers(other, { x, y }))) own.push({ x, y });
  const middle = {
    x: own.reduce((sum, { x }) => sum + x, 0) / own.length,
    y: own.reduce((sum, { y }) => sum + y, 0) / own.length,
  };
  // The middle of a crescent lies beside it.
  const [first = circle, ...rest] = own;
  return rest.reduce<IPoint>((one, other) => (distance(other, middle) < distance(one, middle) ? other : one), first);
}

function covers({ x, y, radius }: ICircle, point: IPoint): boolean {
  return distance({ x, y }, point) < radius;
}

function distance(one: IPoint, other: IPoint): number {
  return Math.hypot(one.x - other.x, one.y - other.y);
}
