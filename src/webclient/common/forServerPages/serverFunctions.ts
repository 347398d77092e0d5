/** Small functions that pages know under the names that they have on the server. */
import { sameKey } from '../values/sameKey';
import { myReplace } from './trimAndReplace';

export function isset(...values: unknown[]): boolean {
  if (values.length === 0) throw new Error('Empty isset');
  return values.every((value) => value !== undefined && value !== null);
}

/** The position of the first occurrence, or false: 0 is a position. */
export function strpos(text: unknown, search: string, start = 0): number | false {
  const position = String(text).indexOf(search, start);
  return position < 0 ? false : position;
}

export function str_repeat(text: string, count: number): string {
  return text.repeat(Math.max(0, count));
}

/** As `myReplace`, in the order that pages know from the server. */
export function str_replace(search: string, replacement: string, text: string): string {
  return myReplace(text, search, replacement);
}

export function ucFirst(value: unknown): string {
  const text = String(value);
  return text.charAt(0).toUpperCase() + text.slice(1);
}

/** The index of the first value that is the same key, or -1. */
export function array_search(value: unknown, list: readonly unknown[]): number {
  return list.findIndex((entry) => sameKey(entry, value));
}

/** The remainder with the sign of the dividend. */
export function fmod(dividend: number, divisor: number): number {
  return dividend % divisor;
}

export function iif<Then, Else>(condition: unknown, whenTrue: Then, whenFalse: Else): Then | Else {
  return condition ? whenTrue : whenFalse;
}

export { iif as IIF };

/** Stands in the markup of pages where nothing is to happen. */
export function eas(): void {}
