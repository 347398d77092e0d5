/** How an axis of values covers its data: as the definition says, and with numbers that are easily read. */
import type { AxisScale, AxisSpec, Range } from '../../../surroundings/drawing/surface';
import type { oAxis } from '../model/axis';
import type { oChart } from '../model/chart';
import { prettyFloor, readable } from '../model/readableNumbers';
import { plottedValue } from '../model/series';
import { maskOf, unitOf } from '../options/valueTexts';
import { finestStep, isShown, shownFrom } from './finestStep';
import { hasShares, seriesOn } from './seriesOnAxis';

const MOST_TICKS = 25;

interface Scaling {
  readonly axis: oAxis;
  readonly isShare: boolean; // stacks reach up to 100
  readonly hasGaps: boolean; // some points have no value
  readonly isBelowZero: boolean; // all others are less
  readonly hasBars: boolean; // in cells, also areas
  readonly round: typeof readable;
  readonly finest: number; // the smallest step that labels show; 0 without labels
}

/** Trends in cells are nothing but a line, which fills the cell. */
export function valueScale(axis: oAxis, model: oChart): AxisSpec['scaleFor'] {
  if (model.sSparklingType === 'trend' || Number(model.oPyramid?.timeLine.active) === 1) return undefined;
  const { widerBy, type: kind } = model;
  const own = seriesOn(axis, model);
  const values = own.flatMap(({ data }) => [data].flat().map((point) => plottedValue(point)));
  const scaling = {
    axis,
    isShare: hasShares(axis, model),
    hasGaps: values.includes(null),
    isBelowZero: values.every((value) => value === null || value < 0),
    hasBars: own.some(({ type }) => /column|bar/.test(type ?? kind)),
  };
  if (widerBy !== null) {
    const round = (value: number) => value * (1 + widerBy);
    const isLine = /line|step/.test(kind);
    return (data) => fillingCell(scaleFor(data, { ...scaling, hasBars: !isLine, round, finest: 0 }), isLine);
  }
  return (data) => {
    const finest = finestStep(data, maskOf(axis), unitOf(axis, model));
    return { ...scaleFor(data, { ...scaling, round: readable, finest }), finestInterval: finest };
  };
}

function scaleFor(data: Range, scaling: Scaling): AxisScale {
  const { axis, isShare, hasGaps, isBelowZero, hasBars, round, finest } = scaling;
  const { bMinCalc, bMaxCalc, dMin = 0, dMax, minAuto, numSep } = axis;
  const size = Math.max(Math.abs(data.min), Math.abs(data.max));
  if (!bMinCalc && !bMaxCalc) {
    const tickInterval = size / axis.step > MOST_TICKS ? undefined : axis.step;
    const max = isBelowZero && data.max <= 0 && dMin < 0 && !axis.step ? 0 : dMax; // they hang from the end of the axis
    return { min: dMin, max, tickInterval, startOnTick: false, endOnTick: false };
  }
  const isFree = bMaxCalc && !isShare;
  if (isFree && !bMinCalc && !axis.step && numSep <= 0) return dMin !== 0 && dMin <= data.min ? { min: dMin } : {};

  const lowest = bMaxCalc && data.min < 0 ? Math.min(dMin, data.min) : dMin;
  const smallest = isShare ? data.min : (minAuto ?? 0);
  let min = bMinCalc ? lowerBound(smallest, round) : lowest;
  let max = bMaxCalc ? (isShare ? 100 : undefined) : dMax;
  let step: number | undefined = axis.step;
  const ticks = size / step;
  if (!step || ticks > MOST_TICKS || (ticks < 1 && isFree))
    step = isFree ? round(size / 5, true, size <= 100, true) || size / 5 : undefined;
  if (numSep > 0) [step, max] = separate(data.max, min, numSep - 1, isShare, round, finest);
  if (step && min > 0) [min, step] = beginAtStep(min, step, bMinCalc ? size : undefined, numSep > 0, round);
  else if (step && bMinCalc && !axis.step && numSep <= 0)
    step = stepFromBelow(round(smallest, false), step, size, round, finest);
  if (step && hasGaps && bMinCalc) min = prettyFloor((isShare ? data.min : (minAuto ?? data.min)) / step) * step;
  // an axis that begins at the end of a bar would hide it
  if (hasBars && bMinCalc && min > 0) min = Math.min(min, smallest * 0.999);
  return { min, max, tickInterval: step && (step === axis.step || isShown(step, finest)) ? step : undefined };
}

/** Below 0 it goes on to the next readable number, so that nothing is cut off. */
export function lowerBound(value: number, round = readable): number {
  if (round !== readable) return round(value, false);
  if (Math.abs(value) < 1) return inTwoDigits(value, Math.floor);
  return value <= -10 ? prettyFloor(value) : round(value, false);
}

/** A fraction with two digits that count. */
export function inTwoDigits(fraction: number, round: (value: number) => number): number {
  if (fraction === 0) return 0;
  const places = 1 - Math.floor(Math.log10(Math.abs(fraction)));
  return Number(`${round(Number((fraction * 10 ** places).toPrecision(12)))}e-${places}`);
}

/** So many parts of the axis have ticks at their ends; there are more when the greatest value needs them. */
function separate(
  greatest: number,
  min: number,
  parts: number,
  isShare: boolean,
  round: typeof readable,
  finest: number,
): [step: number | undefined, max: number | undefined] {
  const needed = isShare ? 100 : greatest * 1.05;
  const part = (length: number, times: number) =>
    shownFrom(round(length / times, true, false) || length / times, finest);
  const step = part(greatest - min, Math.max(parts, 1));
  if (step <= 0) return [undefined, undefined];
  if (step * parts >= needed) return [step, isShare ? 100 : step * parts || undefined];
  const more = Math.ceil(needed / step) - parts;
  const max = isShare ? 100 : step * (parts + more);
  const wider = parts > 0 && more > 1 ? part(max - min, parts) : step;
  return [wider * parts * 1.05 < max ? wider : step, max];
}

/** A scale that begins near its first tick begins there. An automatic one leaves the smallest bars some height. */
function beginAtStep(
  min: number,
  step: number,
  size: number | undefined,
  hasParts: boolean,
  round: typeof readable,
): [min: number, step: number] {
  const asStep = (start: number) => (start > 100 ? round(start, false, false, true) : start);
  const own = min < step && min * 1.3 > step ? asStep(min) : step;
  if (size === undefined || (own <= min * 1.5 && own !== min)) return [min, own];
  const start = own === min ? min * 0.9 : min;
  return [start, !hasParts && size / start < 10 ? asStep(start) : own];
}

/**
 * A scale that goes some way below 0 has a tick near its start, if that leaves a handy number of them. Where labels show
 * the usual step, but not this smaller one, the usual one stays.
 */
function stepFromBelow(start: number, step: number, size: number, round: typeof readable, finest: number): number {
  const own = start < -100 ? round(-start, false, false, true) : -start;
  const isHidden = own < step && !isShown(own, finest) && isShown(step, finest);
  return size / -start > 2 && size / own <= MOST_TICKS && !isHidden ? own : step;
}

/** In a cell there is no room for more than the values. */
function fillingCell({ min, ...scale }: AxisScale, isLine: boolean): AxisScale {
  const lower = isLine && min ? min - Math.abs(min) * 0.03 : min;
  return { ...scale, min: lower, startOnTick: !isLine, endOnTick: false };
}
