import type { Column } from '../resultSet/column';
import { memberTest } from './filterTests';
import type { RowTest } from './rowTests';

/** All columns must match. */
export function likeTests(like: string, columns: readonly Column<unknown>[]): RowTest[] {
  if (like.trim() === '') return [];
  const isLike = likeTest(like);
  return columns.map((column) => memberTest(column, ({ Description }) => isLike(Description)));
}

/** Searches descriptions in any letter case: "ab%" begins with the text, "%ab%" contains it. A blank text takes all. */
export function likeTest(like: string): (description: string) => boolean {
  if (like.trim() === '') return () => true;
  const isAnywhere = like.startsWith('%');
  const search = like.slice(isAnywhere ? 1 : 0, -1).toUpperCase();
  return (description) => {
    const searched = description.toUpperCase();
    return isAnywhere ? searched.includes(search) : searched.startsWith(search);
  };
}
