import type { AxisSpec } from '../../../surroundings/drawing/surface';
import type { oChart } from '../model/chart';
import { readable } from '../model/readableNumbers';
import { lowerBound } from './valueScale';

/** How the axis below dots and bubbles covers their values. */
export function dotScale({ AxisX: axis, Series }: oChart): AxisSpec['scaleFor'] {
  const { bMinCalc, bMaxCalc, dMin = 0, dMax, numSep } = axis;
  const isFree = Boolean(bMinCalc || bMaxCalc);
  const onTicks = { startOnTick: Boolean(bMinCalc), endOnTick: Boolean(bMinCalc) || (isFree && numSep > 0) };
  return (data) => {
    if (bMinCalc && bMaxCalc && Series.oData.length === 1) return { min: 0, max: readable(data.max * 1.2, true) };
    const below = data.min < 0 ? data.min : data.min * (numSep > 0 ? 0.9 : 0.8);
    const fixed = bMaxCalc && data.min < 0 ? Math.min(dMin, data.min) : dMin;
    const min = bMinCalc ? lowerBound(below) : fixed;
    if (numSep > 0 && isFree) {
      const step = partOf(data.max - min, numSep);
      return { min, max: min + step * numSep, tickInterval: step, ...onTicks };
    }
    const tickInterval = bMaxCalc ? readable(data.max / 5, true) : undefined;
    return { min, max: bMaxCalc ? undefined : dMax, tickInterval, ...onTicks };
  };
}

/** A readable length that covers the distance when it is repeated so often. */
function partOf(distance: number, times: number): number {
  const part = readable(distance / times, true, false);
  return part * times < distance ? readable(distance / times, true, true, true) : part;
}
