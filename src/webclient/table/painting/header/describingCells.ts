/** The header cells of columns that describe the rows: keys, name and attributes, each beside all rows of the header. */
import { descriptionMarkup, escapeMarkup } from '../../../common/markup';
import { NFT_Ranges, NFT_Row_Indicator } from '../../model/codes';
import type { PaintedColumn } from '../painting';
import { dropId, menuClick, moveHandle } from './clicksAndDrops';
import { cellStyle, lineAtRight, nameBorders, withOrder } from './coloursAndSortArrow';
import { groupName } from './groups';
import { nameMark, type Place, th } from './headerCell';
import { headerName } from './names';
import type { Header } from './prepareHeader';

/**
 * Builds the cells of one column for the row in `place`. The text is empty except at the main row
 * and, for a grouped column, the row after it. With three rows and a main row of 0, the name spans
 * all three.
 */
export function describingCells(header: Header, painted: PaintedColumn, place: Place): string {
  const { table, rows, mainRow } = header;
  const { column } = painted;
  const hasGroup = table.nPivots === 0 && column.nType === NFT_Row_Indicator && column.sGroup.trim() !== '';
  const isGrouped = hasGroup && rows[mainRow]?.kind === 'groups';
  // Has to precede the next check, which lets just the main row through: with the group in row 0,
  // the name goes into row 1.
  if (isGrouped && place.row === mainRow + 1) return nameCell(header, painted, place);
  // Indented dimensions share the cells of the last.
  if (place.row !== mainRow || (painted.isIndented && painted !== indented(header).at(-1))) return '';

  const style = cellStyle(header, column) + lineAtRight(table, painted);
  const spans = { rows: rows.length - place.row };
  const keys = { ...spans, styles: [withOrder(table, column, style, true)], content: '' };
  // Without a row span the group takes one row and nameCell fills those below, while keys and
  // attributes reach down beside both.
  const group = { styles: [style], content: groupName(header, column) };
  const attributes = column.bAtributes ? column.Atribs : [];
  return [
    painted.hasKeys ? th(painted, keys) : '',
    isGrouped ? th(painted, group) : nameCell(header, painted, place),
    ...attributes.map((key) =>
      th(painted, { ...spans, styles: [style], content: escapeMarkup(column._getAttName(table.nCubeKey, key)) }),
    ),
  ].join('');
}

/**
 * Does not test `isIndented`, so callers do. That lets nameOf find the first dimension of a table
 * without indentation here too.
 */
function indented({ painting }: Header): PaintedColumn[] {
  return painting.columns.filter(
    ({ isShown, describesRows, column }) => isShown && describesRows && column.nType !== NFT_Ranges,
  );
}

function nameCell(header: Header, painted: PaintedColumn, place: Place): string {
  const { row, isFirst } = place;
  const { table, rows, mainRow, lines } = header;
  const { column } = painted;
  const click = menuClick(table, painted);
  const style = cellStyle(header, column);
  const name = lines.get(column)?.at(-1) ?? nameOf(header, painted);
  return th(painted, {
    attributes: nameMark(table, painted) + dropId(header, painted, place) + click,
    rows: rows.length - row,
    styles: [
      table.bIndent ? style : withOrder(table, column, style),
      click && 'cursor:pointer;',
      nameBorders(header, [painted], { isFirst, isTop: mainRow === 0, isLine: false, hasText: true }),
    ],
    content: name + moveHandle(header, painted),
  });
}

/** The first says the period of the whole table. Several indented dimensions have no name in common. */
function nameOf(header: Header, painted: PaintedColumn): string {
  const { table } = header;
  const dimensions = indented(header);
  const original = dimensions.filter(({ column }) => column.bOrigVisible ?? column.bVisible);
  // Several indented dimensions leave `named` undefined, and the name empty, unless exactly one of
  // them was visible originally.
  const [named] = !painted.isIndented || dimensions.length === 1 ? [painted] : original.length === 1 ? original : [];
  const name = named ? headerName(table, named.column) : '';
  const saysPeriod = !table.bIndRows && !table.bEAS && table.sPivots !== '-1' && table.sPivotDates === '';
  // The shared cell is built for the last indented dimension, so comparing it with the first would
  // lose the period.
  const isFirst = painted.isIndented || painted === dimensions[0];
  const title = saysPeriod && isFirst ? descriptionMarkup(table.periodTitle) : '';
  return [title, name].filter(Boolean).join(' ');
}
