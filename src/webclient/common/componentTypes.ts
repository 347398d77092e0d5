/** The designer's codes for the types of components, as far as other rooms name them. */
export const FT_TEXT = 10;
export const FT_PHYS_TABLE = 82; // a chronological table
export const FT_PROGRESSBAR = 100;
export const FT_SPINPERIODO = 120; // a period control
export const FT_DIMENSION = 140; // a dimension filter
export const FT_OPERANDO = 141;
export const FT_ANF = 155; // a pivot table
export const FT_OPERANDO_DIVISOR = 161;
export const FT_CHART = 170; // of a table
export const FT_CHARTCELL = 171; // of a value
export const FT_MAP = 180;

/** Tables up to this number are pivot tables, those above show periods in a fixed order. */
export const LAST_PIVOT_TABLE = 100;
