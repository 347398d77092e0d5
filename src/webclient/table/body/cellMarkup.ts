import { escapeMarkup, plainText } from '../../common/markup';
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
  if (column.column.bShowColImages && hasImage(cell)) return memberImage(cell, table.imageSize);
  const isPath = column.describesRows && column.showsText && table.bIndRows && row.isPreloaded;
  return isPath ? lastOfPath(cell.Text, row.line.nPreLoadedLevel) : cell.Text;
}

export function indentation(levels: number): string {
  return INDENT.repeat(Math.max(levels, 0));
}

const ADDRESS = /^(?:https?:|data:|\.{0,2}\/)\S+$|\.(?:gif|png|bmp|jpe?g|ico|svg|webp)$/i;

/** A member without a picture has its description instead, which is seldom an address. */
export function hasImage({ ImageDimension, Text }: cBIFLXCell): boolean {
  const isDescription = ImageDimension === plainText(Text);
  return isDescription ? ADDRESS.test(ImageDimension) : ImageDimension.trim() !== '';
}

/** Where the picture doesn't come, the name shows. */
function memberImage({ ImageDimension, Text }: cBIFLXCell, size: number): string {
  const name = escapeMarkup(plainText(Text));
  return `<img src="${escapeMarkup(ImageDimension)}" alt="${name}" width=${size} height=${size}>`;
}
