/** The texts over stacked bars and areas. */

import type { Spot } from '../frame';
import type { Stack } from '../stacks';
import type { DrawnTotal, TotalLabels } from '../surface';
import { type Font, fontOf, HALF_DIGIT } from './fonts';
import { type Anchor, ChartText } from './text';

const ANCHORS: Readonly<Record<string, Anchor>> = { left: 'start', center: 'middle', right: 'end' };
const GAP = 6;

export class TotalText extends ChartText implements DrawnTotal {
  stack = '';
  category = 0;
  total = 0;
}

/** Each stack has one total: over what is above 0, or below it where there is nothing else. */
export function labelStacks(stacks: readonly Stack[]): TotalText[] {
  return stacks.flatMap((stack) => {
    const { spec, chart } = stack.axis;
    const { min, max } = chart.xAxis.fitted;
    if (!spec.totals?.enabled || stack.category < min || stack.category > max) return [];
    const about = { stack: stack.name, category: stack.category, total: stack.total };
    const said = spec.totals.text?.(about) ?? String(stack.total);
    const { text, style } = typeof said === 'object' ? said : { text: said, style: undefined };
    if (!text) return [];
    const font = fontOf({ ...spec.totals.style, ...style });
    const place = { text, font, rotation: spec.totals.rotation, ...placeTotal(stack, spec.totals, font) };
    return Object.assign(new TotalText(chart, 'totals', place), about);
  });
}

function placeTotal(
  stack: Stack,
  { verticalAlign, textAlign, ...shift }: TotalLabels,
  font: Font,
): Spot & { anchor: Anchor } {
  const { axis, series, category } = stack;
  const { frame, xAxis } = axis.chart;
  const middle = xAxis.toPixels(category) + series.slot.start + series.slot.width / 2;
  const [foot, tip] = [frame.spot(middle, axis.toPixels(stack.down)), frame.spot(middle, axis.toPixels(stack.up))];
  const anchor = ANCHORS[textAlign ?? ''];
  const { x = 0, y = -GAP } = shift;
  if (frame.kind === 'lying') {
    const beside = shift.y ?? font.size * HALF_DIGIT;
    return { x: tip.x + (shift.x ?? GAP), y: tip.y + beside, anchor: anchor ?? 'start' };
  }
  const place = { x: tip.x + x, anchor: anchor ?? 'middle' } as const;
  if (verticalAlign === 'middle') return { ...place, y: (foot.y + tip.y) / 2 + y };
  if (verticalAlign === 'bottom') return { ...place, y: foot.y + y };
  const isBelow = stack.up === 0 && stack.down < 0;
  return { ...place, y: isBelow ? foot.y + font.size * 2 * HALF_DIGIT - y : tip.y + y };
}
