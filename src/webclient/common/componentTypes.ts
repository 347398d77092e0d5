/** The designer's codes for the types of components, as far as other rooms name them. */
export const FT_TEXT = 10;
export const FT_PHYS_TABLE = 82; // a chronological table
export const FT_SPINPERIODO = 120; // a period control
export const FT_DIMENSION = 140; // a dimension filter
export const FT_ANF = 155; // a pivot table
export const FT_CHART = 170;
export const FT_MAP = 180;
