/** Moves texts inwards that the edge of their chart would cut, or that would stand on the texts of an axis. */
import type { Chart } from '../chart';
import type { Spot } from '../frame';
import type { Box } from '../surface';
import { type Side, sideOf } from './axisTexts';
import type { ChartText } from './text';

/** Between a text at a point and those of an axis. */
const GAP = 2;

/** Texts that have room stay where they are. Those at points count from the corner of the plot. */
export function showWhole(chart: Chart, atPoints: readonly ChartText[]): void {
  const { axes, plot } = chart;
  for (const { texts } of axes) for (const text of texts) keepInside(chart, text);
  const outside = atPoints.filter((text) => !isInside(text.letters, plot));
  if (outside.length === 0) return;
  const taken = axes.map((axis) => {
    const boxes = axis.texts.map(({ letters: { x, y, ...size } }) => ({ x: x - plot.x, y: y - plot.y, ...size }));
    return [sideOf(axis), boxes] as const;
  });
  for (const text of outside) {
    keepInside(chart, text, plot); // which may lead onto the texts of an axis
    for (const [side, boxes] of taken) leave(text, side, boxes);
    keepInside(chart, text, plot);
    for (const [side, boxes] of taken) passBy(text, side, boxes);
    keepInside(chart, text, plot);
  }
}

function isInside({ x, y, width, height }: Box, plot: Box): boolean {
  return x >= 0 && y >= 0 && x + width <= plot.width && y + height <= plot.height;
}

function keepInside({ width, height, spec }: Chart, text: ChartText, corner: Spot = { x: 0, y: 0 }): void {
  const { x, y, ...size } = text.letters;
  const down = inwards(corner.y + y, size.height, height);
  const top = corner.y + y + down;
  const cut = cutByCorner(spec.chart.borderRadius ?? 0, Math.min(top, height - top - size.height));
  text.x += inwards(corner.x + x - cut, size.width, width - 2 * cut);
  text.y += down;
}

/** How much a rounded corner takes from the sides of a chart, so far from its upper or lower edge. */
function cutByCorner(radius: number, distance: number): number {
  return distance < radius ? radius - Math.sqrt(radius ** 2 - (radius - Math.max(distance, 0)) ** 2) : 0;
}

/** How far something has to move to lie between 0 and this end. What is longer than that begins at 0. */
function inwards(start: number, length: number, end: number): number {
  return Math.max(Math.min(start, end - length), 0) - start;
}

/** Moves a text towards the plot, off those that stand at this side of it. */
function leave(text: ChartText, side: Side, taken: readonly Box[]): void {
  const own = text.letters;
  const met = taken.filter((box) => meet(box, own));
  if (met.length === 0) return;
  if (side === 'left') text.x += Math.max(...met.map(({ x, width }) => x + width)) + GAP - own.x;
  else if (side === 'right') text.x += Math.min(...met.map(({ x }) => x)) - GAP - own.x - own.width;
  else if (side === 'top') text.y += Math.max(...met.map(({ y, height }) => y + height)) + GAP - own.y;
  else if (side === 'bottom') text.y += Math.min(...met.map(({ y }) => y)) - GAP - own.y - own.height;
}

/** A text that finds no room between an axis and the far edge goes beside the one that stands there. */
function passBy(text: ChartText, side: Side, taken: readonly Box[]): void {
  const own = text.letters;
  const box = taken.find((box) => meet(box, own));
  if (!box) return;
  if (side === 'left' || side === 'right') text.y += shorter(box.y - own.y - own.height, box.y + box.height - own.y);
  else if (side === 'top' || side === 'bottom') text.x += shorter(box.x - own.x - own.width, box.x + box.width - own.x);
}

function shorter(back: number, on: number): number {
  return -back < on ? back : on;
}

export function meet(one: Box, other: Box): boolean {
  const isAside = one.x >= other.x + other.width || other.x >= one.x + one.width;
  return !isAside && one.y < other.y + other.height && other.y < one.y + one.height;
}
