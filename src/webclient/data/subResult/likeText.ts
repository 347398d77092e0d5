import type { Column } from '../resultSet/column';
import { memberTest } from './filterTests';
import type { RowTest } from './rowTests';

/** Searches descriptions in any letter case: "ab%" begins with the text, "%ab%" contains it. All columns must match. */
export function likeTests(like: string, columns: readonly Column<unknown>[]): RowTest[] {
  if (like.trim() === '') return [];
  const isAnywhere = like.startsWith('%');
  const search = like.slice(isAnywhere ? 1 : 0, -1).toUpperCase();
  return columns.map((column) => {
    return memberTest(column, ({ Description }) => {
      const description = Description.toUpperCase();
      return isAnywhere ? description.includes(search) : description.startsWith(search);
    });
  });
}
