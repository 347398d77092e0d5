/*
 * Holds a text's place, turn and font, measures the area it covers and writes it as SVG markup.
 * Sizes and boxes are computed anew at each read, so code that shifts `x` or `y` directly can
 * measure again at once. Both boxes start from the level one and pass through `turned`, which uses
 * the same pivot and angle as the painted transform. The functions on plain strings join lines
 * with a newline, which `linesOf` splits again when the text is measured or painted.
 */
import { escapeMarkup } from '../../escapeMarkup';
import type { Chart } from '../chart';
import { element, short } from '../painting/markup';
import type { Layer } from '../painting/scene';
import type { Box, DrawnText, TextPlace } from '../surface';
import { type Font, widthOf } from './fonts';

export type Anchor = 'start' | 'middle' | 'end';

/** In shares of the size. */
export const LINE_HEIGHT = 1.2;
/**
 * Applies to the left and right only; above and below, the ground reaches 1 beyond the text.
 */
const BOX_PADDING = 4;
/** How far letters reach above and below their foot, in shares of the size. A line is higher. */
const ABOVE_FOOT = 0.66;
const BELOW_FOOT = 0.12;

interface TextSpec extends Partial<TextPlace> {
  text: string;
  font: Font;
  anchor?: Anchor;
  backgroundColor?: string;
}

/** A text of a chart. Its foot, that of its first line, stands at its place. */
export class ChartText implements DrawnText {
  text: string;
  x: number;
  y: number;
  /**
   * In degrees, clockwise, around the foot at `x` and `y`.
   */
  rotation: number;
  readonly font: Font;
  anchor: Anchor;
  /** Leads from a shape to the text, as long as nobody moves it. */
  line: { path: string; colour: string; width: number } | undefined;
  readonly #background?: string;
  readonly #chart: Chart;
  readonly #layer: Layer;

  constructor(
    chart: Chart,
    layer: Layer,
    { text, font, anchor, x = 0, y = 0, rotation = 0, backgroundColor }: TextSpec,
  ) {
    this.text = text;
    this.x = x;
    this.y = y;
    this.rotation = rotation;
    this.font = font;
    this.anchor = anchor ?? 'middle';
    this.#background = backgroundColor;
    this.#chart = chart;
    this.#layer = layer;
  }

  get lines(): string[] {
    return linesOf(this.text);
  }

  /**
   * An empty text still has one line, so the maximum is never taken of nothing.
   */
  get width(): number {
    return Math.max(...this.lines.map((line) => widthOf(line, this.font)));
  }

  get height(): number {
    const { ascent, descent, size } = this.font;
    // Lines after the first add 1.2 sizes each: at size 10, three lines are 24 higher than one.
    return ascent + descent + (this.lines.length - 1) * size * LINE_HEIGHT;
  }

