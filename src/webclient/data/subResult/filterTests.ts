/** Turns a dimension filter into tests on rows. Texts are compared once for each distinct member, never by row. */
import { FiltertoArray, membersIn } from '../filterText/terms';
import type { oJovrelData } from '../resultSet/cell';
import type { Column } from '../resultSet/column';
import { CombinationTree } from './combinationTree';
import { comparable } from './memberKeys';
import type { RowTest } from './rowTests';

/** How filter texts name the dimension columns, by position. Other columns have no name. */
export type FullNames = readonly (string | null | undefined)[];

/** The members that a text names of one column. */
interface Choice {
  position: number;
  column: Column<unknown>;
  keys: ReadonlySet<string>;
}

/** One test for each term. A term whose dimensions are absent has none: every row passes. */
export function filterTests(filter: string, columns: readonly Column<unknown>[], fullNames: FullNames): RowTest[] {
  const names = Array.from(fullNames, (name) => comparable(name ?? ''));
  return FiltertoArray(filter).flatMap(({ aFilter, aF, bNot }) => {
    if (aF.length > 0) return groupTest(aF.map(choicesIn), bNot);
    const [choice] = choicesIn(aFilter); // a term that names several dimensions counts for the first
    return choice ? memberTest(choice.column, ({ Key }) => choice.keys.has(comparable(Key)) !== bNot) : [];
  });

  /** In column order. */
  function choicesIn(text: string): Choice[] {
    const members = membersIn(comparable(text));
    return columns.flatMap((column, position) => {
      const keys = members.filter(({ dimension }) => dimension === names[position]).map(({ key }) => key);
      return keys.length > 0 ? { position, column, keys: new Set(keys) } : [];
    });
  }
}

export function memberTest(column: Column<unknown>, accepts: (member: oJovrelData<unknown>) => boolean): RowTest {
  const { cells, codes } = column;
  const accepted = cells.map(accepts);
  return (row) => accepted[codes[row] ?? -1] === true;
}

/** A row must meet a combination in all columns that it names. One that names none excludes nothing. */
function groupTest(combinations: readonly Choice[][], isExcept: boolean): RowTest[] {
  const trees = new Map<string, CombinationTree>();
  for (const choices of combinations.filter(({ length }) => length > 0 || !isExcept)) {
    const positions = choices.map(({ position }) => position).join();
    const tree = trees.get(positions) ?? new CombinationTree(choices.map(({ column }) => column));
    trees.set(positions, tree);
    tree.add(choices.map(({ keys }) => keys));
  }
  const accepted = [...trees.values()];
  return accepted.length > 0 ? [(row) => accepted.some((tree) => tree.has(row)) !== isExcept] : [];
}
