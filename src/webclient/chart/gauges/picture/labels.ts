import { formatNumber } from '../../../common/masks/formatNumber';
import type { oGauge } from '../gauge';
import { trace } from '../traces';
import type { Dial } from './dials';
import type { DialScale } from './scale';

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
    const mask = maskFor(gauge, minorInterval, largest);
    // around a full circle, the last number stands where the first one does
    const written = formatNumber(isCircle && isLast ? scale.min : value, mask).trim();
    const text = written === '-0' ? '0' : written;
    trace(gauge, 'Labels', value, mask, text);
    return gauge.bMedidor || text === '0' || text === '' || text.includes('%') ? text : `${text}%`;
  };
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
