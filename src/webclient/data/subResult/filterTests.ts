/** Turns a dimension filter into tests on rows. Texts are compared once for each distinct member, never by row. */
import { GROUP, type JovrelFilter } from '../filterText/terms';
import type { oJovrelData } from '../resultSet/cell';
import type { Column } from '../resultSet/column';
import { boundTerms, type FullNames } from './boundTerms';
import { CombinationTree } from './combinationTree';
import { comparable } from './memberKeys';
import type { RowTest } from './rowTests';

/** One test for each term. A term whose dimensions are absent has none: every row passes. */
export function filterTests(filter: string, columns: readonly Column<unknown>[], fullNames: FullNames): RowTest[] {
  const terms = boundTerms(filter, fullNames.slice(0, columns.length));
  return terms.flatMap((term) => (term.type === GROUP ? groupTest(term, columns) : singleTest(term, columns)));
}

export function memberTest(column: Column<unknown>, accepts: (member: oJovrelData<unknown>) => boolean): RowTest {
  const { cells, codes } = column;
  const accepted = cells.map(accepts);
  return (row) => accepted[codes[row] ?? -1] === true;
}

function singleTest({ cols, keys, bNot }: JovrelFilter, columns: readonly Column<unknown>[]): RowTest[] {
  const column = columns[cols[0] ?? -1];
  return column ? [memberTest(column, ({ Key }) => keys[0]?.has(comparable(Key)) !== bNot)] : [];
}

/** A row must meet a combination in all columns that it names. One that names none excludes nothing. */
function groupTest({ choices, bNot }: JovrelFilter, columns: readonly Column<unknown>[]): RowTest[] {
  const trees = new Map<string, CombinationTree>();
  for (const { cols, keys } of choices.filter(({ cols }) => cols.length > 0 || !bNot)) {
    const positions = cols.join();
    const tree = trees.get(positions) ?? new CombinationTree(cols.flatMap((position) => columns[position] ?? []));
    trees.set(positions, tree);
    tree.add(keys);
  }
  const accepted = [...trees.values()];
  return accepted.length > 0 ? [(row) => accepted.some((tree) => tree.has(row)) !== bNot] : [];
}
