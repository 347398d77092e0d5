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

interface Font {
  name: string;
  size: number;
  isBold: boolean;
  /** By character, as in `aFontsWidths`. */
  widths: Map<string, number>;
  /** Those of the first characters by their codes, as tables look up millions; 0 where it isn't known yet. */
  latinWidths: Uint16Array;
}

const LATIN_CHARACTERS = 256;

/** The last one first: cells below each other mostly have the same. */
let fonts: Font[] = [];
// What was measured while a font was on its way was measured in another.
document.fonts.addEventListener('loadingdone', () => {
  page.aFontsWidths = {};
  fonts = [];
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
  const font = fontWith(fontName, fontSize, isBold);
  let width = 2;
  for (let at = 0; at < text.length; at++) {
    const known = font.latinWidths[text.charCodeAt(at)];
    if (known) {
      width += known;
      continue;
    }
    const character = String.fromCodePoint(text.codePointAt(at) ?? 0);
    width += font.widths.get(character) ?? widthOfNew(character, font) ?? 1;
    at += character.length - 1;
  }
  return width;
}

function fontWith(name: string, size: number, isBold: boolean): Font {
  const isMeant = (font: Font | undefined) => font?.name === name && font.size === size && font.isBold === isBold;
  const [last] = fonts;
  if (last && isMeant(last)) return last;
  const font = fonts.find(isMeant) ?? newFont(name, size, isBold);
  fonts = [font, ...fonts.filter((other) => other !== font)];
  return font;
}

function newFont(name: string, size: number, isBold: boolean): Font {
  return { name, size, isBold, widths: new Map(), latinWidths: new Uint16Array(LATIN_CHARACTERS) };
}

function widthOfNew(character: string, { name, size, isBold, widths, latinWidths }: Font): number | undefined {
  const key = `font_${name}_${size}_${isBold}_${character}`;
  const width = page.aFontsWidths[key] ?? measure(character, `${isBold ? 'bold ' : ''}${size}px ${name}`);
  if (width === undefined) return undefined;
  widths.set(character, width);
  latinWidths[character.charCodeAt(0)] = width; // beyond its end nothing is kept
  page.aFontsWidths[key] = width;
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
  const separator = row === 0 && wraps ? /[\n ]/ : '\n';
  if (separator === '\n' && !text.includes(separator)) return getWidthPix(fontName, fontSize, text, isBold);
  const parts = text.split(separator);
  const longest = parts.reduce((one, other) => (other.length > one.length ? other : one));
  return getWidthPix(fontName, fontSize, longest, isBold);
}
