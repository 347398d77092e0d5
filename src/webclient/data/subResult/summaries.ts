import { type AggregationType, AVERAGE, MAXIMUM, MINIMUM } from '../dataPage/sharedValues';
import type { GroupedRows } from './groupedRows';

/**
 * Brings the rows' numbers together by group. NaN stands for no value: such a row doesn't count, and a group that has
 * only such rows has no value either. Averages take the weights of the rows; without any, all rows count the same.
 */
export function summarize(
  type: AggregationType,
  numbers: ArrayLike<number>,
  rows: GroupedRows,
  weights?: ArrayLike<number>,
): Float64Array {
  return [AVERAGE, MINIMUM, MAXIMUM].includes(type) ? merge(type, numbers, rows, weights) : sum(numbers, rows);
}

/** Most values are sums. With a loop of their own they take half the time. */
function sum(numbers: ArrayLike<number>, { rows, groups, count }: GroupedRows): Float64Array {
  const results = new Float64Array(count).fill(Number.NaN);
  for (let i = 0; i < rows.length; i++) {
    const value = numbers[rows[i] ?? 0] ?? Number.NaN;
    if (Number.isNaN(value)) continue;
    const group = groups[i] ?? 0;
    const result = results[group] ?? Number.NaN;
    results[group] = Number.isNaN(result) ? value : result + value;
  }
  return results;
}

function merge(
  type: AggregationType,
  numbers: ArrayLike<number>,
  { rows, groups, count }: GroupedRows,
  weights: ArrayLike<number> | undefined,
): Float64Array {
  const results = new Float64Array(count).fill(Number.NaN);
  const weightOf = new Float64Array(count);
  for (let i = 0; i < rows.length; i++) {
    const row = rows[i] ?? 0;
    const value = numbers[row] ?? Number.NaN;
    if (Number.isNaN(value)) continue;
    const group = groups[i] ?? 0;
    const result = results[group] ?? Number.NaN;
    const weight = weights ? weights[row] || 0 : 1; // NaN is no weight
    if (Number.isNaN(result)) {
      results[group] = value;
      weightOf[group] = weight;
    } else if (type === AVERAGE) {
      const before = weightOf[group] ?? 0;
      const total = before + weight;
      results[group] = total > 0 ? (result * before + value * weight) / total : 0;
      if (total > 0) weightOf[group] = total;
    } else {
      results[group] = type === MINIMUM ? Math.min(result, value) : Math.max(result, value);
    }
  }
  return results;
}

/** By row, numbers that don't stand in a column of their own. */
export function collect(
  { rows }: GroupedRows,
  length: number,
  read: (row: number) => number | null | undefined,
): Float64Array {
  const numbers = new Float64Array(length);
  for (const row of rows) numbers[row] = read(row) ?? Number.NaN;
  return numbers;
}
