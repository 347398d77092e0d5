/** The texts along axes of values. */
import type { TickInfo } from '../../../surroundings/drawing/surface';
import { numberFormatter } from '../../common/masks/formatNumber';
import { maskForSteps } from '../../common/masks/shownSteps';
import type { oAxis } from '../model/axis';
import type { oChart } from '../model/chart';
import { hasShares } from '../scales/seriesOnAxis';

export type TickText = (tick: TickInfo) => string;

/** Writes a value in the unit of its axis, with more decimals than its mask has where ticks would read the same. */
export function valueTexts(mask: string, scaleUnit: number): TickText {
  const unit = scaleUnit || 1;
  return ({ value, axis }) => numberFormatter(maskForSteps(mask, axis.tickInterval / unit))(Number(value) / unit);
}

/** In short notation, all labels from the first that needs a decimal on show one. */
export function shortTexts(scaleUnit: number): TickText {
  const whole = valueTexts('Notation,1', scaleUnit);
  const decimal = valueTexts('Notation', scaleUnit);
  let needsDecimal = false;
  return (tick) => {
    if (tick.isFirst) needsDecimal = false;
    const text = (needsDecimal ? decimal : whole)(tick);
    needsDecimal ||= text.indexOf('.') > 0;
    return text;
  };
}

/** What the values of an axis are divided by for its labels. */
export function unitOf(axis: oAxis, model: oChart): number {
  const isShare = hasShares(axis, model) && maskOf(axis).split(';')[0]?.includes('%');
  return (axis.scaleUnit || 1) * (isShare ? 100 : 1);
}

/** Numbers that are small already are not shortened. */
export function maskOf({ format, fmtIndic, maxData2, minData }: oAxis): string {
  if (format.split(';')[0] !== 'Notation' || !fmtIndic || minData === undefined) return format;
  const largest = Math.max(Math.abs(maxData2), Math.abs(minData));
  if (fmtIndic.includes('%') && largest < 100) return fmtIndic;
  return largest < 3 ? '#.0' : format;
}
