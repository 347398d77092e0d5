/** Texts whose markup may say how they look. Whatever else it says has no effect. */
import { escapeMarkup } from '../../escapeMarkup';
import type { Chart } from '../chart';
import { element } from '../painting/markup';
import type { TextPlace, TextStyle } from '../surface';
import { type Font, fontOf, widthOf } from './fonts';
import { ChartText } from './text';

/** A part of a line that looks the same all along. */
interface Run {
  readonly text: string;
  readonly style: TextStyle;
}
type Line = Run[];

const STYLES: Readonly<Record<string, TextStyle>> = {
  B: { fontWeight: 'bold' },
  STRONG: { fontWeight: 'bold' },
  I: { fontStyle: 'italic' },
  EM: { fontStyle: 'italic' },
  U: { textDecoration: 'underline' },
  S: { textDecoration: 'line-through' },
};
const PARAGRAPHS = 'p, div, h1, h2, h3, h4, h5, h6, li';
const UNSEEN = 'script, style, template, title';

export class FormattedText extends ChartText {
  readonly #style: TextStyle;
  #read = { text: '', lines: [[]] as readonly Line[] };

  constructor(chart: Chart, style: TextStyle = {}, place: Partial<TextPlace> & { text: string }) {
    super(chart, 'title', { ...place, font: fontOf(style) });
    this.#style = style;
  }

  override get lines(): string[] {
    return this.#lines.map((runs) => runs.map(({ text }) => text).join(''));
  }

  override get width(): number {
    const widths = this.#lines.map((runs) => runs.reduce((sum, run) => sum + widthOf(run.text, this.#fontOf(run)), 0));
    return Math.max(...widths);
  }

  protected override lineMarkup(_line: string, at: number): string {
    return (this.#lines[at] ?? [])
      .map((run) => {
        const font = this.#fontOf(run);
        const text = escapeMarkup(run.text);
        return font === this.font ? text : element('tspan', font.attributes, text);
      })
      .join('');
  }

  get #lines(): readonly Line[] {
    if (this.#read.text !== this.text) this.#read = { text: this.text, lines: formattedLines(this.text) };
    return this.#read.lines;
  }

  #fontOf({ style }: Run): Font {
    return fontOf({ ...this.#style, ...style });
  }
}

export function formattedLines(markup: string): readonly Line[] {
  if (!/[<&]/.test(markup)) return markup.split('\n').map((text) => [{ text, style: {} }]);
  const { body } = new DOMParser().parseFromString(markup, 'text/html');
  for (const unseen of body.querySelectorAll(UNSEEN)) unseen.remove();
  for (const lineBreak of body.querySelectorAll('br')) lineBreak.replaceWith('\n');
  for (const paragraph of body.querySelectorAll(PARAGRAPHS)) {
    const before = paragraph.previousSibling;
    const after = paragraph.nextSibling;
    if (before && !before.textContent?.endsWith('\n')) paragraph.before('\n');
    if (after && !after.textContent?.startsWith('\n')) paragraph.after('\n');
  }
  const lines: Line[] = [[]];
  read(body, {}, lines);
  return lines;
}

function read(parent: Node, style: TextStyle, lines: Line[]): void {
  for (const node of parent.childNodes) {
    if (node instanceof HTMLElement) read(node, { ...style, ...styleOf(node) }, lines);
    else if (node instanceof Text) {
      const [first = '', ...others] = node.data.split('\n');
      lines.at(-1)?.push({ text: first, style });
      for (const text of others) lines.push([{ text, style }]);
    }
  }
}

function styleOf(element: HTMLElement): TextStyle {
  const { color, fontSize, fontWeight, fontStyle, textDecoration } = element.style;
  const own = { color: color || element.getAttribute('color'), fontSize, fontWeight, fontStyle, textDecoration };
  return { ...STYLES[element.tagName], ...Object.fromEntries(Object.entries(own).filter(([, value]) => value)) };
}
