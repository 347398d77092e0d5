/** The texts at points. */
import { type Font, fontOf, HALF_DIGIT } from './fonts';
import type { Point, Series } from './series';
import { isStacking } from './stacks';
import type { DataLabelSettings, StyledText } from './surface';
import { type Anchor, ChartText } from './text';

/** Beside a lying bar. */
const GAP = 5;

/**
 * Each point's `text` is set anew here and the same ChartText objects are returned as a list, so a
 * point without a spot, with labels switched off or with empty text ends up with `text` undefined
 * and is missing from the list.
 */
export function labelPoints(series: Series): ChartText[] {
  const { dataLabels } = series.settings;
  const font = fontOf(dataLabels?.style);
  const texts: ChartText[] = [];
  for (const point of series.points) {
    point.text = undefined;
    const settings = settingsOf(point);
    if (!point.spot || !settings.enabled) continue;
    const { text, style, backgroundColor } = textOf(point, settings);
    if (!text) continue;
    // The font made once for the series is reused only if the point brings no style. The check
    // compares object identity, which holds when the record's settings have no `style` key, as the
    // spread then keeps the common object.
    const isCommon = !style && settings.style === dataLabels?.style;
    const place = placeLabel(point, settings, isCommon ? font : fontOf({ ...settings.style, ...style }));
    point.text = new ChartText(series.chart, 'labels', { text, backgroundColor, ...place });
    texts.push(point.text);
  }
  return texts;
}

function settingsOf({ series, record }: Point): DataLabelSettings {
  // The merge is shallow: a `style` in the record replaces the whole common `style` instead of
  // adding to it.
  const common = series.settings.dataLabels ?? {};
  return record.dataLabels ? { ...common, ...record.dataLabels } : common;
}

/** What a point has as its label, and how it looks where that is its own. */
function textOf(point: Point, { text, backgroundColor }: DataLabelSettings): StyledText & { backgroundColor?: string } {
  // Without a `text` callback the label is `y` itself: 0 gives "0", while null gives an empty
  // string, which makes `labelPoints` skip the point.
  const said = text ? text(point) : String(point.y ?? '');
  const own = typeof said === 'object' ? said : undefined;
  const ground = own?.backgroundColor ?? backgroundColor;
  return {
    text: own?.text ?? (typeof said === 'string' ? said : ''),
    style: own?.style,
    backgroundColor: typeof ground === 'string' && ground !== 'transparent' ? ground : undefined,
  };
}

interface Place {
  font: Font;
  x: number;
  y: number;
  anchor: Anchor;
  rotation: number;
}

/**
 * Over a point, or beside a lying bar; in the middle of what is stacked. Over a point a label stands a third of a line
 * above it; only what `y` says beyond that moves the labels inside bars.
 */
function placeLabel(
  point: Point,
  { x: aside = 0, y, verticalAlign, ...settings }: DataLabelSettings,
  font: Font,
): Place {
  const { series } = point;
  const rotation = Number(settings.rotation) || 0;
  const turned = Math.sin((rotation * Math.PI) / 180);
  // Negative because y grows downwards: ascent 9 and descent 3 give -4, four pixels above the tip.
  const rise = -(font.ascent + font.descent) / 3;
  const { x, y: tip } = point.spot ?? { x: 0, y: 0 };
  const isBelow = (point.y ?? 0) < 0 && series.style.standsOnZero;
  const place = { font, rotation, x: x + aside - turned * font.size * HALF_DIGIT, anchor: 'middle' } as const;
  const beside = tip + font.size * HALF_DIGIT;

  if (verticalAlign !== 'top' && series.style.family === 'bars' && isStacking(series)) {
    const middle = middleOf(point);
    // Subtracting `x` swaps the spot's x for that of the middle but keeps `aside` and the shift
    // for rotation. With a rise of -4, a `y` of -4 moves nothing and a `y` of 0 moves the label 4
    // down.
    return {
      ...place,
      x: place.x + middle.x - x,
      y: middle.y + font.size * HALF_DIGIT + (y === undefined ? 0 : y - rise),
    };
  }
  if (series.chart.frame.kind === 'lying' && series.style.family === 'bars')
    return { ...place, x: x + (isBelow ? -GAP : GAP) + aside, y: beside, anchor: isBelow ? 'end' : 'start' };
  if (verticalAlign === 'top') return { ...place, y: tip + font.ascent + (y ?? rise) };
  // Below the foot the offset is mirrored, so a negative `y` pushes the label further down, away
  // from the bar.
  if (isBelow) return { ...place, y: tip + font.size * 2 * HALF_DIGIT - (y ?? rise) };
  return { ...place, y: tip + (y ?? rise) };
}

/**
 * Halves the way between the two ends in pixels, not in values, so the result is the visible
 * middle.
 */
function middleOf({ series, x, from, to }: Point) {
  const { frame, xAxis } = series.chart;
  const [foot, tip] = [series.yAxis.toPixels(from), series.yAxis.toPixels(to)];
  return frame.spot(xAxis.toPixels(x) + series.slot.start + series.slot.width / 2, (foot + tip) / 2);
}
