/** What the panel is asked to show: a component, several together, or a column or row of a table. */

/**
 * What was pressed in a table: its type (rows have theirs negated), its id, and that of the table. Menus tell besides
 * what its own page is to know of it; without that the table's page shows.
 */
export type ColumnInfo = readonly unknown[];

export interface Subject {
  /** The code of the component's type, or "multi" for all that is selected. */
  type: string;
  number: string;
  /** Empty for the component itself. */
  column: ColumnInfo;
}

/** All that is selected together. */
export const SEVERAL = 'multi';

/** By this the panel knows what it shows. */
export function keyOf({ type, number, column }: Subject): string {
  const key = `${type}_${number}`;
  return column.length > 0 ? [key, ...column].join('_XWColInfo_') : key;
}
