import { GetElementWithId } from '../../../common/elements';
import { escapeMarkup } from '../../../common/markup';
import { noDataText } from '../../body/emptyRow';
import type { cJovrelTable } from '../../model/table';
import { columnsOf, columnsWithImages } from '../../model/table/columns';
import { formatStyle } from '../formatStyle';
import { containerId, tableIds } from '../paintedIds';
import { isSheet } from '../sheet';
import { tableClasses } from '../tableMarkup';
import { type CardSize, cardsOf, emptyCard } from './cardMarkup';

/** What cards of an analysis have in a line; those of a dashboard have the width of the component. */
const ANALYSIS_WIDTH = 800;
/** Around a card, in pixels; trend charts need more. */
const GAP = 3;
const TREND_GAP = 8;
/** Between cards that stand in a line of their own. */
const LOOSE_GAP = 13;
/** Cards share the room that is left in a line, up to this. */
const WIDEST_GAP = 12;
const LINES = 2;
/** Places in the settings of the cards. */
const SIZE = 5;
const TREND_COLOUR = 21;
const SMALLEST = 50;

/** How a table shows itself as cards (`nTableVC`). */
export const CARD_FOR_EACH_INDICATOR = 1;
const CARD_FOR_EACH_ROW = 2;

export function showsCards({ nTableVC }: cJovrelTable): boolean {
  return [CARD_FOR_EACH_INDICATOR, CARD_FOR_EACH_ROW].includes(Number(nTableVC));
}

export const cards = {
  /** Shows each row as a card, or as one for each of its indicators, in lines as wide as the component. */
  _paintTableVC(this: cJovrelTable): void {
    this.nTableVC = Number(this.nTableVC); // other scripts may set a text
    this._paintCSSTable();
    const container = GetElementWithId(containerId(this));
    if (!container) return;
    const size = cardSize(this);
    this.imageSize = size.image;
    if (this.nTableVC === CARD_FOR_EACH_INDICATOR) {
      this.GraphTrendColor = this.sTableVCMD.split('_')[TREND_COLOUR] ?? null;
    }
    const columns = columnsOf(this).filter(({ nColumn }) => nColumn !== -1);
    const painted = this.Table.cells
      .map((line, row) => ({ line, row }))
      .slice(this.Table.nfixedrows)
      .filter(({ line }) => line.bVisible || this.filled.bSaveDataTable)
      .flatMap(({ line, row }) => cardsOf(this, columns, line, row, size));
    container.style.overflowY = '';
    container.replaceChildren(...withRoom(frame(this, painted, size), size));
  },
};

/**
 * The elements, with columns in which the widest card fits: its figures would lie on the card beside it. They are measured
 * apart, as the place of the table may be hidden.
 */
function withRoom(markup: string, size: CardSize): ChildNode[] {
  const host = document.createElement('div');
  host.style.cssText = 'position:absolute;width:0;height:0;overflow:hidden;visibility:hidden';
  host.innerHTML = markup;
  document.body.append(host);
  const widths = Array.from(host.querySelectorAll<HTMLElement>('.tableCard'), ({ offsetWidth }) => offsetWidth);
  const widest = widths.reduce((one, other) => Math.max(one, other), size.width);
  host.querySelector('table')?.style.setProperty('--card-width', `${widest}px`);
  host.remove();
  return [...host.childNodes];
}

function cardSize(table: cJovrelTable): CardSize {
  const { nTableVC, sTableVCMD, bHaveGraphTrend } = table;
  const hasImages = columnsWithImages(table).length > 0;
  const gap = bHaveGraphTrend ? TREND_GAP + GAP : GAP;
  const own = Number.parseInt(nTableVC === CARD_FOR_EACH_INDICATOR ? (sTableVCMD.split('_')[SIZE] ?? '') : '', 10);
  const image = own >= SMALLEST ? own : hasImages ? 250 : 140;
  const [width, height] = hasImages ? [2 * image, image - 10] : [image, image];
  return { hasImages, image, width, height: height + gap, gap };
}

function widthOf({ bEAS, nWidth }: cJovrelTable): number {
  return bEAS ? ANALYSIS_WIDTH : nWidth;
}

function frameWidth(table: cJovrelTable): number {
  if (isSheet(table)) return 57;
  return table.bShowShadow ? 20 : 0;
}

function frame(table: cJovrelTable, painted: readonly string[], size: CardSize): string {
  const { block, table: id } = tableIds(table);
  const { Body } = table.Table;
  const width = widthOf(table);
  const room = width - frameWidth(table);
  const inLine = Math.max(1, Math.trunc(room / (size.width + size.gap)));
  const isLoose = painted.length <= inLine && (size.width + LOOSE_GAP) * inLine > width - size.width;
  const gap = Math.min(WIDEST_GAP, Math.max(0, Math.trunc(room / inLine) - size.width - LINES));
  const style = formatStyle(table, Body, {
    stageBackColor: table.nTableVC === CARD_FOR_EACH_INDICATOR ? Body.BackColor : '',
  });
  const classes = `${tableClasses(table)} tableCards`;
  return `<div id="${block}" style="${table.bAdjustTable ? '' : `width:${width}px;max-width:100%;`}${escapeMarkup(style)}">
<table id="${id}" class="${classes}" cellspacing=0 cellpadding=0 style="--card-gap:${gap}px;--card-width:${size.width}px">
<tbody>${linesOf(painted, inLine, isLoose ? '' : emptyCard(size)) || `<tr><td>${noDataText()}</td></tr>`}</tbody></table></div>`;
}

/** The last line is filled up, unless it is the only one and leaves its room to others. */
function linesOf(painted: readonly string[], inLine: number, filler: string): string {
  let markup = '';
  for (let first = 0; first < painted.length; first += inLine) {
    const line = painted.slice(first, first + inLine);
    markup += `<tr>${line.join('')}${filler.repeat(inLine - line.length)}</tr>`;
  }
  return markup;
}
