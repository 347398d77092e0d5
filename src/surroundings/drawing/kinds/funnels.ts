/*
 * Cuts one funnel or pyramid into a part for each point and puts the labels inside or beside it.
 * Arranging goes from shares to texts to the shape to the cuts, and each step needs the one
 * before: the width of the texts decides how wide the shape may be, and labels beside it start
 * from the spots that the cuts leave. Depths are measured from the mouth throughout, and only
 * become heights in the plot at the end, where a pyramid is turned over.
 */
import { sum } from 'd3-array';
import { element, short } from '../painting/markup';
import type { Point, Series } from '../series';
import { HALF_DIGIT } from '../texts/fonts';
import { settingsOf, writeLabel } from '../texts/pointLabels';
import type { ChartText } from '../texts/text';
import { type BesideLabel, CROWDED, putBeside, spread } from './besideLabels';
import type { Kind } from './kind';

/** From the shape to its labels. */
const DISTANCE = 16;
/** However long the names are, the shape keeps this share of the plot. */
const SMALLEST = 0.4;

/** Narrows from its mouth, which is as wide as it is, to its neck. */
interface Shape {
  readonly middle: number;
  readonly width: number;
  readonly height: number;
  readonly neckWidth: number;
  readonly neckHeight: number;
  /** A pyramid stands on its mouth. */
  readonly isUpright: boolean;
}

/** Funnels begin with their first point, pyramids stand on it. */
export const funnels: Kind = {
  family: 'shares',
  hasNamedPoints: true,
  colorOf: ({ series, index }) => series.chart.colorAt(index),

  arrange(series) {
    const { points, chart } = series;
    // Negative and missing values count as 0. Where nothing is left, the 1 avoids a division by 0,
    // and every share is 0.
    const total = sum(points, ({ y }) => Math.max(y ?? 0, 0)) || 1;
    for (const point of points) {
      point.percentage = (Math.max(point.y ?? 0, 0) / total) * 100;
      // The zeros hold only until cut() sets the real place. Without a spot a point is neither cut
      // nor painted.
      point.spot = point.percentage > 0 ? { x: 0, y: 0 } : undefined;
    }
    series.texts = points.flatMap((point) => writeLabel(point) ?? []);
    const isInside = series.settings.dataLabels?.align === 'center';
    // This has to happen before the shape is measured, since joined lines make the texts wider.
    if (!isInside) joinLines(series.texts, chart.plot.height);
    const shape = shapeFor(series);
    let depth = 0;
    for (const point of points) {
      // A share is a part of the height, not of the area: 25% of a shape 400 high takes 100,
      // however narrow it is there.
      const end = depth + (point.percentage / 100) * shape.height;
      if (point.spot) cut(point, shape, depth, end);
      depth = end;
    }
    if (isInside) putInside(points);
    else putAllBeside(points, shape, chart.plot.height);
  },

  paint(series, paints) {
    const { borderColor, borderWidth = 0 } = series.settings;
    const border = borderWidth > 0 && borderColor && { stroke: paints.fill(borderColor), 'stroke-width': borderWidth };
    const shapes = series.points.map(({ spot, outline: d, color }) =>
      spot ? element('path', { d, fill: paints.fill(color) }) : '',
    );
    return element('g', { ...border }, shapes.join(''));
  },
};

function putInside(points: readonly Point[]): void {
  for (const { text, spot } of points)
    if (text && spot) Object.assign(text, { x: spot.x, y: spot.y + text.font.size * HALF_DIGIT });
}

function putAllBeside(points: readonly Point[], shape: Shape, height: number): void {
  const labels = points.flatMap((point) => labelBeside(point) ?? []);
  for (const label of spread(labels, 0, height)) {
    const { spot = { x: 0, y: 0 } } = label.point;
    const outwards = label.side === 'right' ? 1 : -1;
    // Spots are measured from the top of the plot, but widthAt() wants the distance from the
    // mouth, which is at the foot of a pyramid.
    const reach = widthAt(shape, shape.isUpright ? shape.height - spot.y : spot.y) / 2;
    const end = shape.width / 2 + (settingsOf(label.point).distance ?? DISTANCE);
    const place = (away: number) => ({ x: shape.middle + outwards * away, y: spot.y });
    // The line leaves the edge of the shape, runs level until shortly before the text, and only
    // then slants to where spread() has moved the label. It never turns back into the shape.
    putBeside(label, place(end).x, [place(reach), place(Math.max(end - DISTANCE / 2, reach))]);
  }
}