  get box(): Box {
    return turned(this.#level(), this);
  }

  /** Around what is seen of the text. */
  get letters(): Box {
    const { size } = this.font;
    // At size 10 one line is 7.8 high and two are 19.8, starting 6.6 above the foot.
    const height = (ABOVE_FOOT + BELOW_FOOT + (this.lines.length - 1) * LINE_HEIGHT) * size;
    return turned({ ...this.#level(), y: this.y - ABOVE_FOOT * size, height }, this);
  }

  /**
   * The connecting line was drawn to the old place, so it goes. Assigning `x` or `y` directly
   * neither drops it nor repaints.
   */
  change(to: Partial<TextPlace>): void {
    Object.assign(this, to);
    this.line = undefined;
    this.#chart.repaint(this.#layer);
  }

  paint(): string {
    if (!this.text) return '';
    const { x, y, rotation, anchor, font, lines } = this;
    const content =
      lines.length === 1
        ? this.lineMarkup(lines[0] ?? '', 0)
        : lines
            .map((line, at) => element('tspan', { x, dy: at && font.size * LINE_HEIGHT }, this.lineMarkup(line, at)))
            .join('');
    const transform = rotation % 360 ? `rotate(${short(rotation)} ${short(x)} ${short(y)})` : undefined;
    const painted = element(
      'text',
      { x, y, 'text-anchor': anchor === 'start' ? undefined : anchor, transform },
      content,
    );
    // The ground comes first because SVG paints in order, and takes the same transform so that
    // both turn together.
    return this.#background ? this.#paintGround(this.#background, transform) + painted : painted;
  }

  /**
   * The result goes into the markup as it is, so an override has to escape its text too.
   */
  protected lineMarkup(line: string, _at: number): string {
    return escapeMarkup(line);
  }

  #paintGround(fill: string, transform: string | undefined): string {
    const { x, y, width, height } = this.#level();
    const place = { x: x - BOX_PADDING, y: y - 1, width: width + 2 * BOX_PADDING, height: height + 2, rx: 3 };
    return element('rect', { ...place, fill, transform });
  }

  /** Around the text before it is turned. */
  #level(): Box {
    const { width, height, x, y, anchor, font } = this;
    // With `x` 100 and a width of 40, the left edge is at 100, 80 or 60 for start, middle and end.
    const left = anchor === 'start' ? x : anchor === 'middle' ? x - width / 2 : x - width;
    return { x: left, y: y - font.ascent, width, height };
  }
}

/** Texts with the same font share its attributes. */
export function paintTexts(texts: readonly ChartText[]): string {
  let markup = '';
  for (let start = 0; start < texts.length; ) {
    const font = texts[start]?.font;
    let end = start;
    let content = '';
    // Only neighbours with the very same font object share a group, which keeps the painting
    // order. The first text of a run matches itself, so the outer loop moves on.
    for (; end < texts.length && texts[end]?.font === font; end++) content += texts[end]?.paint();
    if (content && font) markup += element('g', font.attributes, content);
    start = end;
  }
  return markup;
}

export function linesOf(text: string): string[] {
  // Splits at newlines and at `<br>`, `<br/>` or `<BR />`; any other `<` stays in its line.
  return /[\n<]/.test(text) ? text.split(/<br *\/?>|\n/i) : [text];
}

/** Breaks lines that are wider between words. */
export function wrapped(text: string, width: number, font: Font): string {
  return linesOf(text)
    .flatMap((line) => {
      const lines: string[] = [];
      for (const word of line.split(' ')) {
        const longer = `${lines.at(-1)} ${word}`;
        // The check for a first line comes before measuring, as `longer` begins with "undefined"
        // until there is one. A word wider than the limit gets its own line, unbroken.
        if (lines.length > 0 && widthOf(longer, font) <= width) lines[lines.length - 1] = longer;
        else lines.push(word);
      }
      return lines;
    })
    .join('\n');
}

/** As much of a text as fits. */
export function shortened(text: string, width: number, font: Font): string {
  if (widthOf(text, font) <= width) return text;
  let end = text.length - 1;
  // Measures with the ellipsis included and stops at one character, so in a very narrow space the
  // result may still be too wide.
  while (end > 1 && widthOf(`${text.slice(0, end)}…`, font) > width) end--;
  return `${text.slice(0, end).trimEnd()}…`;
}

/** As much of each line as fits. */
export function shortenedLines(text: string, width: number, font: Font): string {
  return linesOf(text)
    .map((line) => shortened(line, width, font))
    .join('\n');
}

/** Keeps the first words, as many as fit, but at least one. */
export function cut(text: string, width: number, font: Font): string {
  // The first word stays whole even if it is too wide; at the first later word that does not fit,
  // the rest is dropped.
  const [first = '', ...words] = text.split(' ');
  let shown = first;
  for (const word of words) {
    const longer = `${shown} ${word}`;
    if (widthOf(longer, font) > width) return `${shown}...`;
    shown = longer;
  }
  return shown;
}

/**
 * Gives the upright box around the turned corners. A box at -20, -10 of 40 by 12, turned by 90
 * around 0, 0, becomes one at -2, -20 of 12 by 40.
 */
function turned(box: Box, { x, y, rotation }: TextPlace): Box {
  if (rotation % 360 === 0) return box;
  const angle = (rotation * Math.PI) / 180;
  const cos = Math.cos(angle);
  const sin = Math.sin(angle);
  const corners = [0, 1, 2, 3].map((corner) => {
    const right = box.x + (corner % 2) * box.width - x;
    const down = box.y + (corner >> 1) * box.height - y;
    return [x + right * cos - down * sin, y + right * sin + down * cos] as const;
  });
  const xs = corners.map(([at]) => at);
  const ys = corners.map(([, at]) => at);
  const left = Math.min(...xs);
  const top = Math.min(...ys);
  return { x: left, y: top, width: Math.max(...xs) - left, height: Math.max(...ys) - top };
}
