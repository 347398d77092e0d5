import { sum } from 'd3-array';
import type { Spot } from '../frame';
import { isGradient, plain } from '../paint';
import { paintRim, tiltOf } from '../painting/depth';
import { element } from '../painting/markup';
import { type Ring, spotAt, wedge } from '../painting/outlines';
import type { Paints } from '../painting/paints';
import type { Point, Series } from '../series';
import { HALF_DIGIT } from '../texts/fonts';
import { settingsOf, writeLabel } from '../texts/pointLabels';
import { type ChartText, shortenedLines, wrapped } from '../texts/text';
import { type BesideLabel, CROWDED, putBeside, spread } from './besideLabels';
import type { Kind } from './kind';

/** From the slices to their labels. */
const DISTANCE = 16;
/** However long the names are, the pie keeps this share of the plot, and names get this one on either side. */
const SMALLEST = 0.4;
const LONGEST_LABEL = 0.3;

type Centre = Spot & { flatness?: number };

/** Pies, and donuts, which have a hole. */
export const pies: Kind = {
  family: 'shares',
  hasNamedPoints: true,
  colorOf: ({ series, index }) => series.chart.colorAt(index),

  arrange(series) {
    const { plot } = series.chart;
    const { flatness, rim } = tiltOf(series.chart.spec.chart);
    const middle = { x: plot.width / 2, y: (plot.height - rim) / 2, flatness };
    const slices = shareOut(series, middle);
    series.texts = slices.flatMap((slice) => writeLabel(slice) ?? []);
    const outer = radiusFor(slices, plot.width, (plot.height - rim) / flatness);
    const inner = holeIn(series.settings.innerSize, outer);
    series.pie = { ...middle, outer, inner };
    for (const slice of slices) {
      const centre = centreOf(slice, middle);
      const angle = (slice.from + slice.to) / 2;
      slice.outline = wedge({ ...centre, outer, inner }, slice.from, slice.to);
      slice.spot = spotAt(centre, inner > 0 ? (outer + inner) / 2 : outer * 0.65, angle);
    }
    placeLabels(series, slices);
  },

  paint(series, paints) {
    const { borderColor, borderWidth = 0 } = series.settings;
    const { x, y, outer } = series.pie ?? { x: 0, y: 0, outer: 0 };
    const disc = { x: x - outer, y: y - outer, width: 2 * outer, height: 2 * outer };
    const slices = series.points.map(({ spot, outline, color }) => {
      // what runs in a circle does so around the whole pie
      const area = isGradient(color) && color.circle ? disc : undefined;
      return spot ? element('path', { d: outline, fill: paints.fill(color, area) }) : '';
    });
    const { rim } = tiltOf(series.chart.spec.chart);
    const rims = rim > 0 ? series.points.map((slice) => paintRimOf(slice, rim, paints)) : [];
    const border = borderWidth > 0 && borderColor && { stroke: paints.fill(borderColor), 'stroke-width': borderWidth };
    return rims.join('') + element('g', { ...border, 'stroke-linejoin': 'round' }, slices.join(''));
  },
};

function paintRimOf(slice: Point, rim: number, paints: Paints): string {
  const { pie } = slice.series;
  if (!pie || !slice.spot) return '';
  return paintRim({ ...pie, ...centreOf(slice, pie) }, slice.from, slice.to, rim, paints.fill(plain(slice.color)));
}

/** Gives each slice its part of the circle, in degrees. */
function shareOut({ points, settings }: Series, middle: Spot): Point[] {
  const total = sum(points, ({ y }) => Math.max(y ?? 0, 0));
  let angle = settings.startAngle ?? 0;
  return points.filter((point) => {
    const share = Math.max(point.y ?? 0, 0) / (total || 1);
    point.percentage = share * 100;
    point.from = angle;
    angle += share * 360;
    point.to = angle;
    point.spot = share > 0 ? middle : undefined;
    return share > 0;
  });
}

