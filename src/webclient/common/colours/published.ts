/** What pages call of the colours by name. */
import { fGetRGB, luminance_get } from './brightness';
import {
  Convert_Hex_To_Dec,
  decimalColorToHTMLcolor,
  hexToRgb,
  RGBToHexConvert,
  safeSaveGradiant,
} from './conversions';
import { setGradientesLabels } from './gradientPicker';
import { addAlphaToColor, makeGradientColor } from './mixing';

export const colours = {
  Convert_Hex_To_Dec,
  RGBToHexConvert,
  addAlphaToColor,
  decimalColorToHTMLcolor,
  fGetRGB,
  hexToRgb,
  luminance_get,
  makeGradientColor,
  safeSaveGradiant,
  setGradientesLabels,
};
