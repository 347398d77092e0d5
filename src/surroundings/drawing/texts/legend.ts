/** The box that tells which series, or which slice, has which colour. */
import { escapeMarkup } from '../../escapeMarkup';
import type { Chart } from '../chart';
import { isSeen, type Paint } from '../paint';
import { element } from '../painting/markup';
import type { Paints } from '../painting/paints';
import type { Point } from '../series';
import type { DrawnLegend, LegendSpec, TextStyle } from '../surface';
import { type Font, fontOf, HALF_DIGIT, widthOf } from './fonts';
import { ChartText, paintTexts, shortened } from './text';

/** Between the legend and the edge of the chart. */
const EDGE = 10;
/** Of the chart's height, for a legend above or below the plot. */
export const MOST_OF_HEIGHT = 0.5;
const PADDING = 4;
const BETWEEN_ITEMS = 16;
const SYMBOL_WIDTH = 10;
const SYMBOL_GAP = 5;

interface Item {
  readonly name: string;
  /** What it stands for, where that is more than it says. Whoever points at it reads this. */
  readonly whole?: string;
  readonly paint: Paint;
  readonly width: number;
  x: number;
  y: number;
}

/** It stays where others put it, also when the chart is arranged again. */
export class Legend implements DrawnLegend {
  x: number;
  y: number;
  width: number;
  readonly height: number;
  readonly widestItem: number;
  readonly #font: Font;
  readonly #items: readonly Item[];

  constructor(
    readonly chart: Chart,
    readonly spec: LegendSpec,
  ) {
    this.#font = fontOf(spec.itemStyle ?? undefined);
    const items = readItems(chart, spec, this.#symbolRoom, this.#font);
    this.widestItem = Math.max(0, ...items.map(({ width }) => width));
    const rowHeight = rowHeightOf(this.#font);
    // the chart may have become smaller since its legend was given this height
    const most = spec.height ? Math.min(spec.height, MOST_OF_HEIGHT * chart.height) : chart.height - 2 * EDGE;
    const room = Math.min(most, chart.roomOfLegend ?? most);
    const mostRows = rowsIn(room, rowHeight);
    // nor may it still have the width that was meant for the legend
    const across = spec.width && spec.width < chart.width ? spec.width : chart.width - 2 * EDGE;
    const { width, rows, seen } =
      spec.layout === 'vertical'
        ? putInColumns(items, spec.width || chart.width / 2, mostRows, rowHeight)
        : putInRows(items, spec, across, mostRows, rowHeight);
    this.#items = endingInRest(items, seen);
    this.width = width + 2 * PADDING;
    this.height = rows * rowHeight + PADDING;
    this.x = (spec.x ?? 0) + sideways(spec.align, chart.width - this.width);
    this.y = (spec.y ?? 0) + sideways(spec.verticalAlign, chart.height - this.height);
    Object.assign(this, chart.kept.legend);
  }

  change(to: { x?: number; y?: number; width?: number }): void {
    Object.assign(this, to);
    Object.assign(this.chart.kept.legend, to);
    this.chart.repaint('legend');
  }

  /** Where its frame begins, or else its texts. */
  get top(): number {
    return this.y + (this.spec.borderWidth ? 0 : PADDING / 2);
  }

  paint(paints: Paints): string {
    const { backgroundColor, borderColor, borderWidth = 0, borderRadius = 0 } = this.spec;
    const ground = element('rect', {
      width: this.width,
      height: this.height,
      rx: borderRadius,
      fill: paints.fill(backgroundColor ?? 'none'),
      stroke: borderWidth && borderColor ? paints.fill(borderColor) : undefined,
      'stroke-width': borderWidth || undefined,
    });
    const symbols = this.#items.map((item) => this.#paintSymbol(item, paints)).join('');
    const texts = this.#items.map((item) => this.#paintText(item)).join('');
    return element('g', { transform: `translate(${this.x} ${this.y})` }, ground + symbols + texts);
  }

  get #symbolRoom(): number {
    return (this.spec.symbolWidth ?? SYMBOL_WIDTH) + SYMBOL_GAP;
  }

  #paintSymbol({ x, y, paint }: Item, paints: Paints): string {
    const { symbolWidth: width = SYMBOL_WIDTH, symbolRadius = SYMBOL_WIDTH } = this.spec;
    const top = y - this.#font.size * HALF_DIGIT - SYMBOL_WIDTH / 2;
    const rx = Math.min(symbolRadius, SYMBOL_WIDTH / 2);
    return element('rect', { x, y: top, width, height: SYMBOL_WIDTH, rx, fill: paints.fill(paint) });
  }

