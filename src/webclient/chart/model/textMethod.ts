/** Scripts of pages measure a text by asking the text itself. */
import type { FontStyle } from './textLook';
import { FontWidthPixel } from './textSizes';

/** A size without a unit is in pixels, and is noted so for the next text. */
function measured(
  this: string,
  font?: (Omit<FontStyle, 'fontSize'> & { fontSize?: string | number }) | null,
  bGetHeight = false,
) {
  if (font?.fontSize) font.fontSize = `${Number.parseInt(String(font.fontSize), 10)}px`;
  return FontWidthPixel(String(this), font as FontStyle, bGetHeight);
}

Object.defineProperty(String.prototype, 'FontWidthPixel', { value: measured, configurable: true, writable: true });
