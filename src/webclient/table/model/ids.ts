/** Columns are numbered. A pivot clone has a text: the id of its source, a tab and its member keys. */
export type ColumnId = number | string;
export type RowId = number;
