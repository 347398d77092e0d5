/** The markup of single cards. */
import { actionAttributes } from '../../../common/actions/painted';
import { escapeMarkup } from '../../../common/markup';
import { hasImage } from '../../body/cellMarkup';
import type { cBIFLXCell } from '../../grid/cell';
import type { cBIFLXRow } from '../../grid/row';
import { NFM_Comparative, NFM_GraphTrend, NFM_None, NFT_Scenario } from '../../model/codes';
import type { cJovrelTableColumn } from '../../model/column';
import type { cJovrelTable } from '../../model/table';
import { paintedId } from '../paintedIds';

/** In pixels. */
export interface CardSize {
  readonly hasImages: boolean; // of members: they leave the names less room
  readonly image: number;
  readonly width: number;
  readonly height: number;
  readonly gap: number;
}

/** The values on a card, below the members that its row stands for. */
interface Values {
  readonly lines: string[];
  side: string; // beside the members
  colour: string; // of the last value, and so of the card
}

const EMPTY = '&nbsp;';
/** Values are what a card is about. */
const LARGER = 12;
const TREND_HEIGHT = 40;

/** The cards of a row: one, or one for each of its indicators. */
export function cardsOf(
  table: cJovrelTable,
  columns: readonly cJovrelTableColumn[],
  line: cBIFLXRow,
  row: number,
  size: CardSize,
): string[] {
  const members: string[] = [];
  const images: string[] = [];
  const cards = new Map<number, Values>();
  let font = '';
  for (const column of columns) {
    const cell = line.Col[column.nColumn];
    if (!cell) continue;
    if (column._IsDimensionDesc()) {
      if (column.bShowColImages) images.push(memberImage(cell, size));
      members.push(cell.Text);
      if (column.Colors) font = fontOf(column.Colors.Data);
    } else {
      const key = table.nTableVC === 1 ? column.nKey : row;
      const values = cards.get(key) ?? { lines: [], side: '', colour: '' };
      cards.set(key, values);
      addValue(values, table, column, cell, `${paintedId(table)}_R${row}_C${column.nId}`, size);
    }
  }
  const style = `text-align:left;text-shadow:none;${size.hasImages ? 'width:250px;' : ''}${font}`;
  return Array.from(cards.values(), ({ lines, side, colour }) => {
    const beside = images.map((image) => `<td rowspan=${lines.length + 1}>${image}</td>`).join('');
    const name = `<td${side ? '' : ' colspan=2'} style="${escapeMarkup(style)}">${members.join(' :: ')}</td>`;
    return cardMarkup(size, colour, `<tr>${beside}${name}${side}</tr>${lines.join('')}`);
  });
}

/** Fills a place in the last line. */
export function emptyCard({ width, height }: CardSize): string {
  return `<td class=tableCardPlace><table style="width:${width}px;height:${height}px;"></table></td>`;
}

function cardMarkup({ width, height }: CardSize, colour: string, rows: string): string {
  const background = colour && `background-color:${colour === 'transparent' ? colour : `#${colour}`};`;
  const style = escapeMarkup(`width:${width}px;height:${height}px;${background}`);
  return `<td class=tableCardPlace><table class=tableCard style="${style}"><tbody>${rows}</tbody></table></td>`;
}

function memberImage(cell: cBIFLXCell, { image }: CardSize): string {
  return hasImage(cell) ? `<img src="${escapeMarkup(cell.ImageDimension)}" style="width:${image}px;">` : EMPTY;
}

function addValue(
  values: Values,
  table: cJovrelTable,
  column: cJovrelTableColumn,
  cell: cBIFLXCell,
  id: string,
  size: CardSize,
): void {
  const { nMask, nTypeVar } = column;
  const isPlain = nMask === NFM_None;
  if (isPlain) cell.Text ||= EMPTY;
  const isText = isPlain || (nMask === NFM_Comparative && nTypeVar !== 0) || table.nTableVC === 2;
  if (nMask === NFM_GraphTrend) values.lines.push(`<tr><td colspan=2>${trendPlace(table, id, size)}</td></tr>`);
  else if (isText) values.lines.push(`<tr>${valueCell(column, cell, isPlain)}</tr>`);
  else values.side ||= `<td style="text-align:right;">${cell.Text || EMPTY}</td>`;
  if (isPlain) values.colour = cell.BackColor;
}

/** The trend chart of the cell is drawn into it by its id. */
function trendPlace({ JovrelImages }: cJovrelTable, id: string, { image }: CardSize): string {
  const style = `background-image:url(${JovrelImages}transparent.gif);width:${image}px;height:${TREND_HEIGHT}px;`;
  return `<div id="${escapeMarkup(id)}" style="${escapeMarkup(style)}"></div>`;
}

function valueCell(column: cJovrelTableColumn, cell: cBIFLXCell, isPlain: boolean): string {
  const isLink = cell.EAS !== '' && (column.nType === NFT_Scenario || cell.EAS.includes('FilterStage'));
  const style = [
    'white-space:nowrap;text-align:right;text-shadow:none;font-weight:bold;',
    fontOf(cell, isPlain && !column.Colors ? LARGER : 0),
    cell.FontItalic && 'font-style:italic;',
    cell.FontUnderline && 'text-decoration:underline;',
    isLink && 'cursor:pointer;',
  ];
  const click = isLink ? actionAttributes(cell.EAS) : '';
  return `<td colspan=2${click} style="${escapeMarkup(style.filter(Boolean).join(''))}">${cell.Text || EMPTY}</td>`;
}

function fontOf({ FontName, FontSize, ForeColor }: cBIFLXCell, larger = 0): string {
  return `font-family:${FontName};font-size:${FontSize + larger}px;color:#${ForeColor};`;
}