  #paintText({ name: text, whole, x, y }: Item): string {
    const place = { x: x + this.#symbolRoom, y, anchor: 'start' } as const;
    const painted = paintTexts([new ChartText(this.chart, 'legend', { text, ...place, font: this.#font })]);
    return whole ? element('g', {}, element('title', {}, escapeMarkup(whole)) + painted) : painted;
  }
}

/** How high a legend is that has no room left for another row. */
export function fullHeight(room: number, style: TextStyle): number {
  const rowHeight = rowHeightOf(fontOf(style));
  return rowsIn(room, rowHeight) * rowHeight + PADDING;
}

function rowHeightOf({ ascent, descent }: Font): number {
  return ascent + descent + PADDING;
}

function rowsIn(room: number, rowHeight: number): number {
  return Math.max(1, Math.floor((room - PADDING) / rowHeight));
}

/** Those of the series, or of their points where these have names. What can't be seen, or has no name, isn't listed. */
function readItems(chart: Chart, { itemWidth }: LegendSpec, symbolRoom: number, font: Font): Item[] {
  const longest = (itemWidth || chart.width - 2 * EDGE - 2 * PADDING) - symbolRoom;
  return chart.series
    .filter(({ isVisible, settings }) => isVisible && (settings.showInLegend ?? true))
    .sort((one, other) => (one.spec.legendIndex ?? one.index) - (other.spec.legendIndex ?? other.index))
    .flatMap((series): readonly Pick<Point, 'name' | 'color'>[] =>
      series.style.hasNamedPoints
        ? series.points.filter(({ record }) => record.showInLegend !== false)
        : [{ name: series.spec.name, color: series.color }],
    )
    .filter(({ name, color }) => name.trim() && isSeen(color))
    .map(({ name: whole, color: paint }) => {
      const name = shortened(whole, longest, font);
      const item = { name, paint, width: symbolRoom + widthOf(name, font), x: 0, y: 0 };
      return name === whole ? item : { ...item, whole };
    });
}

/** The last item that is seen tells how many more there are. */
function endingInRest(items: readonly Item[], seen: number): readonly Item[] {
  const last = items[seen - 1];
  if (!last || seen === items.length) return items;
  const others = items.slice(seen - 1);
  const whole = others.map((item) => item.whole ?? item.name).join('\n');
  return [...items.slice(0, seen - 1), { ...last, name: `+${others.length}`, whole, paint: 'none' }];
}

interface Placing {
  readonly width: number;
  readonly rows: number;
  /** So many items have room. */
  readonly seen: number;
}

/** Items stand below one another, in several columns when they are too many. */
function putInColumns(items: readonly Item[], room: number, mostRows: number, rowHeight: number): Placing {
  const columnWidth = Math.max(0, ...items.map(({ width }) => width)) + BETWEEN_ITEMS;
  const needed = Math.ceil(items.length / mostRows);
  const columns = Math.max(1, Math.min(needed, Math.floor(room / columnWidth)));
  const rows = Math.min(Math.ceil(items.length / columns), mostRows);
  for (const [at, item] of items.entries()) {
    item.x = PADDING + Math.floor(at / rows) * columnWidth;
    item.y = ((at % rows) + 1) * rowHeight - PADDING / 2;
  }
  return { width: columns * columnWidth - BETWEEN_ITEMS, rows, seen: Math.min(items.length, columns * rows) };
}

/** Items follow one another. */
function putInRows(
  items: readonly Item[],
  spec: LegendSpec,
  room: number,
  mostRows: number,
  rowHeight: number,
): Placing {
  let x = 0;
  let rows = items.length > 0 ? 1 : 0;
  let width = 0;
  let seen = 0;
  for (const item of items) {
    const itemWidth = spec.itemWidth || item.width + BETWEEN_ITEMS;
    if (x > 0 && x + item.width > room) {
      if (rows === mostRows) break;
      x = 0;
      rows++;
    }
    item.x = PADDING + x;
    item.y = rows * rowHeight - PADDING / 2;
    width = Math.max(width, x + item.width);
    x += itemWidth;
    seen++;
  }
  return { width, rows, seen };
}

/** At one edge or the other, or in the middle. */
function sideways(side: string | undefined, room: number): number {
  if (side === 'left' || side === 'top') return EDGE;
  return side === 'right' || side === 'bottom' ? room - EDGE : room / 2;
}
