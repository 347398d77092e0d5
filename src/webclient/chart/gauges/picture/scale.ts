/** The scale as it is drawn: where it ends, its steps, and in which unit its numbers are. */
import { precisionRound, roundPHP } from '../../../common/masks/decimals';
import type { oGauge } from '../gauge';
import { hasValue } from '../needle';
import { trace } from '../traces';

export interface DialScale {
  min: number;
  /** The last tick. */
  max: number;
  step: number;
  /** What values are divided by, and what says so. */
  divisor: number;
  caption: string;
}

/** What stands for 1 on a scale: on one of percentages a hundredth of the first value, or all of it if that is 1. */
export function unitOf(gauge: oGauge): number {
  const [whole] = gauge.aNeedles;
  return gauge.bMedidor || !whole ? 1 : Number(whole.value) / endOfWhole(gauge);
}

/** Where the first value stands on a scale of percentages: at 100, or at 1 where values have such masks. */
export function endOfWhole({ aNeedles: [whole], chartEngine, bMaxCalculado, max }: oGauge): 1 | 100 {
  const isShare = whole?.format.includes('%') && (chartEngine === 2 || (bMaxCalculado && max === 1));
  return isShare ? 1 : 100;
}

/** Where a value stands, before the scale's divisor. */
export function placeOf(value: number, unit: number): number {
  return unit === 0 ? 0 : value / unit;
}

export function scaleOf(gauge: oGauge): DialScale {
  const { chartEngine, bMaxCalculado } = gauge;
  const [low, high] = [gauge.min ?? 0, gauge.max ?? 0].sort((one, other) => one - other) as [number, number];
  const [caption, divisor] = gauge.getFactor(Math.abs(high) > Math.abs(low) ? high : low);
  const min = low / divisor;
  const top = high / divisor;
  const parts = gauge.numSep || 1;
  const step = top > min ? stepFor(gauge, min, top, divisor) : 1; // nothing but zeros: a scale of single units
  const end = exact(min + step * parts);
  const max = bMaxCalculado || top <= min ? end : top;
  gauge.maxTemp = max * divisor;
  gauge.maxTempScale = gauge.maxTemp;
  if (chartEngine === 2) {
    gauge.step = step;
    gauge.maxTempScale = exact((step * gauge.numSep + min) * divisor);
  }
  gauge.maxTemp = gauge.maxTempScale;
  trace(gauge, 'Scale', { min, max, step, divisor });
  const ticks = Math.ceil(exact((max - min) / step));
  return { min, max: exact(min + ticks * step), step, divisor, caption };
}

function stepFor(gauge: oGauge, min: number, max: number, divisor: number): number {
  const { numSep, chartEngine, bMaxCalculado } = gauge;
  const share = (max - min) / (numSep || 1);
  const isFixedDesign = chartEngine === 2 && !bMaxCalculado;
  const size = Math.abs(max);
  const decimals = isFixedDesign || size <= 5 ? 2 : size < 10 ? 1 : 0;
  let step = precisionRound(share, decimals);
  if (decimals === 0 && step * numSep < max) step = Math.ceil(share);
  if (step * numSep > 2 * max && max > numSep) step = roundPHP(share, 1);
  if (isFixedDesign && step * numSep < max) step += step > 0 ? 0.01 : -0.01;
  const cutsNeedle = (bMaxCalculado || isFixedDesign) && needleBeyond(gauge, (min + step * numSep) * divisor);
  return exact(cutsNeedle || step === 0 ? roundedUp(share, step === 0 ? 6 : decimals) : step);
}

/** Whether a rounded step would take a needle off the scale that the ends have room for. */
function needleBeyond(gauge: oGauge, end: number): boolean {
  const unit = unitOf(gauge);
  return gauge.aNeedles.some((needle) => {
    const place = placeOf(Number(needle.value), unit);
    return needle.visible && hasValue(needle) && place > end && place <= (gauge.max ?? 0);
  });
}

function roundedUp(value: number, decimals: number): number {
  return Math.ceil(exact(value * 10 ** decimals)) / 10 ** decimals;
}

/** Without what is lost when fractions are added up. */
function exact(value: number): number {
  return Number(value.toPrecision(12));
}