/** Where texts of several lines would fill the height, each has only one. */
function joinLines(texts: readonly ChartText[], height: number): void {
  if (sum(texts, (text) => text.height) < height * CROWDED) return;
  for (const text of texts) text.text = text.lines.join('  ');
}

/** In the middle, but moved aside and narrower where the labels would not fit into the chart. */
function shapeFor({ chart, settings, texts, kind }: Series): Shape {
  const { plot } = chart;
  const { align } = settings.dataLabels ?? {};
  const wanted = share(settings.width, 0.9) * plot.width;
  const isBeside = texts.length > 0 && align !== 'center';
  const needed = isBeside ? DISTANCE * 1.5 + Math.max(...texts.map(({ width }) => width)) : 0;
  // Labels may use the margin of the chart beyond the plot, on whichever side they stand.
  const free = align === 'left' ? plot.x + plot.width : chart.width - plot.x;
  const start = (plot.width - wanted) / 2;
  // With a plot 400 wide at x = 10 in a chart of 420, wanted is 360 and start is 20. Labels 120
  // wide need 144, which leaves 410 - 144 - 20 = 246 for the shape. It never gets less than 400 *
  // 0.4 = 160.
  const width = Math.max(Math.min(wanted, free - needed - start), plot.width * SMALLEST);
  const middle = start + width / 2;
  const isUpright = kind === 'pyramid';
  return {
    middle: align === 'left' ? plot.width - middle : middle,
    width,
    height: plot.height,
    neckWidth: share(settings.neckWidth, isUpright ? 0 : 0.3) * width,
    neckHeight: share(settings.neckHeight, isUpright ? 0 : 0.25) * plot.height,
    isUpright,
  };
}

/**
 * Reads a percentage as a fraction, "30%" as 0.3. A text that doesn't begin with a number gives
 * the fallback.
 */
function share(text: string | undefined, otherwise: number): number {
  const size = Number.parseFloat(text ?? '');
  return Number.isNaN(size) ? otherwise : size / 100;
}

/**
 * Narrows evenly down to the neck, then stays as wide as that. With a width of 200, a height of
 * 100 and a neck of 60 by 25, a depth of 30 gives 200 - 140 * 30 / 75 = 144. The 1 steps in where
 * the neck is as high as the whole shape.
 */
function widthAt({ width, height, neckWidth, neckHeight }: Shape, depth: number): number {
  const way = Math.min(depth / (height - neckHeight || 1), 1);
  return width - (width - neckWidth) * way;
}

/** Takes the point's part out of the shape, between two distances from its mouth. */
function cut(point: Point, shape: Shape, from: number, to: number): void {
  const neck = shape.height - shape.neckHeight;
  // A part that reaches across the start of the neck needs a corner there, or its sides would cut
  // straight past the bend.
  const depths = from < neck && neck < to ? [from, neck, to] : [from, to];
  const y = (depth: number) => (shape.isUpright ? shape.height - depth : depth);
  const side = (sign: number) =>
    depths.map((depth) => `${short(shape.middle + (sign * widthAt(shape, depth)) / 2)} ${short(y(depth))}`);
  // Goes along the right side away from the mouth and back along the left, so the outline doesn't
  // cross itself.
  point.outline = `M${[...side(1), ...side(-1).toReversed()].join('L')}Z`;
  point.spot = { x: shape.middle, y: y((from + to) / 2) };
}

function labelBeside(point: Point): BesideLabel | undefined {
  const side = settingsOf(point).align === 'left' ? 'left' : 'right';
  return point.text && point.spot && { point, text: point.text, side, middle: point.spot.y };
}
