/** The look of three dimensions: bars have a lid and a side, pies lie down and have a rim. */

import type { ChartSettings } from '../surface';
import { element, short } from './markup';
import { corner, type Ring, spotAt } from './outlines';

/** How far what is behind stands to the right and up. */
interface Depth {
  right: number;
  up: number;
}

/** Less than this would look like a mistake. */
const LEAST = 4;
const LID = { fill: '#fff', 'fill-opacity': 0.35 };
const SHADE = { fill: '#000', 'fill-opacity': 0.25 };

export function depthOf({ view3D }: ChartSettings): Depth | undefined {
  if (!view3D?.depth) return undefined;
  const [right, up] = [view3D.beta, view3D.alpha].map((angle = 0) => view3D.depth * sine(angle)) as [number, number];
  return { right: Math.max(right, LEAST), up: Math.max(up, LEAST) };
}

/** A bar with this front. */
export function paintBlock(front: string, fill: string | undefined, { right: aside, up }: Depth): string {
  const [left = 0, top = 0, right = 0, bottom = 0] = (front.match(/-?\d+/g) ?? []).map(Number);
  const lid = `M${left} ${top}l${aside} ${-up}H${right + aside}L${right} ${top}Z`;
  const side = `M${right} ${top}l${aside} ${-up}V${bottom - up}L${right} ${bottom}Z`;
  return (
    element('path', { d: front + lid + side, fill }) +
    element('path', { d: lid, ...LID }) +
    element('path', { d: side, ...SHADE })
  );
}

/** In degrees. Of a pie that lies flatter nobody could tell the slices. */
const FLATTEST = 60;

/** How flat a lying pie looks, and how high its rim. */
export function tiltOf({ view3D }: ChartSettings): { flatness: number; rim: number } {
  if (!view3D?.depth) return { flatness: 1, rim: 0 };
  const tilt = sine(Math.min(view3D.alpha ?? 0, FLATTEST));
  return { flatness: Math.sqrt(1 - tilt ** 2), rim: Math.max(view3D.depth * tilt, LEAST) };
}

/** What is seen of a slice below its surface: where it was cut, its part of the rim, and the wall behind a hole. */
export function paintRim(ring: Ring, from: number, to: number, rim: number, fill: string): string {
  const cuts = [from, to].map((angle) => {
    const inside = spotAt(ring, ring.inner, angle);
    const outside = spotAt(ring, ring.outer, angle);
    return `M${corner(inside)}L${corner(outside)}v${short(rim)}L${corner({ ...inside, y: inside.y + rim })}Z`;
  });
  const walls = [-270, 90, 450].flatMap((front) => [
    wall(ring, ring.inner, Math.max(from, front - 180), Math.min(to, front), rim),
    wall(ring, ring.outer, Math.max(from, front), Math.min(to, front + 180), rim),
  ]);
  const pieces = [...cuts, ...walls].filter(Boolean);
  return pieces.map((d) => element('path', { d, fill }) + element('path', { d, ...SHADE })).join('');
}

function wall(ring: Ring, radius: number, from: number, to: number, rim: number): string {
  if (from >= to || radius <= 0) return '';
  const radii = `${short(radius)} ${short(radius * (ring.flatness ?? 1))}`;
  const start = spotAt(ring, radius, from);
  const end = spotAt(ring, radius, to);
  return `M${corner(start)}A${radii} 0 0 1 ${corner(end)}v${short(rim)}A${radii} 0 0 0 ${corner({ ...start, y: start.y + rim })}Z`;
}

function sine(angle: number): number {
  return Math.sin((angle * Math.PI) / 180);
}
