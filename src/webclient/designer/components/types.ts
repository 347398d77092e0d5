/** All types of components, as the server's pages name them. */
import * as commonTypes from '../../common/components/componentTypes';

const { LAST_PIVOT_TABLE: _, ...named } = commonTypes;

/** Those that the client never asks for stand here alone. */
export const componentTypes = {
  ...named,
  FT_SUPERLINE: 35,
  FT_RECTANGULO: 40,
  FT_CIRCULO: 50,
  FT_ELIPSE: 60,
  FT_LINK: 103,
  FT_CELDAPLUS_ADV: 116,
  FT_CELDAPLUS_TREND: 117,
  FT_GIF: 142,
  FT_AREA: 150, // the dashboard as a whole
  FT_PROGRESS_GAUGE: 162,
  FT_PROGRESS_IMAGES: 163,
  FT_DIM_GLOBAL: 333, // the dashboard's own filters
};
