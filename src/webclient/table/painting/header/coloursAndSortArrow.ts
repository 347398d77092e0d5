/** Lines and colours of header cells, and the arrow of the sorted column, as style texts. */
import type { cJovrelTableColumn } from '../../model/column';
import type { cJovrelTable } from '../../model/table';
import { picturePath } from '../paintedIds';
import type { PaintedColumn } from '../painting';
import { FRAMED_SHEET } from '../sheet';
import type { Header, HeaderRow } from './prepareHeader';

/** A column may have colours of its own. */
export function cellStyle({ table, style }: Header, column: cJovrelTableColumn): string {
  if (!column.Colors) return style;
  return table.Table._get_cell_style(0, column.nColumn, false, true, picturePath(table));
}

/** The style with the arrow that says which column the rows are sorted by, on its keys or on its name. */
export function withOrder(table: cJovrelTable, column: cJovrelTableColumn, style: string, ofKeys = false): string {
  return getImgOrder(style, column, table, table.nKeyTableTemplate === FRAMED_SHEET, ofKeys)[0];
}

/** The same for those who want just one arrow: `isDone` says that there is one, and comes back so once it is. */
export function getImgOrder(
  style: string,
  { nId, bShowKeys }: cJovrelTableColumn,
  table: cJovrelTable,
  isDone: boolean,
  ofKeys = false,
): [style: string, isDone: boolean] {
  const isSorted = nId === table.nIdOrder && (table.bOrderByKey ? ofKeys || !bShowKeys : !ofKeys);
  if (isDone || !isSorted || style.includes('BACKGROUND-IMAGE:')) return [style, isDone];
  const image = `BACKGROUND-IMAGE: url(${table.JovrelImages}${table.bOrderDesc ? 'down' : 'up'}.gif)`;
  return [`${style} ${image}; BACKGROUND-REPEAT: no-repeat; BACKGROUND-POSITION: right top;`, true];
}

/** Between two columns of a chronological table. */
export function lineAtRight({ ColorGrid }: cJovrelTable, { hasLineAtRight }: PaintedColumn): string {
  return hasLineAtRight ? border('right', ColorGrid) : '';
}

/** The lines around the names of a chronological table; its own border takes the place of those that it runs along. */
export function nameBorders(header: Header, run: readonly PaintedColumn[], cell: BorderedCell): string {
  const { bIndRows, bShowHeaderBorder, bShowBorder, ColorGrid } = header.table;
  const last = run.at(-1);
  if (!last) return '';
  if (!bIndRows || !bShowHeaderBorder) return cell.isLine ? '' : lineAtRight(header.table, last);
  const isAtEnd = last.column.bLastCol;
  const sides = {
    top: cell.isTop && !bShowBorder,
    right: isAtEnd ? !bShowBorder : cell.isLine || last.hasLineAtRight,
    bottom: !cell.isLine || cell.hasText,
    left: cell.isFirst && !bShowBorder,
  };
  return Object.entries(sides)
    .map(([side, isThere]) => (isThere ? border(side, ColorGrid) : ''))
    .join('');
}

interface BorderedCell {
  readonly isFirst: boolean; // in its row
  readonly isTop: boolean;
  readonly isLine: boolean; // it holds one line of the name, with more below it
  readonly hasText: boolean;
}

/** Cells that span several columns take turns with two pairs of colours, which each row of names or members may have. */
export function turningColours(header: Header, row: HeaderRow): () => string {
  const colours = header.table.sPivColors.split('|')[placeOfColours(header, row)]?.split(',') ?? [];
  let turn = 0;
  return () => {
    const [back, fore] = colours.slice(turn, turn + 2);
    turn = 2 - turn;
    return (back ? `background-color:#${back};` : '') + (fore ? `color:#${fore};` : '');
  };
}

/** A single indicator comes before the members of pivots, and keeps its place also where its name is left out. */
function placeOfColours({ hasOneIndicator, table }: Header, row: HeaderRow): number {
  if (row.kind === 'members') return row.level + Number(hasOneIndicator);
  if (row.kind === 'names') return hasOneIndicator ? 0 : table.nPivots;
  return -1;
}

function border(side: string, colour: string): string {
  return `border-${side}:1px solid #${colour};`;
}
