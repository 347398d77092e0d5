/** Whether the data of a table, or of a part of it, are there. */
export const NOT_REQUESTED = 0;
export const LOADED = 1;
export const LOADING = 2;
export type Arrival = typeof NOT_REQUESTED | typeof LOADED | typeof LOADING;
