import { plain } from './paint';
import type { TextStyle } from './surface';

/** How a text is set, with the measures that follow from it. */
export interface Font {
  readonly size: number;
  /** From the foot of the letters to the top and the bottom of a line. */
  readonly ascent: number;
  readonly descent: number;
  readonly colour: string;
  readonly css: string;
  readonly attributes: Readonly<Record<string, string | number | undefined>>;
}

/** Half as high as digits, in shares of their size: what puts them beside the middle of something. */
export const HALF_DIGIT = 0.32;

const FAMILY = 'Calibri, "Segoe UI", system-ui, sans-serif';
const SIZE = 12;
const COLOUR = '#475569';

const brush = document.createElement('canvas').getContext('2d');
const metrics = new Map<string, Pick<Font, 'ascent' | 'descent'>>();
let widths = new Map<string, number>();

export function fontOf(style: TextStyle = {}): Font {
  const size = Number.parseFloat(style.fontSize ?? '') || SIZE;
  const family = style.fontFamily ? `${style.fontFamily}, ${FAMILY}` : FAMILY;
  const css = `${style.fontStyle ?? 'normal'} ${style.fontWeight ?? 'normal'} ${size}px ${family}`;
  const colour = style.color ? plain(style.color) : COLOUR;
  const attributes = {
    fill: colour,
    'font-family': family,
    'font-size': size,
    'font-weight': style.fontWeight,
    'font-style': style.fontStyle,
    'text-decoration': style.textDecoration,
  };
  return { size, colour, css, attributes, ...metricsOf(css, size) };
}

function metricsOf(css: string, size: number): Pick<Font, 'ascent' | 'descent'> {
  const known = metrics.get(css);
  if (known) return known;
  const measured = measure('A', css);
  const found = {
    ascent: measured?.fontBoundingBoxAscent ?? size,
    descent: measured?.fontBoundingBoxDescent ?? size / 4,
  };
  metrics.set(css, found);
  return found;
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
