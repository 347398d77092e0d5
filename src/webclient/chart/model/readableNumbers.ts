/** Bounds and steps of scales that a reader takes in at a glance. */
import { page } from '../../../page';
import './drawingState';

/**
 * A number with two digits that count, or one, away from zero when `isUp`. From 100 on that only cuts digits off, unless
 * it is `careful`: then it goes on to the next such number, with `hasTwoDigits` always, otherwise beyond the margin.
 */
export function readable(value: number, isUp: boolean, hasTwoDigits?: boolean, careful = false, margin = 0.1): number {
  const size = Math.abs(value);
  if (size < 1) return Math.sign(value) * (Math.round(size * 100) / 100);
  if (size < 10) return value;
  if (size < 100) return Math.sign(value) * (isUp ? Math.ceil(size / 5) * 5 : Math.floor(size / 10) * 10);

  const whole = Math.floor(size); // the logarithm of 9999.999999999998 would be 4
  const unit = 10 ** (Math.floor(Math.log10(whole)) - (hasTwoDigits === false ? 0 : 1));
  const base = Math.floor(size / unit) * unit;
  const isBeyond = careful && size > base * (hasTwoDigits ? 1 : 1 + margin) && (hasTwoDigits || isUp);
  return Math.sign(value) * (isBeyond ? base + (isUp ? unit : -unit) : base);
}

/** The same, but who asks for a chart may want scales that keep their odd numbers and are wider by a share. */
export function RedondeaNum(...[value, ...choices]: Parameters<typeof readable>): number {
  const { incScala } = page.objOptions;
  const [isUp, hasTwoDigits, ...others] = choices;
  if (typeof incScala === 'number') return value * (1 + incScala);
  return readable(Number(value), isUp, hasTwoDigits === undefined ? undefined : Boolean(hasTwoDigits), ...others);
}

/** Down to two digits that count; small numbers to a multiple of 10, or of 1. */
export function prettyFloor(value: number): number {
  const size = Math.abs(value);
  const unit = size < 10 ? 1 : size < 1000 ? 10 : 10 ** (Math.floor(Math.log10(size)) - 1);
  return Math.floor(value / unit) * unit;
}
