/** Labels that stand beside the shapes they belong to, with a line from one to the other. */

import type { Spot } from '../frame';
import { plain } from '../paint';
import { corner } from '../painting/outlines';
import type { Point } from '../series';
import { HALF_DIGIT } from '../texts/fonts';
import { settingsOf } from '../texts/pointLabels';
import { type ChartText, LINE_HEIGHT } from '../texts/text';

/** Labels that take more than this share of the height run into one another. */
export const CROWDED = 0.75;
/** Between the line and its text. */
const GAP = 4;

export interface BesideLabel {
  readonly point: Point;
  readonly text: ChartText;
  readonly side: 'left' | 'right';
  /** The middle of the text, which moves when texts would run into each other. */
  middle: number;
}

/**
 * Pushes texts down until none touches the one above, and back up where that leads below the end. Gives those that have
 * room: of many only the largest parts keep their texts.
 */
export function spread(all: readonly BesideLabel[], top: number, bottom: number): BesideLabel[] {
  const labels = withRoom(all, bottom - top).sort((one, other) => one.middle - other.middle);
  let edge = top;
  for (const label of labels) {
    label.middle = Math.max(label.middle, edge + label.text.height / 2);
    edge = label.middle + label.text.height / 2;
  }
  edge = bottom;
  for (const label of labels.toReversed()) {
    label.middle = Math.min(label.middle, edge - label.text.height / 2);
    edge = label.middle - label.text.height / 2;
  }
  return labels;
}

function withRoom(labels: readonly BesideLabel[], height: number): BesideLabel[] {
  let room = height;
  return labels
    .toSorted((one, other) => (other.point.y ?? 0) - (one.point.y ?? 0))
    .filter(({ point, text }) => {
      room -= text.height;
      if (room >= 0) return true;
      point.text = undefined;
      point.series.texts = point.series.texts.filter((other) => other !== text);
      return false;
    });
}

/** Puts the text at the end of a line that leaves the shape at the first of these corners. */
export function putBeside({ point, text, side, middle }: BesideLabel, x: number, corners: readonly Spot[]): void {
  const outwards = side === 'right' ? GAP : -GAP;
  text.anchor = side === 'right' ? 'start' : 'end';
  text.x = x + outwards;
  text.y = middle + text.font.size * HALF_DIGIT - ((text.lines.length - 1) / 2) * text.font.size * LINE_HEIGHT;
  const path = `M${[...corners, { x, y: middle }].map(corner).join('L')}`;
  text.line = { path, colour: plain(point.color), width: settingsOf(point).connectorWidth ?? 1 };
}
