import { attempt } from '../../common/attempt';
import { roundPHP } from '../../common/masks/decimals';
import { formatNumber } from '../../common/masks/formatNumber';
import type { oGauge } from './gauge';
import type { oNeedle } from './needle';

/** From here on, scales are written in thousands, and then in millions. */
const THOUSANDS = 999;
const MILLIONS = 1_000_000;
/** What is so little beyond the scale still counts as on it. */
const NEARLY = 0.00001;

export const queries = {
  /** For pages, a value of 0 is none. The picture shows it: see `hasNoData`. */
  IsEmpty(this: oGauge): boolean | undefined {
    let isEmpty: boolean | undefined;
    attempt({ IsEmpty: () => (isEmpty = pointing(this).every(({ value }) => value === 0)) });
    return isEmpty;
  },

  /** What the numbers of a scale are divided by, so that they stay short, and what says so. */
  getFactor(maxVal: number, _div?: unknown): [caption: string, divisor: number] {
    const size = Math.abs(maxVal);
    if (size < THOUSANDS) return ['', 1];
    return size < MILLIONS ? ['x1K', 1000] : [`x${formatNumber(1000, '#,##0')}K`, MILLIONS];
  },

  IsBetween(this: oGauge, dVal: number, dMin: number, dMax: number): boolean {
    const [lower, upper] = [Math.min(dMin, dMax), Math.max(dMin, dMax)].map((bound) =>
      roundPHP(bound, this.iDecimals + 5),
    ) as [number, number];
    return (dVal === lower && dVal === 0) || (dVal + NEARLY >= lower && dVal - NEARLY <= upper);
  },
};

/** Whether there is nothing to point at: needles without data are hidden. */
export function hasNoData(gauge: oGauge): boolean {
  return pointing(gauge).length === 0;
}

/** Where needles are parts of the first one, that only stands for the whole. */
function pointing({ aNeedles, bMedidor }: oGauge): oNeedle[] {
  const isWholeFirst = !bMedidor && aNeedles.length > 1;
  const needles = isWholeFirst ? aNeedles.slice(1) : aNeedles;
  return needles.filter(({ visible, value }) => visible && value !== null && value !== '');
}

/** Ascending. */
export function sortNumber(one: number, other: number): number {
  return one - other;
}
