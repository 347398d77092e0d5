/** How wide texts are, before anything is painted: each character is measured once for a font and kept. */
import { page } from '../../../page';
import { GetElementWithId } from '../../common/elements';
import { plainText } from '../../common/markup';

declare module '../../../page' {
  interface PageState {
    /** Widths of characters in whole pixels: "font_calibri_12_false_a" is a plain "a". */
    aFontsWidths: Record<string, number>;
  }
}
page.aFontsWidths ??= {};

/** The same by font, as tables look up millions of characters. */
const widthsByFont = new Map<string, Map<string, number>>();
// What was measured while a font was on its way was measured in another.
document.fonts.addEventListener('loadingdone', () => {
  page.aFontsWidths = {};
  widthsByFont.clear();
});

const MEASURING = 'span_col_width';

/** Gives the page the place in which texts are measured. */
export function provideMeasuring(): void {
  if (GetElementWithId(MEASURING)) return;
  const place = document.createElement('span');
  place.id = MEASURING;
  place.style.cssText = 'visibility:hidden;display:none';
  document.body.append(place);
}

/** The width of a plain text, and two pixels. Without a place to measure in, each character counts as one. */
export function getWidthPix(fontName: string, fontSize: number, text: string, isBold = false): number {
  const font = `font_${fontName}_${fontSize}_${isBold}_`;
  const widths = widthsByFont.get(font) ?? new Map<string, number>();
  widthsByFont.set(font, widths);
  let width = 2;
  for (const character of text) {
    let known = widths.get(character);
    if (known === undefined) {
      known =
        page.aFontsWidths[font + character] ?? measure(character, `${isBold ? 'bold ' : ''}${fontSize}px ${fontName}`);
      if (known !== undefined) {
        widths.set(character, known);
        page.aFontsWidths[font + character] = known;
      }
    }
    width += known ?? 1;
  }
  return width;
}

/** On a canvas, so that nothing has to be laid out. */
function measure(character: string, font: string): number | undefined {
  const place = GetElementWithId(MEASURING);
  const canvas = place?.querySelector('canvas') ?? place?.appendChild(document.createElement('canvas'));
  const drawing = canvas?.getContext('2d');
  if (!drawing) return undefined;
  drawing.font = font;
  return Math.round(Math.ceil(drawing.measureText(character).width * 64) / 64); // pages are laid out in such steps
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
