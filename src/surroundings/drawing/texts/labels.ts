/** The texts at points. */

import { plain } from '../paint';
import type { Point, Series } from '../series';
import { isStacking } from '../stacks';
import type { DataLabelSettings, StyledText } from '../surface';
import { type Font, fontOf, HALF_DIGIT } from './fonts';
import { type Anchor, ChartText } from './text';

/** Beside a lying bar. */
const GAP = 5;

export function labelPoints(series: Series): ChartText[] {
  return series.points.flatMap((point) => {
    const text = writeLabel(point);
    return text ? Object.assign(text, placeLabel(point, text.font)) : [];
  });
}

/** The label of a point that has one; where it stands is still to be said. */
export function writeLabel(point: Point): ChartText | undefined {
  point.text = undefined;
  const { enabled, text: write, style, backgroundColor } = settingsOf(point);
  if (!point.spot || point.isOutside || !enabled) return undefined;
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
function placeLabel(point: Point, font: Font): Place {
  const { x: aside = 0, y, verticalAlign, share, ...settings } = settingsOf(point);
  const { series } = point;
  const rotation = Number(settings.rotation) || 0;
  const turned = Math.sin((rotation * Math.PI) / 180);
  const rise = -(font.ascent + font.descent) / 3;
  const { x, y: tip } = point.spot ?? { x: 0, y: 0 };
  const isBelow = (point.y ?? 0) < 0 && series.style.standsOnZero;
  const place = { rotation, x: x + aside - turned * font.size * HALF_DIGIT, anchor: 'middle' } as const;
  const beside = tip + font.size * HALF_DIGIT;

  const { frame } = series.chart;
  if (share !== undefined && frame.kind === 'lying') return { ...place, x: frame.height * share, y: beside };
  if (share !== undefined && frame.kind === 'upright') return { ...place, y: frame.height * (1 - share) };
  if (verticalAlign !== 'top' && series.style.family === 'bars' && isStacking(series)) {
    const middle = middleOf(point);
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

function middleOf({ series, x, from, to }: Point) {
  const { frame, xAxis } = series.chart;
  const [foot, tip] = [series.yAxis.toPixels(from), series.yAxis.toPixels(to)];
  return frame.spot(xAxis.toPixels(x) + series.slot.start + series.slot.width / 2, (foot + tip) / 2);
}
