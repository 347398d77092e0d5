import { type Font, fontOf, widthOf } from '../../../surroundings/drawing/texts/fonts';
import { LINE_HEIGHT, linesOf, shortenedLines as shortenLines } from '../../../surroundings/drawing/texts/text';
import type { FontStyle } from './textLook';

/** The width of a text on one line, or its height, as charts draw it: in whole pixels. */
export function FontWidthPixel(text: string, font?: FontStyle | null, bGetHeight = false): number {
  const set = fontOfStyle(font);
  return Math.ceil(bGetHeight ? set.size * LINE_HEIGHT : widthOf(text, set));
}

function fontOfStyle(style?: FontStyle | null): Font {
  return fontOf(style?.fontSize ? style : { fontFamily: 'arial', fontSize: '12px' });
}

/** Of all lines the one that needs the most room. */
export function widest(texts: readonly string[], style: FontStyle): string {
  const font = fontOfStyle(style);
  return texts.flatMap(linesOf).reduce((one, other) => (widthOf(other, font) > widthOf(one, font) ? other : one), '');
}

/** As much of each line as has room. */
export function shortenedLines(text: string, width: number, style: FontStyle): string {
  return shortenLines(text, width, fontOfStyle(style));
}
