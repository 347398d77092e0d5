/**
 * Sizes for fingers. A phone shows a dashboard reduced, so that all of it is seen. What opens above it, to be read and
 * touched, is enlarged by as much.
 */
import type { StagePage } from '../../../page';

/** The height of a row and the width of a button that a finger hits, in pixels as the person sees them. */
export const FINGER = 44;

const TOP_SCALE_LIMIT = 4;

export const isForFinger = matchMedia('(pointer: coarse)').matches;

/** How many times larger than the page something is to be. */
export function fingerScale(page = window as unknown as StagePage): number {
  if (!isForFinger) return 1;
  const shown = scaleOfWindow() * (page.zoomratio ?? 1);
  return Math.min(Math.max(1 / shown, 1), TOP_SCALE_LIMIT);
}

/** Only the outermost window knows; a page of another origin may be around this one. */
function scaleOfWindow(): number {
  try {
    return window.top?.visualViewport?.scale ?? 1;
  } catch {
    return 1;
  }
}
