import { GetElementWithId } from '../../../common/elements';
import { escapeMarkup } from '../../../common/markup';
import type { cJovrelTable } from '../../model/table';
import { columnsOf } from '../../model/table/columns';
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
/** Places in the settings of the cards. */
const SIZE = 5;
const TREND_COLOUR = 21;
const SMALLEST = 50;

/** How a table shows itself as cards (`nTableVC`). */
export const CARD_FOR_EACH_INDICATOR = 1;
export const CARD_FOR_EACH_ROW = 2;

export const cards = {
  /** Shows each row as a card, or as one for each of its indicators, in lines as wide as the component. */
  _paintTableVC(this: cJovrelTable): void {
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
      .filter(({ line }) => line.bVisible || this.bSaveDataTable)
      .flatMap(({ line, row }) => cardsOf(this, columns, line, row, size));
    container.style.overflowY = '';
    container.innerHTML = frame(this, linesOf(painted, size, widthOf(this), frameWidth(this)));
  },
};

function cardSize({ nTableVC, sTableVCMD, bHaveColImage, bHaveGraphTrend }: cJovrelTable): CardSize {
  const gap = bHaveGraphTrend ? TREND_GAP + GAP : GAP;
  const own = Number.parseInt(nTableVC === CARD_FOR_EACH_INDICATOR ? (sTableVCMD.split('_')[SIZE] ?? '') : '', 10);
  const image = own >= SMALLEST ? own : bHaveColImage ? 250 : 140;
  const [width, height] = bHaveColImage ? [2 * image, image - 10] : [image, image];
  return { image, width, height: height + gap, gap };
}

function widthOf({ bEAS, nWidth }: cJovrelTable): number {
  return bEAS ? ANALYSIS_WIDTH : nWidth;
}

function frameWidth(table: cJovrelTable): number {
  if (isSheet(table)) return 57;
  return table.bShowShadow ? 20 : 0;
}

/** The last line is filled up, unless it is the only one and leaves its room to others. */
function linesOf(painted: readonly string[], size: CardSize, width: number, around: number): string {
  const inLine = Math.max(1, Math.trunc((width - around) / (size.width + size.gap)));
  const isLoose = painted.length <= inLine && (size.width + LOOSE_GAP) * inLine > width - size.width;
  let markup = '';
  for (let first = 0; first < painted.length; first += inLine) {
    const line = painted.slice(first, first + inLine);
    const missing = isLoose ? 0 : inLine - line.length;
    markup += `<tr>${line.join('')}${emptyCard(size).repeat(missing)}</tr>`;
  }
  return markup;
}

function frame(table: cJovrelTable, lines: string): string {
  const { block, table: id } = tableIds(table);
  const { Body } = table.Table;
  const stageBackColor = table.nTableVC === CARD_FOR_EACH_INDICATOR ? Body.BackColor : '';
  const width = table.bAdjustTable ? '' : `width:${widthOf(table)}px;`;
  const style = escapeMarkup(width + formatStyle(table, Body, { stageBackColor }));
  return `<div id="${block}" style="${style}"><table id="${id}" class="${tableClasses(table)}" cellspacing=0 cellpadding=0>
<tbody>${lines}</tbody></table></div>`;
}
