/** The texts at points. */

import type { Spot } from '../frame';
import { plain } from '../paint';
import type { Point, Series } from '../series';
import { isStacking } from '../stacks';
import type { DataLabelSettings, StyledText } from '../surface';
import { fontOf, HALF_DIGIT } from './fonts';
import { type Anchor, ChartText } from './text';

/** Beside a lying bar. */
const GAP = 5;

export function labelPoints(series: Series): ChartText[] {
  const texts = series.points.flatMap((point) => {
    const text = writeLabel(point);
    return text ? [[point, Object.assign(text, placeLabel(point, text))] as const] : [];
  });
  const step = stepOf(series, texts);
  return texts.flatMap(([point, text]) => {
    if (point.x % step === 0) return text;
    point.text = undefined;
    return [];
  });
}

/** Level texts in stacked columns stand at one height: where they are too wide, only some columns have them. */
function stepOf(series: Series, texts: readonly (readonly [Point, ChartText])[]): number {
  const { frame, xAxis } = series.chart;
  if (frame.kind !== 'upright' || series.style.family !== 'bars' || !isStacking(series)) return 1;
  const widest = Math.max(0, ...texts.map(([, { rotation, width }]) => (rotation % 180 === 0 ? width : 0)));
  return Math.max(Math.ceil(widest / xAxis.band), 1);
}

/** The label of a point that has one; where it stands is still to be said. */
export function writeLabel(point: Point): ChartText | undefined {
  point.text = undefined;
  const { enabled, text: write, style, backgroundColor } = settingsOf(point);
  if (!point.spot || point.isOutside || !enabled || isUnseenPart(point)) return undefined;
  const said = write ? write(point) : String(point.y ?? '');
  const own: StyledText = typeof said === 'object' && said ? said : { text: said ?? '' };
  if (!own.text) return undefined;
  const ground = own.backgroundColor ?? backgroundColor;
  point.text = new ChartText(point.series.chart, 'labels', {
    text: own.text,
    font: fontOf(own.style ? { ...style, ...own.style } : style),
    backgroundColor: ground && ground !== 'transparent' ? plain(ground) : undefined,
  });
  return point.text;
}

export function settingsOf({ series, record }: Point): DataLabelSettings {
  const common = series.settings.dataLabels ?? {};
  return record.dataLabels ? { ...common, ...record.dataLabels } : common;
}

interface Place {
  x: number;
  y: number;
  anchor: Anchor;
  rotation: number;
}

/**
 * Over a point, or beside a lying bar; in the middle of what is stacked. Over a point a label stands a third of a line
 * above it; only what `y` says beyond that moves the labels inside bars.
 */
function placeLabel(point: Point, text: ChartText): Place {
  const { x: aside = 0, y, verticalAlign, share, ...settings } = settingsOf(point);
  const { series } = point;
  const { font } = text;
  const rotation = Number(settings.rotation) || 0;
  const turned = Math.sin((rotation * Math.PI) / 180);
  const rise = -(font.ascent + font.descent) / 3;
  const { frame } = series.chart;
  const foot = series.yAxis.toShownPixels(point.from);
  const isFall = (point.y ?? 0) < 0 && series.style.standsOnZero && verticalAlign !== 'top';
  // where the labels of the axis would be in the way, it stands at the other end of the bar
  const isBelow = isFall && (series.style.family !== 'bars' || hasRoomBelow(point, text, turned !== 0));
  const { x, y: tip } = (isFall && !isBelow ? spotIn(point, foot) : point.spot) ?? { x: 0, y: 0 };
  const place = { rotation, x: x + aside - turned * font.size * HALF_DIGIT, anchor: 'middle' } as const;
  const beside = tip + font.size * HALF_DIGIT;

  if (share !== undefined && frame.kind === 'lying') return { ...place, x: frame.height * share, y: beside };
  if (share !== undefined && frame.kind === 'upright') return { ...place, y: frame.height * (1 - share) };
  if (verticalAlign !== 'top' && series.style.family === 'bars' && isStacking(series)) {
    const middle = spotIn(point, (foot + series.yAxis.toShownPixels(point.to)) / 2);
    return {
      ...place,
      x: place.x + middle.x - x,
      y: middle.y + font.size * HALF_DIGIT + (y === undefined ? 0 : y - rise),
    };
  }
  if (frame.kind === 'lying' && series.style.family === 'bars')
    return { ...place, x: x + (isBelow ? -GAP : GAP) + aside, y: beside, anchor: isBelow ? 'end' : 'start' };
  if (verticalAlign === 'top') return { ...place, y: tip + (turned ? 0 : font.ascent) + (y ?? rise) };
  if (isBelow) return { ...place, y: tip + font.size * 2 * HALF_DIGIT - (y ?? rise) };
  return { ...place, y: tip + (y ?? rise) };
}

function hasRoomBelow({ series, to }: Point, { width, font }: ChartText, isTurned: boolean): boolean {
  const isLying = series.chart.frame.kind === 'lying';
  const needed = isLying ? GAP + width : isTurned ? 3 * GAP + width : GAP + font.size;
  return series.yAxis.toPixels(to) > needed;
}

/** A part of a stack may lie beyond what is shown. */
function isUnseenPart({ series, from, to }: Point): boolean {
  if (series.style.family !== 'bars' || !isStacking(series)) return false;
  const { yAxis } = series;
  const middle = (from + to) / 2;
  return (
    yAxis.toShownPixels(from) === yAxis.toShownPixels(to) && yAxis.toShownPixels(middle) !== yAxis.toPixels(middle)
  );
}

/** In the middle of a bar, so far up. */
function spotIn({ series: { chart, slot }, x }: Point, up: number): Spot {
  const { frame, xAxis } = chart;
  return frame.spot(xAxis.toPixels(x) + slot.start + slot.width / 2, up);
}
