/** Finds the columns of a result set that the terms of a filter are about. */
import { FiltertoArray, type JovrelFilter, membersIn, SINGLE } from '../filterText/terms';
import { comparable } from './memberKeys';

/** How filter texts name the dimension columns, by position. Other columns have no name. */
export type FullNames = readonly (string | null | undefined)[];

/**
 * How a filter names the period that rows may start with. Only data in the page can be asked so: no server knows it, and no
 * dimension is called that.
 */
export const PERIOD = '[].[]';

/** The terms of a filter, ready for the rows. */
export function boundTerms(filter: string, fullNames: FullNames): JovrelFilter[] {
  const terms = FiltertoArray(filter);
  bindTerms(terms, fullNames);
  return terms;
}

/** In column order. A term that names several dimensions without being a combination counts for the first. */
export function bindTerms(terms: readonly JovrelFilter[], fullNames: FullNames): void {
  const names = Array.from(fullNames, (name) => comparable(name ?? ''));
  for (const { type, choices } of terms) {
    for (const choice of choices) {
      const members = membersIn(comparable(choice.text));
      const columns = [...names.keys()].filter((column) =>
        members.some(({ dimension }) => dimension === names[column]),
      );
      choice.cols = type === SINGLE ? columns.slice(0, 1) : columns;
      choice.keys = choice.cols.map((column) => {
        return new Set(members.filter(({ dimension }) => dimension === names[column]).map(({ key }) => key));
      });
    }
  }
}
