/** How wide texts are, before anything is painted: each character is measured once for a font and kept. */
import { plainText } from '../../common/markup';

/** By font, the widths of its characters in whole pixels. */
const aFontsWidths = new Map<string, Map<string, number>>();
// What was measured while a font was on its way was measured in another.
document.fonts.addEventListener('loadingdone', () => aFontsWidths.clear());

let drawing: CanvasRenderingContext2D | null = null;

/** The width of a plain text, and two pixels. */
export function getWidthPix(fontName: string, fontSize: number, text: string, isBold = false): number {
  const font = `${isBold ? 'bold ' : ''}${fontSize}px ${fontName}`;
  const widths = aFontsWidths.get(font) ?? new Map<string, number>();
  aFontsWidths.set(font, widths);
  let width = 2;
  for (const character of text) {
    let known = widths.get(character);
    if (known === undefined) {
      known = measure(character, font);
      widths.set(character, known);
    }
    width += known;
  }
  return width;
}

function measure(character: string, font: string): number {
  drawing ??= document.createElement('canvas').getContext('2d');
  if (!drawing) return 1;
  drawing.font = font;
  return Math.round(drawing.measureText(character).width);
}

/** The width of the longest line of a text in markup; in a header that wraps, of its longest word. */
export function get_Width_String(
  markup: string,
  fontSize: number,
  fontName: string,
  row: number,
  isBold = false,
  wraps = false,
): number {
  if (markup === '') return 1;
  const text = markup.endsWith('&nbsp;') ? plainText(markup) : plainText(markup).trimEnd();
  const parts = text.split(row === 0 && wraps ? /[\n ]/ : '\n');
  const longest = parts.reduce((one, other) => (other.length > one.length ? other : one));
  return getWidthPix(fontName, fontSize, longest, isBold);
}
