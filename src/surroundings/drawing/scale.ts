import { tickStep } from 'd3-array';
import type { AxisSpec, Range } from './surface';

/** What an axis covers, with a tick after every interval. */
export interface Scale {
  readonly min: number;
  readonly max: number;
  readonly interval: number;
  readonly ticks: readonly number[];
}

/** Room beyond the data, as a share of what they cover. */
export const PADDING = 0.05;
/** More ticks than this can't be meant. */
const MOST_TICKS = 200;
/** Forgives what is lost when fractions are added up. */
const NEARLY = 1e-9;

/** Adds what the axis itself says about these data, and what holds unless it says something. */
export function fittedTo(data: Range | undefined, spec: AxisSpec, padding = PADDING): AxisSpec {
  const scale = Object.entries((data && spec.scaleFor?.(data)) ?? {}).filter(([, value]) => value !== undefined);
  const own: AxisSpec = { ...spec, ...Object.fromEntries(scale) };
  const { min, max, visible = true } = own;
  const onTicks = { startOnTick: visible && min == null, endOnTick: visible && max == null };
  return { minPadding: padding, maxPadding: padding, ...onTicks, ...own };
}

/** Finds the bounds that are not given, and as many ticks as suit the length. */
export function fitScale(spec: AxisSpec, data: Range | undefined, wantedTicks: number): Scale {
  const { min, max } = boundsOf(spec, data);
  const nice = Math.max(Math.abs(tickStep(min, max, wantedTicks)), spec.finestInterval ?? 0) || 1;
  const given = Math.abs(spec.tickInterval ?? 0);
  const interval = given > 0 && (max - min) / given <= MOST_TICKS ? given : nice;
  const start = spec.ticksFromMin ? min : 0;
  const below = (min - start) / interval;
  const above = (max - start) / interval;
  const first = (spec.startOnTick ? Math.floor : Math.ceil)(below + (spec.startOnTick ? NEARLY : -NEARLY));
  const last = (spec.endOnTick ? Math.ceil : Math.floor)(above + (spec.endOnTick ? -NEARLY : NEARLY));
  const tickAt = (place: number) => exact(start + place * interval);
  return {
    min: spec.startOnTick ? tickAt(first) : min,
    max: spec.endOnTick ? tickAt(last) : max,
    interval,
    ticks: Array.from({ length: Math.max(last - first + 1, 0) }, (_, at) => tickAt(first + at)),
  };
}

/** The room beyond the data ends at 0: bars and areas stand there, and what is never negative should not look so. */
function boundsOf(spec: AxisSpec, data: Range = { min: 0, max: 1 }): Range {
  const distance = data.max - data.min || 10 ** Math.floor(Math.log10(Math.abs(data.max) || 1));
  const isFlat = data.max === data.min;
  const below = data.min - distance * (isFlat ? 1 : (spec.minPadding ?? PADDING));
  const above = data.max + distance * (isFlat ? 1 : (spec.maxPadding ?? PADDING));
  const min = spec.min ?? (data.min >= 0 ? Math.max(below, 0) : below);
  const max = spec.max ?? (data.max <= 0 && data.min < 0 ? Math.min(above, 0) : above);
  if (max > min) return { min, max };
  return spec.min == null ? { min: max - distance, max } : { min, max: min + distance };
}

function exact(value: number): number {
  return Number(value.toPrecision(12));
}
