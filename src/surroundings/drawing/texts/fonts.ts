import { plain } from '../paint';
import type { TextStyle } from '../surface';

/** How a text is set, with the measures that follow from it. */
export interface Font {
  readonly size: number;
  /** From the foot of the letters to the top and the bottom of a line. */
  readonly ascent: number;
  readonly descent: number;
  readonly css: string;
  readonly attributes: Readonly<Record<string, string | number | undefined>>;
}

/** Half as high as digits, in shares of their size: what puts them beside the middle of something. */
export const HALF_DIGIT = 0.32;

const FAMILY = 'Calibri, "Segoe UI", system-ui, sans-serif';
const SIZE = 12;
const COLOUR = '#475569';

const brush = document.createElement('canvas').getContext('2d');
const fonts = new Map<string, Font>();
let widths = new Map<string, number>();

/** The same for the same style, so that texts can tell by their fonts whether they look alike. */
export function fontOf({ fontFamily, fontSize, fontWeight, fontStyle, textDecoration, color }: TextStyle = {}): Font {
  const size = Number.parseFloat(fontSize ?? '') || SIZE;
  const family = fontFamily ? `${fontFamily}, ${FAMILY}` : FAMILY;
  const css = `${fontStyle ?? 'normal'} ${fontWeight ?? 'normal'} ${size}px ${family}`;
  const fill = color ? plain(color) : COLOUR;
  const key = `${css} ${fill} ${textDecoration}`;
  const known = fonts.get(key);
  if (known) return known;
  const lines = measure('A', css);
  const font = {
    size,
    css,
    ascent: lines?.fontBoundingBoxAscent ?? size,
    descent: lines?.fontBoundingBoxDescent ?? size / 4,
    attributes: {
      fill,
      'font-family': family,
      'font-size': size,
      'font-weight': fontWeight,
      'font-style': fontStyle,
      'text-decoration': textDecoration,
    },
  };
  fonts.set(key, font);
  return font;
}

export function widthOf(text: string, { css }: Font): number {
  const key = `${css}\n${text}`;
  const known = widths.get(key);
  if (known !== undefined) return known;
  const width = measure(text, css)?.width ?? 0;
  if (widths.size > 5000) widths = new Map();
  widths.set(key, width);
  return width;
}

function measure(text: string, css: string): TextMetrics | undefined {
  if (!brush) return undefined;
  brush.font = css;
  return brush.measureText(text);
}
