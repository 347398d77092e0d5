/** The designer's codes for the types of components, as far as other rooms name them. */
export const FT_TEXT = 10;
export const FT_IMAGE = 20;
export const FT_PHYS_TABLE = 82; // a chronological table
export const FT_PROGRESSBAR = 100;
export const FT_BANNER = 104;
export const FT_ENLAZADOR = 110; // a button or a text with a link
export const FT_CELDAPLUS = 115; // a value
export const FT_SPINPERIODO = 120; // a period control
export const FT_DIMENSION = 140; // a dimension filter
export const FT_OPERANDO = 141;
export const FT_ANF = 155; // a pivot table
export const FT_OPERANDO_DIVISOR = 161;
export const FT_CHART = 170; // of a table
export const FT_CHARTCELL = 171; // of a value
export const FT_GAUGE = 175;
export const FT_LINE = 176;
export const FT_MAP = 180;
export const FT_REPORT = 310;
export const FT_URL = 320;
export const FT_PANEL = 331;
export const FT_HTML = 332;
export const FT_GROUP = 334;
export const FT_SLIDE = 335; // a slide show

/** Tables up to this number are pivot tables, those above show periods in a fixed order. */
export const LAST_PIVOT_TABLE = 100;
