import { fGetRGB } from '../../../common/colours/brightness';

/** How bright a fill is to the eye, from 0, black, to 255, white: labels on it are to be read. */
export function brightnessOf(colour: string): number {
  const [red, green, blue] = fGetRGB(colour) ?? [255, 255, 255];
  return 0.299 * red + 0.587 * green + 0.114 * blue;
}
