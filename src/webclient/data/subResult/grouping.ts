import type { Column } from '../resultSet/column';
import { GroupedRows } from './groupedRows';
import { memberOrder } from './memberOrder';
import { ScratchList } from './scratchList';

const groupNumbers = new ScratchList();

/**
 * Groups rows by the members of the columns. Groups are numbered in the order of the first column's members, then the
 * second's, and so on. Takes time in proportion to the rows, however many groups there are.
 */
export function groupRows(rows: Uint32Array, columns: readonly Column<unknown>[]): GroupedRows {
  /** Most often there are few enough combinations of members for each to have a slot of its own. */
  const room = 8 * rows.length + 1024;
  let grouped: Groups = { groups: groupNumbers.ofLength(rows.length).fill(0), count: 1 };
  for (const column of columns) {
    const size = memberOrder(column).members.length;
    if (grouped.count * size > room) grouped = closeGaps(grouped);
    grouped = grouped.count * size > room ? sortInto(grouped, rows, column) : spread(grouped, rows, column);
  }
  const { groups, count } = closeGaps(grouped);
  return new GroupedRows(rows, groups, count);
}

/** The groups of rows so far. Numbers may be unused until the gaps are closed. Each step works on the same list. */
interface Groups {
  groups: Uint32Array;
  count: number;
}

/** Gives each group a number for every member of the column. */
function spread({ groups, count }: Groups, rows: Uint32Array, column: Column<unknown>): Groups {
  const { places, members } = memberOrder(column);
  const { codes } = column;
  const size = members.length;
  for (let i = 0; i < rows.length; i++) groups[i] = (groups[i] ?? 0) * size + (places[codes[rows[i] ?? 0] ?? 0] ?? 0);
  return { groups, count: count * size };
}

function closeGaps({ groups, count }: Groups): Groups {
  const numbers = new Uint32Array(count);
  for (let i = 0; i < groups.length; i++) numbers[groups[i] ?? 0] = 1;
  let used = 0;
  for (let number = 0; number < count; number++) if (numbers[number] === 1) numbers[number] = used++;
  for (let i = 0; i < groups.length; i++) groups[i] = numbers[groups[i] ?? 0] ?? 0;
  return { groups, count: used };
}

/** For more combinations than there is room: sorts the rows by member and group, and counts. */
function sortInto({ groups, count }: Groups, rows: Uint32Array, column: Column<unknown>): Groups {
  const { places, members } = memberOrder(column);
  const memberOf = Uint32Array.from(rows, (row) => places[column.codes[row] ?? 0] ?? 0);
  const numbers = new Uint32Array(groups.length);
  let used = 0;
  let previous = -1;
  for (const entry of sortBy(groups, count, sortBy(memberOf, members.length))) {
    if (groups[entry] !== groups[previous] || memberOf[entry] !== memberOf[previous]) used++;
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
