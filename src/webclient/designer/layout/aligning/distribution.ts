/** Components with even gaps between them, from the first to the last. */
import { page } from '../../../../page';
import { styleBox, wholePixels } from '../committing/boxes';
import type { MovingObject } from '../selectionFrame/movingObject';
import type { SelectedFrames } from '../selectionState';

const DIRECTIONS = {
  dist_hor: { start: 'left', length: 'width' },
  dist_ver: { start: 'top', length: 'height' },
} as const;
export type Distribution = keyof typeof DIRECTIONS;

export function isDistribution(option: string): option is Distribution {
  return option in DIRECTIONS;
}

/** Moves these and the main selection, and returns them in their order on the page; none where there is no room. */
export function orderCompsForDistribution(others: SelectedFrames, distribution: Distribution): MovingObject[] {
  const { start, length } = DIRECTIONS[distribution];
  const frames = new Set([...Object.values(others), page.oMovingObject]);
  const placed = [...frames].flatMap((frame) =>
    frame?.divOrig ? { frame, style: frame.divOrig.style, box: styleBox(frame.divOrig) } : [],
  );
  placed.sort((a, b) => a.box[start] - b.box[start]);
  const first = placed.at(0);
  const last = placed.at(-1);
  if (!first || !last) return [];
  const room = last.box[start] + last.box[length] - first.box[start];
  const filled = placed.reduce((sum, { box }) => sum + box[length], 0);
  if (filled >= room) return [];
  const gap = (room - filled) / (placed.length - 1);
  let before = first;
  for (const next of placed.slice(1)) {
    next.style[start] = `${wholePixels(before.style[start]) + before.box[length] + gap}px`;
    before = next;
  }
  return placed.map(({ frame }) => frame);
}
