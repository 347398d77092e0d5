/** Kinds of places on a table where things are dropped, beside those of columns (`NFT_`). */

export const WHOLE_TABLE = -1;
/** Tables with their periods in a fixed order. */
export const CHRONOLOGICAL_COLUMN = -2;
export const CHRONOLOGICAL_ROW = -3;
/** The column in which such a table names its rows. */
export const ROW_NAMES = -4;
