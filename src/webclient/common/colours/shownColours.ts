/** Colours as the browser tells them, "rgb(255, 0, 0)", in the form that charts know. */
import { hexColour, RGBToHexConvert } from './conversions';

/** Any other text stays as it is. */
export function checkRGB(sColor: string): string {
  return RGBToHexConvert(sColor, false, true);
}

export function rgbToHex(r: number, g: number, b: number): string {
  return hexColour([r, g, b]);
}
