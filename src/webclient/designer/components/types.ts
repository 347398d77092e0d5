/** The codes of all types of components, which stand in front of their ids: "176_2" is the second line. */
export {
  FT_ANF,
  FT_CHART,
  FT_CHARTCELL,
  FT_DIMENSION,
  FT_MAP,
  FT_OPERANDO,
  FT_OPERANDO_DIVISOR,
  FT_PHYS_TABLE,
  FT_PROGRESSBAR,
  FT_SPINPERIODO,
  FT_TEXT,
} from '../../common/componentTypes';

export const FT_IMAGE = 20;
export const FT_SUPERLINE = 35;
export const FT_RECTANGULO = 40;
export const FT_CIRCULO = 50;
export const FT_ELIPSE = 60;
export const FT_LINK = 103;
export const FT_BANNER = 104;
export const FT_ENLAZADOR = 110; // a button or text with a link
export const FT_CELDAPLUS = 115; // a value cell
export const FT_CELDAPLUS_ADV = 116;
export const FT_CELDAPLUS_TREND = 117;
export const FT_GIF = 142;
export const FT_AREA = 150; // the dashboard as a whole
export const FT_PROGRESS_GAUGE = 162;
export const FT_PROGRESS_IMAGES = 163;
export const FT_GAUGE = 175;
export const FT_LINE = 176;
export const FT_REPORT = 310; // embedded
export const FT_URL = 320; // an embedded web page
export const FT_PANEL = 331;
export const FT_HTML = 332;
export const FT_DIM_GLOBAL = 333; // the dashboard's own filters
export const FT_GROUP = 334;
export const FT_SLIDE = 335; // a slide show
