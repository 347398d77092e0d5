/** The ends of a gauge's scale: a little beyond its values, and easy to read. */
import { attempt } from '../../common/attempt';
import { fmod } from '../../common/forServerPages/serverFunctions';
import { readable } from '../model/readableNumbers';
import { isFromNeedle } from './filling';
import type { oGauge } from './gauge';
import { hasValue } from './needle';
import { trace } from './traces';

type Bounds = [min: number, max: number];

export const scaleBounds = {
  /** Widens and rounds the ends that follow the values, and rounds those that the page has set. */
  PrepareMaxMinVals(this: oGauge): void {
    if (this.iAni != null) return;
    attempt({ PrepareMaxMinVals: () => prepareBounds(this) });
  },
};

function prepareBounds(gauge: oGauge): void {
  const { chartEngine, bMinCalculado, bMaxCalculado, iIndicadorMin, iIndicadorMax, iPorcInc, iPorcDec } = gauge;
  const isDesigned = chartEngine === 2;
  const hasNeedle = { min: isFromNeedle(iIndicadorMin), max: isFromNeedle(iIndicadorMax) };
  const follows = { min: bMinCalculado || hasNeedle.min, max: bMaxCalculado || hasNeedle.max };
  const min = follows.min || (isDesigned && !gauge.bMedidor) ? (gauge.min ?? 0) : 0;
  const max = follows.max ? (gauge.max ?? 0) : 0;
  const more = bMaxCalculado || (isDesigned && hasNeedle.max) ? iPorcInc : 0;
  const less = bMinCalculado || (isDesigned && hasNeedle.min) ? iPorcDec : 0;
  const fitted = (roundsMin: boolean, roundsMax: boolean) =>
    AjustaMaxMin(0, min, max, true, false, more, less, roundsMin, roundsMax);
  const [newMin, newMax] = fitted(gauge.bRedondeaMin, gauge.bRedondeaMax);
  // the page may insist on percentages with the number 0
  if (hasNeedle.max || (hasNeedle.min && (gauge.bMedidor as unknown) !== 0)) gauge.bMedidor = true;

  if (gauge.bMedidor) {
    const [widerMin, widerMax] = fitted(false, false);
    const exact: Bounds = [follows.min ? widerMin : (gauge.min ?? 0), follows.max ? widerMax : (gauge.max ?? 0)];
    if (follows.max) gauge.max = newMax;
    if (follows.min) gauge.min = newMin;
    if (gauge.bRedondeaMax && gauge.max) gauge.max = readable(gauge.max, gauge.max > 0) + 0; // never -0
    if (gauge.bRedondeaMin && gauge.min) gauge.min = readable(gauge.min, gauge.min > 0) + 0;
    keepNeedles(gauge, exact);
  } else if (isDesigned && bMinCalculado && iPorcInc !== 0 && gauge.max === 1 && newMin < 1) gauge.min = newMin;
  trace(gauge, 'Scale', [min, max], [newMin, newMax], [gauge.min, gauge.max]);
}

/** Rounding may not take a needle off the scale: then it goes outwards. */
function keepNeedles(gauge: oGauge, [min, max]: Bounds): void {
  const values = gauge.aNeedles
    .filter((needle) => needle.visible && hasValue(needle))
    .map(({ value }) => Number(value));
  const lower = gauge.min ?? 0;
  const upper = gauge.max ?? 0;
  if (values.some((value) => value > upper && value <= max)) gauge.max = roundedOutwards(max, Math.ceil);
  if (values.some((value) => value < lower && value >= min)) gauge.min = roundedOutwards(min, Math.floor);
}

/** Two digits that count. */
function roundedOutwards(value: number, round: (value: number) => number): number {
  if (value === 0) return 0;
  const unit = 10 ** (Math.floor(Math.log10(Math.abs(value))) - 1);
  return Number((round(Number((value / unit).toPrecision(12))) * unit).toPrecision(12));
}

/**
 * Widens two bounds by these percentages and rounds them to fewer digits. Stored dashboards are laid out for exactly these
 * results, also where they are no round numbers.
 */
export function AjustaMaxMin(
  _Grafica: 0,
  MinVal: number,
  MaxVal: number,
  _bAutEsc: boolean,
  _bMinCERO: boolean,
  iPorcInc: number,
  iPorcDec: number,
  bRedondeaMin: boolean,
  bRedondeaMax: boolean,
): Bounds {
  const widerMin = MinVal * (1 + ((MinVal < 0 ? 1 : -1) * iPorcDec) / 100);
  const isInwards = MaxVal < 0 && widerMin < 0;
  const widerMax = MaxVal * (1 + ((isInwards ? -1 : 1) * iPorcInc) / 100);

  const [scaledMin, minScale] = scaledUp(widerMin);
  const [scaledMax, maxScale] = scaledUp(widerMax);
  const unit = unitFor(wholePart(scaledMin));
  const min = roundedMin(scaledMin, unit) / minScale;
  let max = (scaledMax > 1 ? roundedMax(scaledMax, unit) : turnedMax(scaledMax)) / maxScale;
  if (max === min) max += 1;
  return [bRedondeaMin ? min : widerMin, bRedondeaMax ? max : widerMax];
}

/** Small values are rounded as if they were larger. */
function scaledUp(value: number): [value: number, scale: number] {
  const scale = Math.abs(value) < 10 ? 10_000 : 1;
  const scaled = value * scale;
  return [scaled > 1 ? Math.floor(scaled) : scaled, scale];
}

function wholePart(value: number): string {
  return String(value).split('.', 1).join();
}

/** The whole part without its last digit, if there is a fraction. */
function cutPart(value: number): string {
  const text = String(value);
  return text.includes('.') ? wholePart(value).slice(0, -1) : text;
}

/** Keeps the first two digits, but never less than tens. */
function unitFor(digits: string): number {
  return 10 ** Math.max(digits.length - (Number(digits) < 0 ? 1 : 0) - 2, 1);
}

function roundedMin(value: number, unit: number): number {
  const rest = fmod(value, unit);
  if (rest === 0) return value;
  if (value > 1) return value - rest;
  const size = Math.floor(Math.abs(value)) + unit + (Number(wholePart(value)) > 0 ? -rest : rest);
  return -readable(size, size > 0);
}

/** Up to a multiple of ten or more; what that would lengthen too much grows by a tenth, or not at all. */
function roundedMax(value: number, unitOfMin: number): number {
  const rest = fmod(value, unitOfMin);
  if (rest === 0) return value;
  const rounded = value + Math.abs(unitFor(cutPart(value)) - rest);
  if (value * 1.1 < rounded && value < 100) return value;
  return value * 1.4 < rounded && value < 1000 ? value * 1.1 : rounded;
}

/** What isn't above 1 ends up below 0. */
function turnedMax(value: number): number {
  const digits = cutPart(value);
  const unit = unitFor(digits);
  const rest = fmod(value, unit);
  return -(Math.floor(Math.abs(value)) + unit + (Number(digits) > 0 ? -rest : rest));
}
