/** The header cells of columns with values: names, groups of indicators and members of pivots. */
import { descriptionMarkup, escapeMarkup } from '../../../common/markup';
import type { PaintedColumn } from '../painting';
import { dropId, menuClick, moveHandle } from './clicksAndDrops';
import { cellStyle, lineAtRight, nameBorders, withOrder } from './coloursAndSortArrow';
import { colouringColumn, groupName } from './groups';
import { nameMark, type Place, th } from './headerCell';
import type { Run } from './mergedCells';
import { headerName, memberName } from './names';
import type { Header } from './prepareHeader';

/** One cell for neighbours that share it. `turnColours` gives the colours of the next cell that spans several columns. */
export function valueCell(header: Header, run: Run, place: Place, turnColours: () => string): string {
  const [painted] = run;
  const row = header.rows[place.row];
  const { column, isStageLink } = painted;
  if (row?.kind === 'groups') {
    const styles = [cellStyle(header, colouringColumn(header, painted))];
    return th(painted, { columns: run.length, styles, content: isStageLink ? '' : groupName(header, column) });
  }
  // Calculations over the members of a pivot have their name below them.
  const saysName = column.bCalcPiv ? place.row === header.rows.length - 1 : row?.kind === 'names';
  if (saysName) return nameCell(header, run, place, turnColours);
  const member = row?.kind === 'members' && !column.bCalcPiv ? memberName(column, row.level) : undefined;
  const style = cellStyle(header, column);
  const isSingle = run.length === 1 && member !== undefined;
  return th(painted, {
    attributes: dropId(header, painted, place),
    columns: run.length,
    styles: [
      isSingle ? withOrder(header.table, column, style) : style,
      lineAtRight(header.table, painted),
      run.length > 1 ? turnColours() : '',
    ],
    content: descriptionMarkup(member ?? ''),
  });
}

function nameCell(header: Header, run: Run, place: Place, turnColours: () => string): string {
  const [painted] = run;
  const { table } = header;
  const { column } = painted;
  const isMerged = run.length > 1;
  const click = menuClick(table, painted);
  const style = cellStyle(header, column);
  const filter = column.sFilter && !table.bIndRows ? ` title="${escapeMarkup(column.sFilter)}"` : '';
  return th(painted, {
    attributes: nameMark(table, painted) + dropId(header, painted, place) + filter + click,
    columns: run.length,
    styles: [
      isMerged || painted.isStageLink ? style : withOrder(table, column, style),
      click && 'cursor:pointer;',
      nameBorders(header, run, { isFirst: place.isFirst, isTop: header.mainRow === 0, isLine: false, hasText: true }),
      isMerged ? turnColours() : '',
    ],
    content: (header.lines.get(column)?.at(-1) ?? headerName(table, column)) + moveHandle(header, painted),
  });
}

/** One line of the names of a chronological table. It also reaches over the cells for keys and attributes. */
export function lineCell(header: Header, run: Run, place: Place): string {
  const [painted] = run;
  const text = header.lines.get(painted.column)?.[place.row] ?? '';
  const borders = { isFirst: place.isFirst, isTop: place.row === 0, isLine: true, hasText: text.trim() !== '' };
  const styles = [cellStyle(header, painted.column), nameBorders(header, run, borders)];
  const columns = run.reduce((count, one) => count + cellsOf(one), 0);
  return th(painted, { columns, styles, content: text });
}

function cellsOf({ describesRows, hasKeys, column: { bAtributes, Atribs } }: PaintedColumn): number {
  return describesRows ? 1 + Number(hasKeys) + (bAtributes ? Atribs.length : 0) : 1;
}
