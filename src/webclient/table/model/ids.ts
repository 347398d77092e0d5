import { LAST_PIVOT_TABLE } from '../../common/components/componentTypes';

/** Columns are numbered. A pivot clone has a text: the id of its source, a tab and its member keys. */
export type ColumnId = number | string;
export type RowId = number;

/** Whether the id of a table, "TD7", or of its field for commands, means a pivot table. */
export function Is_TD(id = ''): boolean {
  if (id === '') return true;
  return Number.parseInt(id.replace('Option', '').replace('TD', ''), 10) <= LAST_PIVOT_TABLE;
}
