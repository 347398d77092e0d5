/** From the texts of a table's cells to what is plotted. */
import type { oChart } from './chart';

/** A value as it is plotted: an empty one counts as 0. None when the chart, if given, hides zeros or empty values. */
export function castNumVal(
  value: string | number | null | undefined,
  chart?: Pick<oChart, 'bHideAllZeros' | 'bHideAllNulls'> | null,
): number | null {
  if (value === null || value === undefined) return null;
  const text = String(value).trim();
  if (text === '') return chart?.bHideAllNulls ? null : 0;
  if (text === 'null' || text === 'Infinity') return null;
  const number = Number.parseFloat(text);
  return number === 0 && chart?.bHideAllZeros ? null : number;
}

/** Whether the second mask shows more decimals. */
export function HasMoreDec(mask: string | null | undefined, other: string | null | undefined): boolean {
  return Boolean(mask && other) && decimalsOf(other ?? '') > decimalsOf(mask ?? '');
}

function decimalsOf(mask: string): number {
  const point = mask.trim().indexOf('.');
  return point < 0 ? 0 : mask.trim().length - point - 1;
}

const SYMBOLS: Readonly<Record<number, string>> = { 32: 'circle', 3: 'triangle', 0: 'square' };

/** What the code of a marker draws: a symbol, a picture, or nothing. */
export function getSymbol(code: string | number | null | undefined): string | null {
  const text = String(code ?? '');
  if (text.indexOf('url(') > 0) return text;
  const number = Number.parseInt(text, 10);
  return SYMBOLS[number] ?? (number >= 4 && number <= 31 ? 'diamond' : null);
}

/** Adds position by position. Lists of different lengths have no sum: the first is given back. */
export function Arrays_sum(list: readonly number[], other: readonly number[]): readonly number[] {
  return list.length === other.length ? list.map((value, at) => value + (other[at] ?? 0)) : list;
}

export function getMaxOfArray(list: readonly (number | string | null)[]): number {
  return list.reduce<number>((largest, value) => Math.max(largest, Number(value)), Number.NEGATIVE_INFINITY);
}
