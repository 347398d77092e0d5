import type { MarkerSpec } from './engine';

/** Small bubbles lie on large ones, so that people can see and choose them. Other markers lie on top, the southern first. */
export function layerOf({ clickArea }: MarkerSpec): number {
  return clickArea && 'circle' in clickArea ? -Math.ceil(clickArea.circle[2]) : 0;
}
