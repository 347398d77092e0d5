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
import { addAlphaToColor, increase_brightness, makeGradientColor } from './mixing';
import { checkRGB, rgbToHex } from './shownColours';

export const colours = {
  Convert_Hex_To_Dec,
  RGBToHexConvert,
  addAlphaToColor,
  checkRGB,
  decimalColorToHTMLcolor,
  fGetRGB,
  hexToRgb,
  increase_brightness,
  luminance_get,
  makeGradientColor,
  rgbToHex,
  safeSaveGradiant,
  setGradientesLabels,
};
