/** Columns are numbered. A pivot clone has a text: the id of its source, a tab and its member keys. */
export type ColumnId = number | string;
export type RowId = number;

/** Whether the data of a table, or of a part of it, are there. */
export const NOT_REQUESTED = 0;
export const LOADED = 1;
export const LOADING = 2;
export type Arrival = typeof NOT_REQUESTED | typeof LOADED | typeof LOADING;
