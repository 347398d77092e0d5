import { formatNumber } from '../../../common/masks/formatNumber';
import { maskForSteps, shownStep } from '../../../common/masks/shownSteps';
import type { oGauge } from '../gauge';
import { trace } from '../traces';
import type { Dial } from './dials';
import { type DialScale, endOfWhole } from './scale';

export interface ScaleTick {
  value: number;
  isLast: boolean;
  /** Between the small ticks. */
  minorInterval: number;
}

/** Writes the numbers of a scale. */
export function labelWriter(
  gauge: oGauge,
  scale: DialScale,
  dials: readonly Dial[],
  isCircle: boolean,
): (tick: ScaleTick) => string {
  const largest = dials.length === 0 ? Infinity : Math.max(...dials.map(({ value }) => value));
  return ({ value, isLast, minorInterval }) => {
    // on a scale of percentages, the first value is all
    const [usual, all] = gauge.bMedidor ? [maskFor(gauge, minorInterval, largest), 1] : ['#0%', endOfWhole(gauge)];
    const mask = distinctMask(usual, scale.step / all);
    // around a full circle, the last number stands where the first one does
    const text = formatNumber((isCircle && isLast ? scale.min : value) / all, mask).trim();
    trace(gauge, 'Labels', value, mask, text);
    const isBare = text === '-0' || (text === '0%' && !gauge.bMedidor && !gauge.sFormat.includes('%'));
    return isBare ? '0' : text;
  };
}

/** Where steps are hardly longer than what the mask shows, rounded numbers would repeat, or skip some. */
function distinctMask(mask: string, step: number): string {
  return shownStep(mask) * 1.5 > step ? maskForSteps(mask, step) : mask;
}

function maskFor(gauge: oGauge, minorInterval: number, largest: number): string {
  const isDesigned = gauge.chartEngine === 2;
  if (gauge.sFormat.indexOf('%') > 0) {
    return minorInterval < 0.0001 ? '#0.000%' : minorInterval < 0.001 ? '#0.00%' : '#0%';
  }
  if (isDesigned) return gauge.bMaxCalculado ? '#,##0' : fractionMask(gauge);
  // small values stand on small scales
  return largest < 5 ? (largest < 1 ? '#0.00' : '#0.0') : '#,##0';
}

function fractionMask({ step, min, max, numSep }: oGauge): string {
  const isFine = !Number.isInteger(step) && ((max ?? 0) - (min ?? 0)) / numSep < 1;
  return isFine ? '#,##0.0#' : '#,##0';
}
