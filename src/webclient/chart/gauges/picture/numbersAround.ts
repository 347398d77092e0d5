/** How large a scale may be, so that the numbers outside of it are whole. */
import { MINOR_TICKS } from '../../../../surroundings/drawing/painting/dial';
import { clearOfArc } from '../../../../surroundings/drawing/texts/axisTexts';
import { fontOf, widthOf } from '../../../../surroundings/drawing/texts/fonts';
import { getGenericFontStyle } from '../../definition/fontStyles';
import type { oGauge } from '../gauge';
import type { ScaleTick } from './labels';
import type { DialScale } from './scale';
import { halfOf } from './sizes';

/** However long they are, it keeps this share of the gauge. */
const SMALLEST = 0.5;

export function numberStyle({ font }: oGauge) {
  return getGenericFontStyle(font ?? '', null, 2);
}

/** From its middle to its line, in pixels. */
export function largestScale(
  gauge: oGauge,
  { min, max, step }: DialScale,
  [startAngle, endAngle]: readonly [start: number, end: number],
  write: (tick: ScaleTick) => string,
  distance: number,
): number {
  if (!gauge.bShowLabels || distance <= 0) return Number.POSITIVE_INFINITY;
  const half = halfOf(gauge);
  const font = fontOf(numberStyle(gauge));
  const parts = Math.round((max - min) / step);
  const radii = Array.from({ length: parts + 1 }, (_, at) => {
    const text = write({ value: min + at * step, isLast: at === parts, minorInterval: step / MINOR_TICKS });
    const angle = startAngle + ((endAngle - startAngle) * at) / parts;
    const width = widthOf(text, font);
    const aside = Math.abs(Math.sin((angle * Math.PI) / 180));
    return (half - width / 2) / Math.max(aside, 0.01) - clearOfArc(distance, angle, width, font, gauge.iArcWidth);
  });
  return Math.max(Math.min(...radii), SMALLEST * half);
}
