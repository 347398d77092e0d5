/** What people do with a header cell: open the menu of its column, move it, and drop things on it. */
import { quoted } from '../../../common/actions/callText';
import { actionAttributes } from '../../../common/actions/painted';
import { escapeMarkup } from '../../../common/markup';
import { NFT_Calculated, NFT_Indicator, NFT_Indicator_Column, NFT_Ranges, NFT_Row_Indicator } from '../../model/codes';
import type { cJovrelTableColumn } from '../../model/column';
import type { cJovrelTable } from '../../model/table';
import { paintedColumnId } from '../paintedIds';
import type { PaintedColumn } from '../painting';
import type { Place } from './headerCell';
import type { Header } from './prepareHeader';

/** The column menu, as attributes; empty where the column has none. */
export function menuClick(table: cJovrelTable, { column, describesRows }: PaintedColumn): string {
  const namesRows = column.nType === NFT_Row_Indicator;
  const hasMenu = describesRows
    ? column.nType !== NFT_Ranges && Boolean(table.bIndRows) === namesRows
    : [NFT_Calculated, NFT_Indicator, NFT_Indicator_Column].includes(column.nType);
  if (!hasMenu || table.bCapturable) return '';
  const values = ['event', column.nType, argument(column._getOriginalId())];
  if (!table.bEAS) values.push(quoted(table.EscId));
  if (!table.bEAS && table.bIndRows && column.nOriginalId !== -1) values.push(quoted(paintedColumnId(column.nId)));
  return actionAttributes(`colMenu(${values.join()})`);
}

/** The picture behind a name by which the column is dragged to another place. */
export function moveHandle({ table, painting }: Header, { column, describesRows, isStageLink }: PaintedColumn): string {
  const isEdited = (table.bEAS || table.bEditionMode) && !table.bCapturable;
  const isFixed =
    table.bIndRows ||
    isStageLink ||
    (describesRows && table.bIndent) ||
    [NFT_Row_Indicator, NFT_Indicator_Column, NFT_Ranges].includes(column.nType);
  if (!isEdited || isFixed) return '';
  const id = `cm${painting.cellIds}${column.nId}`;
  const picture = `${table.bEAS || table.EscId === '' ? '' : '../../'}images/colmove.gif`;
  const drag = `HanDrSt(${quoted(`MOVEC,${column._getOriginalId()}`)},${quoted(id)})`;
  return `<img id="${escapeMarkup(id)}" border=0 src="${picture}"${actionAttributes(drag, 'mousedown')}>`;
}

/**
 * What a drop on the column's header calls: the phase of the drop, where it is (0 a name, -1 a member of a pivot), the
 * kind of column, and which one. Empty where nothing can be dropped.
 */
export function dropText(
  { table, rows }: Header,
  { column, describesRows, isStageLink, idText }: PaintedColumn,
  row = rows.at(-1),
): string {
  if (table.bCapturable || isStageLink || (table.EscId === '' && !table.bEAS)) return '';
  const isRanges = column.nType === NFT_Ranges;
  const id = isRanges ? `${-NFT_Ranges}|${-NFT_Ranges}` : `${column._getOriginalId()}|${idText}`;
  const place = describesRows || table.bIndRows || column.bCalcPiv || row?.kind === 'names' ? 0 : -1;
  const owner = table.bEAS && !table.bIndRows ? '' : table.EscId;
  return `hDD${owner}(1,${place},${droppedKind(table, column)},${quoted(id)})`;
}

/**
 * The topmost cell of a column has its id, and takes what is dropped as the names do, which the drop rules count on. The
 * cells below it are told apart by their row.
 */
export function dropId(header: Header, painted: PaintedColumn, { row }: Place): string {
  const { painting, named, rows } = header;
  const { sDrop, nId } = painted.column;
  if (sDrop === '') return '';
  const id = `${painting.cellIds}_${paintedColumnId(nId)}`;
  const isLower = named.has(painted);
  named.add(painted);
  const cellId = isLower ? `${id}_row${row}` : id;
  painting.dropZones.set(cellId, isLower ? dropText(header, painted, rows[row]) : sDrop);
  return ` id="${escapeMarkup(cellId)}"`;
}

function droppedKind({ bIndRows }: cJovrelTable, { nType }: cJovrelTableColumn): number {
  if (!bIndRows || nType === NFT_Ranges) return nType;
  return nType === NFT_Row_Indicator ? -4 : -2;
}

function argument(id: number | string): string {
  return typeof id === 'number' ? String(id) : quoted(id);
}