/** As large as the labels around it allow. */
function radiusFor(slices: readonly Point[], width: number, height: number): number {
  const outside = slices.filter((slice) => slice.text && distanceOf(slice) > 0);
  fitTexts(
    outside.flatMap(({ text }) => text ?? []),
    width * LONGEST_LABEL,
    height,
  );
  const distance = Math.max(0, ...outside.map(distanceOf));
  const widest = Math.max(0, ...outside.map(({ text }) => text?.width ?? 0));
  const room = Math.min(width / 2 - widest, height / 2) - distance - 4;
  const pulled = Math.max(0, ...slices.map(offsetOf));
  return (
    Math.max(outside.length > 0 ? room : Math.min(width, height) / 2, (Math.min(width, height) / 2) * SMALLEST) - pulled
  );
}

/** Long texts break into lines. Where both sides are too full for that, lines end early instead. */
function fitTexts(texts: readonly ChartText[], width: number, height: number): void {
  const wholes = texts.map(({ text }) => text);
  for (const text of texts) text.text = wrapped(text.text, width, text.font);
  if (sum(texts, (text) => text.height) < 2 * height * CROWDED) return;
  for (const [at, text] of texts.entries()) text.text = shortenedLines(wholes[at] ?? '', width, text.font);
}

function holeIn(innerSize: string | undefined, outer: number): number {
  const size = Number.parseFloat(innerSize ?? '') || 0;
  return Math.min(innerSize?.endsWith('%') ? (outer * size) / 100 : size / 2, outer);
}

/** Slices that are pulled out have moved away from the middle. */
function centreOf(slice: Point, middle: Centre): Centre {
  return { ...middle, ...spotAt(middle, offsetOf(slice), (slice.from + slice.to) / 2) };
}

function offsetOf({ record, series }: Point): number {
  return record.sliced ? (series.settings.slicedOffset ?? 0) : 0;
}

function distanceOf(slice: Point): number {
  return settingsOf(slice).distance ?? DISTANCE;
}

function placeLabels({ pie, chart }: Series, slices: readonly Point[]): void {
  if (!pie) return;
  const labels: BesideLabel[] = [];
  for (const point of slices) {
    const { text } = point;
    const distance = distanceOf(point);
    const spot = besides(point, pie, distance);
    if (text && distance > 0) {
      const middle = spot.y - (leanOf(point) * text.height) / 2; // over the pie texts stand on it, below it they hang
      labels.push({ point, text, side: spot.x < pie.x ? 'left' : 'right', middle });
    } else if (text) Object.assign(text, { x: spot.x, y: spot.y + text.font.size * HALF_DIGIT });
  }
  for (const side of ['left', 'right'] as const) {
    const column = labels.filter((label) => label.side === side);
    for (const label of spread(column, 0, chart.plot.height)) {
      const distance = distanceOf(label.point);
      // as far from the middle as the pie leaves free beside the text
      const above = Math.abs(label.middle - rimBelow(label.point) - pie.y) - label.text.height / 2;
      const height = Math.max(above, 0) / (pie.flatness ?? 1);
      const reach = pie.outer + distance + offsetOf(label.point);
      const aside = Math.sqrt(Math.max(reach ** 2 - height ** 2, 0));
      const corners = [besides(label.point, pie, 0), besides(label.point, pie, distance / 2)] as const;
      const away = Math.max(aside, Math.abs(corners[1].x - pie.x) + 2); // the line never turns back
      putBeside(label, pie.x + (side === 'right' ? away : -away), corners);
    }
  }
}

/** So far from the edge of a slice; for a slice in front, from below its rim. */
function besides(slice: Point, pie: Ring, distance: number): Spot {
  const { x, y } = spotAt(centreOf(slice, pie), pie.outer + distance, (slice.from + slice.to) / 2);
  return { x, y: y + (distance < 0 ? 0 : rimBelow(slice)) };
}

function rimBelow(slice: Point): number {
  return leanOf(slice) < 0 ? tiltOf(slice.series.chart.spec.chart).rim : 0;
}

/** 1 at the top of the pie, -1 at its foot. */
function leanOf({ from, to }: Point): number {
  return Math.cos(((from + to) / 360) * Math.PI);
}
