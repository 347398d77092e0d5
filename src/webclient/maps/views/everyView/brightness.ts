import { fGetRGB } from '../../../common/colours/brightness';

/** How bright a fill is to the eye, from 0, black, to 255, white: labels on it are to be read. */
export function brightnessOf(colour: string): number {
  const [red, green, blue] = fGetRGB(colour) ?? [255, 255, 255];
  return 0.299 * red + 0.587 * green + 0.114 * blue;
}

/** Closer ones are hard to tell apart. */
const LEAST_DIFFERENCE = 125;

/** The colour of a label on this fill: its own, or black or white where that could hardly be read. */
export function readableOn(fill: string, colour: string): string {
  const ground = brightnessOf(fill);
  if (Math.abs(ground - brightnessOf(colour)) >= LEAST_DIFFERENCE) return colour;
  return ground < 128 ? '#ffffff' : '#000000';
}
