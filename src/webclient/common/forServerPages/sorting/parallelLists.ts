/** Sorting part of a list in place, with a second list moved in step. */
import { compareValues, type Sortable } from '../../comparators/comparators';

/**
 * Sorts from `begin` up to but not including `end`. As numbers, each entry counts as the whole number it begins with;
 * entries without one go last.
 */
export function quick_sort(
  list: Sortable[],
  begin: number,
  end: number,
  secondList?: unknown[] | null,
  asNumbers = false,
): void {
  const entries = list.slice(begin, end).map((value, index) => ({
    value,
    key: asNumbers ? (leadingNumber(value) ?? Number.POSITIVE_INFINITY) : value,
    second: secondList?.[begin + index],
  }));
  entries.sort((one, other) => compareValues(one.key, other.key));
  for (const [index, { value, second }] of entries.entries()) {
    list[begin + index] = value;
    if (secondList) secondList[begin + index] = second;
  }
}

/**
 * Brings what is greater than the entry at `pivotPosition` behind it, and tells where that entry now stands. As
 * numbers, an entry without one compares with nothing: it goes behind the pivot, and so does everything when it is the
 * pivot.
 */
export function partition(
  list: Sortable[],
  begin: number,
  end: number,
  pivotPosition: number,
  secondList?: unknown[] | null,
  asNumbers = false,
): number {
  const keyAt = (position: number): Sortable => {
    const value = list[position] ?? '';
    return asNumbers ? (leadingNumber(value) ?? Number.NaN) : value;
  };
  const swap = (one: number, other: number): void => {
    swapArray(list, one, other);
    if (secondList) swapArray(secondList, one, other);
  };
  const pivot = keyAt(pivotPosition);
  swap(pivotPosition, end - 1);
  let store = begin;
  for (let position = begin; position < end - 1; position++) {
    if (keyAt(position) <= pivot) swap(store++, position);
  }
  swap(store, end - 1);
  return store;
}

export function swapArray(list: unknown[], one: number, other: number): void {
  [list[one], list[other]] = [list[other], list[one]];
}

function leadingNumber(value: Sortable): number | undefined {
  const number = typeof value === 'number' ? Math.trunc(value) : Number.parseInt(value, 10);
  return Number.isNaN(number) ? undefined : number;
}
