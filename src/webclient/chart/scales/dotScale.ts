import type { AxisSpec } from '../../../surroundings/drawing/surface';
import type { oChart } from '../model/chart';
import { readable } from '../model/readableNumbers';
import { finestStep, isShown, shownFrom } from './finestStep';
import { inTwoDigits, lowerBound } from './valueScale';

/** How the axis below dots and bubbles covers their values. */
export function dotScale({ AxisX: axis, Series }: oChart): AxisSpec['scaleFor'] {
  const { bMinCalc, bMaxCalc, dMin = 0, dMax, numSep } = axis;
  const isFree = Boolean(bMinCalc || bMaxCalc);
  const onTicks = { startOnTick: Boolean(bMinCalc), endOnTick: Boolean(bMinCalc) || (isFree && numSep > 0) };
  return (data) => {
    const finestInterval = finestStep(data, axis.formatPer || axis.format, axis.scaleUnit);
    if (bMinCalc && bMaxCalc && Series.oData.length === 1) {
      const min = Math.min(lowerBound(data.min * 1.2), 0);
      const max = Math.max(above(data.max * 1.2), 0);
      return { min, max: max > min ? max : undefined, finestInterval };
    }
    const below = data.min < 0 ? data.min : data.min * (numSep > 0 ? 0.9 : 0.8);
    const fixed = bMaxCalc && data.min < 0 ? Math.min(dMin, data.min) : dMin;
    const min = bMinCalc ? lowerBound(below) : fixed;
    if (numSep > 0 && isFree) {
      const step = shownFrom(partOf(data.max - min, numSep), finestInterval);
      return { min, max: min + step * numSep, tickInterval: step, finestInterval, ...onTicks };
    }
    const step = above(Math.max(Math.abs(data.min), Math.abs(data.max)) / 5);
    const tickInterval = bMaxCalc && isShown(step, finestInterval) ? step : undefined;
    return { min, max: bMaxCalc ? undefined : dMax, tickInterval, finestInterval, ...onTicks };
  };
}

function above(value: number): number {
  return Math.abs(value) < 1 ? inTwoDigits(value, Math.ceil) : readable(value, true);
}

/** A readable length that covers the distance when it is repeated so often. */
function partOf(distance: number, times: number): number {
  const length = distance / times;
  if (length < 1) return inTwoDigits(length, Math.ceil);
  const part = readable(length, true, false);
  return part < length ? readable(length, true, true, true) : part;
}
