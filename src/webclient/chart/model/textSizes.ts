import { fontOf, widthOf } from '../../../surroundings/drawing/texts/fonts';
import { LINE_HEIGHT } from '../../../surroundings/drawing/texts/text';
import type { FontStyle } from './labels';

/** The width of a text on one line, or its height, as charts draw it: in whole pixels. */
export function FontWidthPixel(text: string, font?: FontStyle | null, bGetHeight = false): number {
  const set = fontOf(font?.fontSize ? font : { fontFamily: 'arial', fontSize: '12px' });
  return Math.ceil(bGetHeight ? set.size * LINE_HEIGHT : widthOf(text, set));
}
