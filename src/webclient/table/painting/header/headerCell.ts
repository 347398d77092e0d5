import { escapeMarkup } from '../../../common/markup';
import type { cJovrelTable } from '../../model/table';
import type { PaintedColumn } from '../painting';

interface Cell {
  attributes?: string;
  columns?: number; // how many it spans
  rows?: number;
  styles: readonly string[]; // not escaped
  content: string; // markup
}

/** Where a cell stands. */
export interface Place {
  readonly row: number;
  readonly isFirst: boolean; // in the row
}

export function th({ attribute, isVisible }: PaintedColumn, cell: Cell): string {
  const { attributes = '', columns = 1, rows = 1, styles, content } = cell;
  const style = escapeMarkup((isVisible ? '' : 'display:none;') + styles.join(''));
  const spans = (columns > 1 ? ` colspan=${columns}` : '') + (rows > 1 ? ` rowspan=${rows}` : '');
  return `<th${attribute}${spans}${attributes}${style && ` style="${style}"`}>${content || '&nbsp;'}</th>`;
}

/** By this the cell with the name of a column is found when the column is renamed. It also tells the order of the rows. */
export function nameMark({ nIdOrder, bOrderDesc }: cJovrelTable, { idText, column }: PaintedColumn): string {
  const order = column.nId === nIdOrder ? ` aria-sort=${bOrderDesc ? 'descending' : 'ascending'}` : '';
  return ` thcolid='${idText}'${order}`;
}
