/** The questions of `getsubData` about one row at a time, for whoever has the rows themselves. */
import { hasPeriods } from '../dataPage/rowLayout';
import type { JovrelFilter } from '../filterText/terms';
import type { JovrelResult, oJovrelDataRows } from '../resultSet/result';
import { bindTerms, type FullNames } from './boundTerms';
import { likeTest } from './likeText';
import { comparable } from './memberKeys';
import { compareDescriptions } from './memberOrder';
import { includesDate, type Periods } from './periods';
import { positionsIn } from './requestedValues';

type Row = oJovrelDataRows<unknown>;

/** Positions of cells, as "1,2" or as a list. */
type Positions = string | readonly number[];

/** How filters name the dimension columns, in their order; the terms learn which of them they test. */
export function getORDimMD(row: Row, terms: readonly JovrelFilter[], fullNames: FullNames): string[] {
  const names = row.Data.flatMap(({ Type }, position) => (Type === 1 ? (fullNames[position] ?? '') : []));
  bindTerms(terms, names);
  return names;
}

/** Whether the row passes all terms and, where a table pivots by period, is of one of its periods. */
export function checkRowFilter(
  { Data: cells }: Row,
  names: readonly string[],
  terms: readonly JovrelFilter[],
  periods: Periods = {},
  isPivoted = false,
): boolean {
  const meets = ({ cols, keys }: JovrelFilter) =>
    cols.every((position, place) => keys[place]?.has(comparable(cells[position]?.Key ?? '')));
  // What names none of the columns lets every row pass, and excludes none.
  const passes = terms.every(({ choices, bNot }) => {
    return bNot ? !choices.some((choice) => choice.cols.length > 0 && meets(choice)) : choices.some(meets);
  });
  if (!passes || !isPivoted || !hasPeriods() || names[0] !== '') return passes;
  return includesDate(periods, cells[0]?.Key ?? '');
}

/** Whether the descriptions of all these members are like the text: "ab%" begins with it, "%ab%" contains it. */
export function checksLikeDesc({ Data: cells }: Row, positions: Positions, like = ''): boolean {
  const isLike = likeTest(like);
  return positionsIn(positions).every((position) => isLike(cells[position]?.Description ?? ''));
}

/** Rows with the same text belong to one group. */
export function getsubDataDimKeys({ Data: cells }: Row, positions: Positions): string {
  return positionsIn(positions)
    .flatMap((position) => cells[position]?.Key ?? [])
    .join('_XWSep_');
}

/** Sorts rows where they stand, from the first to the one before the end: by description, then by key. */
export function OrderBR(
  { Rows: rows }: JovrelResult<unknown>,
  positions: Positions,
  first = 0,
  end = rows.length,
): void {
  const columns = positionsIn(positions);
  const sorted = rows.slice(first, end).sort((one, other) => {
    for (const position of columns) {
      const cell = one.Data[position];
      const otherCell = other.Data[position];
      const order = cell && otherCell ? compareDescriptions(cell, otherCell) : 0;
      if (order !== 0) return order;
    }
    return 0;
  });
  rows.splice(first, sorted.length, ...sorted);
}
