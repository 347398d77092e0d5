/** What a row and a column are called where somebody listens to a control in them. */
import { descriptionMarkup, plainText } from '../../common/markup';
import type { cJovrelTableColumn } from '../model/column';
import { tableKind } from '../model/column/headerNames';
import type { cJovrelTable } from '../model/table';
import type { Body } from './prepareBody';
import type { BodyRow } from './rowsToPaint';

/** The members that the row is for. */
export function spokenRowName({ columns }: Body, row: BodyRow): string {
  row.spokenName ??= columns
    .filter(({ isShown, describesRows }) => isShown && describesRows)
    .map(({ column }) => plainText(row.line.Col[column.nColumn]?.Text ?? '').trim())
    .filter(Boolean)
    .join(', ');
  return row.spokenName;
}

export function spokenColumnName(table: cJovrelTable, column: cJovrelTableColumn): string {
  const name = column._getName(false, true, '', tableKind(table, column));
  return plainText(descriptionMarkup(name)).replaceAll('\n', ' ');
}
