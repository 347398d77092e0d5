import type { Column } from '../resultSet/column';
import { memberOrder } from './memberOrder';

/** Rows of a result set, each with the number of its group. */
export interface GroupedRows {
  rows: Uint32Array;
  /** Parallel to `rows`. */
  groups: Uint32Array;
  /** Group numbers are below it. */
  count: number;
}

export type RowTest = (row: number) => boolean;

/** Every row, all in one group. */
export function allRows(count: number): GroupedRows {
  const rows = new Uint32Array(count);
  for (let row = 0; row < count; row++) rows[row] = row;
  return { rows, groups: new Uint32Array(count), count: 1 };
}

export function keepRows({ rows, groups, count }: GroupedRows, passes: RowTest): GroupedRows {
  const kept = { rows: new Uint32Array(rows.length), groups: new Uint32Array(rows.length) };
  let length = 0;
  for (let i = 0; i < rows.length; i++) {
    const row = rows[i] ?? 0;
    if (!passes(row)) continue;
    kept.rows[length] = row;
    kept.groups[length++] = groups[i] ?? 0;
  }
  return { rows: kept.rows.subarray(0, length), groups: kept.groups.subarray(0, length), count };
}

/**
 * Groups rows by the members of the columns. Groups are numbered in the order of the first column's members, then the
 * second's, and so on.
 */
export function groupRows(rows: GroupedRows, columns: readonly Column<unknown>[]): GroupedRows {
  return columns.reduce(splitBy, rows);
}

export const NO_ROW = 2 ** 32 - 1;

/** By group, the first of its rows. */
export function firstRows({ rows, groups, count }: GroupedRows): Uint32Array {
  const first = new Uint32Array(count).fill(NO_ROW);
  for (let i = rows.length - 1; i >= 0; i--) first[groups[i] ?? 0] = rows[i] ?? 0;
  return first;
}

/** Parts each group by the members of one more column, in time that grows no faster than the rows. */
function splitBy({ rows, groups, count }: GroupedRows, column: Column<unknown>): GroupedRows {
  const { places, members } = memberOrder(column);
  const { codes } = column;
  const placeOf = new Uint32Array(rows.length);
  for (let i = 0; i < rows.length; i++) placeOf[i] = places[codes[rows[i] ?? 0] ?? 0] ?? 0;
  // Most often the pairs of group and member are few enough for each to have a slot of its own.
  const number = count * members.length <= 8 * rows.length + 1024 ? numberBySlot : numberBySorting;
  return { rows, ...number(groups, count, placeOf, members.length) };
}

type Numbered = Pick<GroupedRows, 'groups' | 'count'>;

function numberBySlot(groups: Uint32Array, count: number, places: Uint32Array, size: number): Numbered {
  const slots = new Uint32Array(groups.length);
  const numbers = new Uint32Array(count * size);
  for (let i = 0; i < groups.length; i++) {
    const slot = (groups[i] ?? 0) * size + (places[i] ?? 0);
    slots[i] = slot;
    numbers[slot] = 1;
  }
  let used = 0;
  for (let slot = 0; slot < numbers.length; slot++) if (numbers[slot] === 1) numbers[slot] = used++;
  for (let i = 0; i < slots.length; i++) slots[i] = numbers[slots[i] ?? 0] ?? 0;
  return { groups: slots, count: used };
}

function numberBySorting(groups: Uint32Array, count: number, places: Uint32Array, size: number): Numbered {
  const numbers = new Uint32Array(groups.length);
  let used = 0;
  let previous = -1;
  for (const entry of sortBy(groups, count, sortBy(places, size))) {
    if (groups[entry] !== groups[previous] || places[entry] !== places[previous]) used++;
    numbers[entry] = used - 1;
    previous = entry;
  }
  return { groups: numbers, count: used };
}

/** The entries in the order of their keys, which are below `size`. Equal ones keep their order. */
function sortBy(keys: Uint32Array, size: number, entries: Iterable<number> = keys.keys()): Uint32Array {
  const starts = new Uint32Array(size + 1);
  for (const key of keys) starts[key + 1] = (starts[key + 1] ?? 0) + 1;
  for (let key = 0; key < size; key++) starts[key + 1] = (starts[key + 1] ?? 0) + (starts[key] ?? 0);
  const sorted = new Uint32Array(keys.length);
  for (const entry of entries) {
    const key = keys[entry] ?? 0;
    const position = starts[key] ?? 0;
    sorted[position] = entry;
    starts[key] = position + 1;
  }
  return sorted;
}
