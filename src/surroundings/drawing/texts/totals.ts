/** The texts over stacked bars and areas. */

import type { Spot } from '../frame';
import type { Stack } from '../stacks';
import type { ChartKind, DrawnTotal, StackTotal, StyledText, TotalLabels } from '../surface';
import { type Font, fontOf, HALF_DIGIT, widthOf } from './fonts';
import { type Anchor, ChartText } from './text';

/**
 * Any other alignment, or none, finds nothing here, and `placeTotal` then chooses the anchor
 * itself.
 */
const ANCHORS: Readonly<Record<string, Anchor>> = { left: 'start', center: 'middle', right: 'end' };
const GAP = 6;

/**
 * These defaults are set after the parent constructor has run, so the real values have to be
 * assigned to the finished object.
 */
export class TotalText extends ChartText implements DrawnTotal {
  stack = '';
  kind: ChartKind = 'column';
  category = 0;
  total = 0;
}

/** Each stack has one total: over what is above 0, or below it where there is nothing else. */
export function labelStacks(stacks: readonly Stack[]): TotalText[] {
  const labels = stacks.flatMap((stack) => writeTotal(stack) ?? []);
  // One text wider than its band turns all the totals, so that they stay alike.
  const isAnyTooWide = labels.some(({ font, said, stack }) => {
    const { spec, chart } = stack.axis;
    return spec.totals?.mayTurn && chart.frame.kind === 'upright' && widthOf(said.text, font) > chart.xAxis.band;
  });
  return labels.map(({ stack, about, font, said }) => {
    const { chart, spec } = stack.axis;
    // A rotation of 0 counts as not given here and falls through to the next choice, in the end to
    // 270 or 0.
    const rotation = said.rotation || spec.totals?.rotation || (isAnyTooWide ? 270 : 0);
    const place = { text: said.text, font, rotation, ...placeTotal(stack, { ...spec.totals, rotation }, font) };
    return Object.assign(new TotalText(chart, 'totals', place), about);
  });
}

function writeTotal(stack: Stack) {
  const { name, category, total, series, axis } = stack;
  const { totals } = axis.spec;
  const { min, max } = axis.chart.xAxis.fitted;
  // Both ends of the fitted range still get their totals.
  if (!totals?.enabled || category < min || category > max) return undefined;
  const about: StackTotal = { stack: name, kind: series.kind, category, total };
  const written = totals.text?.(about) ?? String(total);
  const said: StyledText = typeof written === 'object' ? written : { text: written };
  // An empty text gives no label; the style that comes with a text wins over the common one.
  return said.text ? { stack, about, said, font: fontOf({ ...totals.style, ...said.style }) } : undefined;
}

function placeTotal(
  stack: Stack,
  { verticalAlign, textAlign, rotation = 0, ...shift }: TotalLabels,
  font: Font,
): Spot & { anchor: Anchor } {
  const { axis, series, category } = stack;
  const { frame, xAxis } = axis.chart;
  const middle = xAxis.toPixels(category) + series.slot.start + series.slot.width / 2;
  const foot = frame.spot(middle, axis.toShownPixels(stack.down));
  const tip = frame.spot(middle, axis.toShownPixels(stack.up));
  const anchor = ANCHORS[textAlign ?? ''];
  // These defaults suit upright charts, 6 above the tip. The lying branch reads `shift` itself,
  // because there the gap goes to the right and nothing upwards.
  const { x = 0, y = -GAP } = shift;
  const turned = Math.sin((rotation * Math.PI) / 180);
  if (frame.kind === 'lying') {
    const spot = { x: tip.x + (shift.x ?? GAP), y: tip.y + (shift.y ?? 0) };
    if (turned) return { x: spot.x - turned * font.size * 2 * HALF_DIGIT, y: spot.y, anchor: anchor ?? 'middle' };
    return { x: spot.x, y: spot.y + font.size * HALF_DIGIT, anchor: anchor ?? 'start' };
  }
  // Only a stack with nothing above 0 has its total below. At 270 `turned` is -1, so a text above
  // gets 'start' and runs upwards, while one below gets 'end' and hangs down.
  const isBelow = stack.up === 0 && stack.down < 0;
  // a turned text leads away from its stack
  const away = turned === 0 ? 'middle' : turned < 0 === isBelow ? 'end' : 'start';
  // A turned text has its letters to one side of its foot, so it moves by half a digit to stand
  // centred on the bar.
  const place = { x: tip.x + x - turned * font.size * HALF_DIGIT, anchor: anchor ?? away } as const;
  if (verticalAlign === 'middle') return { ...place, y: (foot.y + tip.y) / 2 + y };
  if (verticalAlign === 'bottom') return { ...place, y: foot.y + y };
  // Below a stack `y` is subtracted, so the usual -6 leads 6 downwards; a level text also goes
  // down by the height of a digit, since its foot is its lower edge.
  return { ...place, y: isBelow ? foot.y + (turned ? 0 : font.size * 2 * HALF_DIGIT) - y : tip.y + y };
}
