import { rectangle, spotAt, wedge } from './painting/outlines';
import type { Box, Dial } from './surface';

export interface Spot {
  readonly x: number;
  readonly y: number;
}

/** Turns distances along the axis of categories, and up the axis of values, into places in the plot. */
export interface Frame {
  readonly kind: 'upright' | 'lying' | 'round' | 'dial';
  readonly length: number;
  readonly height: number;
  spot(along: number, up: number): Spot;
  /** The outline of what lies between these distances. */
  block(from: number, to: number, low: number, high: number): string;
}

/** Categories from left to right, values upwards. */
export function uprightFrame({ width, height }: Box): Frame {
  return {
    kind: 'upright',
    length: width,
    height,
    spot: (along, up) => ({ x: along, y: height - up }),
    block: (from, to, low, high) => rectangle(from, height - high, to, height - low),
  };
}

/** Categories from top to bottom, values from left to right. */
export function lyingFrame({ width, height }: Box): Frame {
  return {
    kind: 'lying',
    length: height,
    height: width,
    spot: (along, up) => ({ x: up, y: along }),
    block: (from, to, low, high) => rectangle(low, from, high, to),
  };
}

/** Categories clockwise around the centre, their distances in degrees; values outwards. */
export function roundFrame({ width, height }: Box): Frame {
  const middle = { x: width / 2, y: height / 2 };
  return {
    kind: 'round',
    length: 360,
    height: Math.min(width, height) * 0.42, // the names of the categories stand around it
    spot: (along, up) => spotAt(middle, up, along),
    block: (from, to, low, high) => wedge({ ...middle, inner: low, outer: high }, from, to),
  };
}

/** Values along an arc, in degrees; distances from its line to the middle, where the needles turn. */
export function dialFrame({ width, height }: Box, { startAngle, endAngle }: Dial): Frame {
  const middle = { x: width / 2, y: height / 2 };
  const radius = Math.min(width, height) / 2;
  return {
    kind: 'dial',
    length: radius,
    height: endAngle - startAngle,
    spot: (inwards, up) => spotAt(middle, radius - inwards, startAngle + up),
    block: (from, to, low, high) =>
      wedge({ ...middle, inner: radius - to, outer: radius - from }, startAngle + low, startAngle + high),
  };
}
