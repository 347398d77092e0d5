/** What the painting of a table's header is put together with. */
import { escapeMarkup } from '../../common/markup';
import type { cJovrelTableColumn } from '../model/column';
import type { ColumnId } from '../model/ids';
import type { cJovrelTable } from '../model/table';

/** Templates that look like a sheet have a line below the header; this one has none. */
const TEMPLATE_WITHOUT_LINE = 5;

/** By header line, which cells it has. Under `CLOSED` stands what ended the line; an empty text keeps a place free. */
export type HeaderLines = Map<ColumnId, string>[];
export const CLOSED = -2;

/** Adds the cell below a header cell, which draws the line between header and rows. */
export function addHeaderLineCSS(
  gridColour: string,
  isSheet: boolean,
  template: number,
  cellAttributes: string,
  markup: string[],
): string[] {
  if (!isSheet || template === TEMPLATE_WITHOUT_LINE) return markup;
  const style = `border-bottom:${template === 3 || template === 4 ? 1 : 2}px solid #${escapeMarkup(gridColour)}`;
  markup.push('<td ', cellAttributes, ` class=borderTB style="${style}; height:4px; font-size:1px;">&nbsp;</td>\n`);
  return markup;
}

/** Adds a cell to the markup and notes it on the first line, from the given one on, that has a place for it. */
export function InsertMatrixHeader(
  markup: string[],
  lines: HeaderLines,
  line: number,
  key: ColumnId,
  cell: string,
): [markup: string[], lines: HeaderLines] {
  let free = line;
  while (isTaken(lines[free], key)) free++;
  lines[free] ??= new Map();
  lines[free]?.set(key, cell);
  markup.push(cell);
  return [markup, lines];
}

/** The same for the header of the columns that stay in view. */
export const InsertMatrixHeaderFreeze = InsertMatrixHeader;

function isTaken(line: HeaderLines[number] | undefined, key: ColumnId): boolean {
  const cell = line?.get(key);
  return cell === undefined ? (line?.has(CLOSED) ?? false) : cell !== '';
}

/** Adds the arrow of the sorted column to a header cell's style, unless a cell before it `hasArrow`. */
export function getImgOrder(
  style: string,
  column: cJovrelTableColumn,
  table: cJovrelTable,
  hasArrow: boolean,
  ofKeys = false,
): [style: string, hasArrow: boolean] {
  const isSorted = column.nId === table.nIdOrder && (table.bOrderByKey ? ofKeys || !column.bShowKeys : !ofKeys);
  if (hasArrow || !isSorted || style.includes('BACKGROUND-IMAGE:')) return [style, hasArrow];
  const arrow = `url(${table.JovrelImages}${table.bOrderDesc ? 'down' : 'up'}.gif)`;
  const placed = 'BACKGROUND-REPEAT: no-repeat; BACKGROUND-POSITION: right top;';
  return [`${style} BACKGROUND-IMAGE: ${arrow}; ${placed}`, true];
}
