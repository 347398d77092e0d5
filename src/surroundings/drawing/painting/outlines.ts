/** The paths of simple shapes. */

import type { Spot } from '../frame';
import { short } from './markup';

/** Edges lie on whole pixels, so that they are crisp and neighbours meet. */
export function rectangle(left: number, top: number, right: number, bottom: number): string {
  const x = Math.round(left);
  const y = Math.round(top);
  return `M${x} ${y}H${Math.round(right)}V${Math.round(bottom)}H${x}Z`;
}

export interface Ring extends Spot {
  inner: number;
  outer: number;
  /** Height for a width of 1: rings that are tilted look flatter. */
  flatness?: number;
}

/** The part of a ring between two angles, clockwise from the top. */
export function wedge(ring: Ring, from: number, to: number): string {
  const { inner, outer, flatness = 1 } = ring;
  if (to - from >= 360) return wedge(ring, 0, 180) + wedge(ring, 180, 360);
  const isLarge = to - from > 180 ? 1 : 0;
  const start = onRing(ring, outer, from);
  const outside = `M${start}A${short(outer)} ${short(outer * flatness)} 0 ${isLarge} 1 ${onRing(ring, outer, to)}`;
  if (inner <= 0) return `${outside}L${corner(ring)}Z`;
  const inside = `A${short(inner)} ${short(inner * flatness)} 0 ${isLarge} 0 ${onRing(ring, inner, from)}`;
  return `${outside}L${onRing(ring, inner, to)}${inside}Z`;
}

export function spotAt({ x, y, flatness = 1 }: Spot & { flatness?: number }, radius: number, angle: number): Spot {
  const turn = (angle * Math.PI) / 180;
  return { x: x + radius * Math.sin(turn), y: y - radius * flatness * Math.cos(turn) };
}

function onRing(ring: Ring, radius: number, angle: number): string {
  return corner(spotAt(ring, radius, angle));
}

/** A place, as paths name it. */
export function corner({ x, y }: Spot): string {
  return `${short(x)} ${short(y)}`;
}

/** The outlines of markers, by the names that series have for them. */
export function markerOutline(symbol: string | null | undefined, { x, y }: Spot, radius: number): string {
  const [left, right, top, bottom] = [x - radius, x + radius, y - radius, y + radius].map(short);
  switch (symbol) {
    case 'square':
      return `M${left} ${top}H${right}V${bottom}H${left}Z`;
    case 'diamond':
      return `M${short(x)} ${top}L${right} ${short(y)}L${short(x)} ${bottom}L${left} ${short(y)}Z`;
    case 'triangle':
      return `M${short(x)} ${top}L${right} ${bottom}H${left}Z`;
    default: {
      const arc = `a${short(radius)} ${short(radius)} 0 1 1`;
      return `M${left} ${short(y)}${arc} ${short(2 * radius)} 0${arc} ${short(-2 * radius)} 0Z`;
    }
  }
}
