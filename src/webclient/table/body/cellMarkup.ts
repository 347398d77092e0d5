import { escapeMarkup } from '../../common/markup';
import type { cBIFLXCell } from '../grid/cell';
import { lastOfPath } from '../grid/cellWidth';
import type { BodyColumn } from './columnsToPaint';
import type { Body } from './prepareBody';
import type { BodyRow } from './rowsToPaint';

export const EMPTY = '&nbsp;';
const INDENT = '&nbsp;&nbsp;&nbsp;';

export function td(column: BodyColumn, attributes: string, style: string, content: string): string {
  const styled = style && ` style="${style}"`;
  return `<td${column.attribute}${column.valign}${attributes}${styled}>${content || EMPTY}</td>`;
}

/** What a cell's look and its row say; the column adds `style`. */
export function styleOf(body: Body, row: BodyRow, column: BodyColumn, { look }: cBIFLXCell): string {
  const isUnderlined = body.underlined.size > 0 && body.underlined.has(`${column.column.nId}x${row.line.nRowId}`);
  return column.styleOf(look) + row.style + (isUnderlined ? body.underline : '');
}

/** The text of a cell is markup already: its descriptions were escaped when it was filled. */
export function contentOf({ table }: Body, row: BodyRow, column: BodyColumn, cell: cBIFLXCell): string {
  if (column.column.bShowColImages) return memberImage(cell.ImageDimension, table.imageSize);
  const isPath = column.describesRows && column.showsText && table.bIndRows && row.isPreloaded;
  return isPath ? lastOfPath(cell.Text, row.line.nPreLoadedLevel) : cell.Text;
}

export function indentation(levels: number): string {
  return INDENT.repeat(Math.max(levels, 0));
}

function memberImage(address: string, size: number): string {
  return address.trim() && `<img src="${escapeMarkup(address)}" width=${size} height=${size}>`;
}
