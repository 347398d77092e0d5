import type { Slices } from '../../common/doInSlices';
import type { Painting } from '../painting/painting';
import { FRAMED_SHEET } from '../painting/sheet';
import { edgeCell, leadingCell } from './leadingCells';
import { memberCells } from './memberCells';
import { type Body, prepareBody } from './prepareBody';
import { type BodyRow, bodyRows, isParent } from './rowsToPaint';
import { rowTag } from './rowTags';
import { type RowForm, valueCell } from './valueCells';

const ROWS_AT_ONCE = 500;

/** A row as the whole table has it, and as the copy of the columns that stay in view has it. */
interface RowMarkup {
  readonly whole: string;
  readonly frozen: string;
}

/**
 * Writes the rows below the header. Where a chronological table has its totals above their rows, such a row is a title
 * without values, and its values follow behind the last row that belongs to it.
 */
export function* paintingBodyRows(painting: Painting): Slices {
  const body = prepareBody(painting);
  const open: { level: number; total: RowMarkup }[] = []; // titles whose totals are still to come
  const write = ({ whole, frozen }: RowMarkup) => {
    painting.whole.body.push(whole);
    painting.frozen?.body.push(frozen);
  };
  const writeTotals = (level: number) => {
    while (open.length > 0 && (open.at(-1)?.level ?? level) >= level) {
      const closed = open.pop();
      if (closed) write(closed.total);
    }
  };
  for (const [place, row] of bodyRows(painting).entries()) {
    if (place % ROWS_AT_ONCE === 0) yield;
    const { bIndRows, bShowRowTotalAbove } = painting.table;
    const level = row.line.nLevel;
    if (bIndRows) writeTotals(level);
    if (row.definition?.nHeight === 0) continue;
    const isTitle = bIndRows && bShowRowTotalAbove && isParent(row);
    write(rowMarkup(body, row, isTitle ? 'title' : 'plain'));
    if (isTitle) open.push({ level, total: rowMarkup(body, row, 'total') });
  }
  writeTotals(Number.NEGATIVE_INFINITY);
}

function rowMarkup(body: Body, row: BodyRow, form: RowForm): RowMarkup {
  const start = rowTag(body, row, form === 'total') + edgeCell(body, row) + leadingCell(body, row);
  let whole = start;
  let frozen = start;
  for (const column of body.columns) {
    const cell = row.line.Col[column.column.nColumn];
    if (!cell) continue;
    const cells = column.describesRows
      ? memberCells(body, row, column, cell)
      : valueCell(body, row, column, cell, form);
    whole += cells;
    if (column.isFrozen) frozen += cells;
  }
  const edge = body.table.nKeyTableTemplate === FRAMED_SHEET ? edgeCell(body, row) : '';
  return { whole: `${whole}${edge}</tr>`, frozen: `${frozen}</tr>` };
}
