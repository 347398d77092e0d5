import { type AggregationType, AVERAGE, MAXIMUM, MINIMUM } from '../dataPage/values';
import type { GroupedRows } from './grouping';

/**
 * Brings the rows' numbers together by group. NaN stands for no value: such a row doesn't count, and a group that has
 * only such rows has no value either. Averages need the weights of the rows.
 */
export function summarize(
  type: AggregationType,
  numbers: ArrayLike<number>,
  { rows, groups, count }: GroupedRows,
  weights: ArrayLike<number> = [],
): Float64Array {
  const isWeighted = type === AVERAGE;
  const results = new Float64Array(count).fill(Number.NaN);
  const weightOf = new Float64Array(count);
  for (let i = 0; i < rows.length; i++) {
    const row = rows[i] ?? 0;
    const value = numbers[row] ?? Number.NaN;
    if (Number.isNaN(value)) continue;
    const group = groups[i] ?? 0;
    const result = results[group] ?? Number.NaN;
    const before = weightOf[group] ?? 0;
    const weight = isWeighted ? (weights[row] ?? 0) : 0;
    results[group] = Number.isNaN(result) ? value : merge(type, result, before, value, weight);
    weightOf[group] = before + weight;
  }
  return results;
}

function merge(type: AggregationType, result: number, before: number, value: number, weight: number): number {
  switch (type) {
    case AVERAGE:
      return before + weight > 0 ? (result * before + value * weight) / (before + weight) : 0;
    case MINIMUM:
      return Math.min(result, value);
    case MAXIMUM:
      return Math.max(result, value);
    default:
      return result + value;
  }
}

/** The rows' numbers that don't stand in a column of their own. */
export function collect(
  { rows }: GroupedRows,
  length: number,
  read: (row: number) => number | null | undefined,
): Float64Array {
  const numbers = new Float64Array(length);
  for (const row of rows) numbers[row] = read(row) ?? Number.NaN;
  return numbers;
}
