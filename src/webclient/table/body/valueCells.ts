/** The cells behind those that describe the row. */
import { escapeMarkup, specialhtmltochars } from '../../common/markup';
import { divisorOf } from '../calculation/divisor';
import type { cBIFLXCell } from '../grid/cell';
import { NFM_None, NFT_Calculated, NFT_Compound, NFT_Indicator } from '../model/codes';
import { contentOf, styleOf, td } from './cellMarkup';
import type { BodyColumn } from './columnsToPaint';
import type { Body } from './prepareBody';
import type { BodyRow } from './rowsToPaint';
import { spokenRowName } from './spokenNames';

/**
 * A chronological table that has totals above their rows writes such a row twice: as a title, without values, and below
 * its rows with them.
 */
export type RowForm = 'plain' | 'title' | 'total';

/** A period that covers all others has no date. */
const ALL_PERIODS = -99;

export function valueCell(body: Body, row: BodyRow, column: BodyColumn, cell: cBIFLXCell, form: RowForm): string {
  const ownClick = column.clickOf(row, cell);
  if (!column.isShown) return '';
  const { table } = body;
  const style = styleOf(body, row, column, cell) + column.style + lineAbove(body, row, column, form);
  if (form === 'title') return td(column, '', style, '');
  if (table.bCapturable && !column.isStageLink) return td(column, '', style, entryField(body, row, column, cell));

  const { nType } = column.column;
  const takesRowClick = (nType === NFT_Calculated || nType === NFT_Compound) && !table.bIndRows;
  const click = ownClick || (takesRowClick && table.bMayCellDrillDown ? row.memberClick : '');
  const id = body.hasCellIds && (ownClick || !takesRowClick) ? ` id="${cellId(body, row, column, cell)}"` : '';
  const attributes = valueAttribute(body, column, cell) + (click || body.emptyClick(row)) + id;
  return td(column, attributes, style + (click && body.pointer), contentOf(body, row, column, cell));
}

/** Without a grid, totals below their rows have a line above them, and so have calculated rows. */
function lineAbove({ totalLine }: Body, { definition }: BodyRow, { column }: BodyColumn, form: RowForm): string {
  const isCalculated = definition?.nType === NFT_Calculated && column.nType === NFT_Indicator;
  return form === 'total' || isCalculated ? totalLine : '';
}

/** By it menus and comments know the value: the members of its row, its column and its date. */
function cellId({ table, members }: Body, row: BodyRow, painted: BodyColumn, cell: cBIFLXCell): string {
  const { nKey, nId, TempFI } = painted.column;
  const date = painted.periodKey === ALL_PERIODS ? '9999-99-99' : (movedDate(row, cell) ?? TempFI);
  const path = Array.from(members, (member) => member ?? '').join('_XWD_');
  return specialhtmltochars(`${table.EscId}_XWId_${path}_XWC_${nKey}_xws_${nId}_XWF_${date}`);
}

/** A row with a shifted period has its date in the click that the server gave the cell. */
function movedDate({ definition }: BodyRow, { EAS }: cBIFLXCell): string | undefined {
  return definition?.sMovePeriods ? EAS.split('|')[3]?.split(' ', 1)[0] : undefined;
}

/** Rules about which rows are shown compare with it. */
function valueAttribute({ hasVisibilities }: Body, { showsText, column }: BodyColumn, cell: cBIFLXCell): string {
  if (!hasVisibilities || !showsText) return '';
  return ` KeyValue="${escapeMarkup(String(column.nMask === NFM_None ? cell.KeyValue : cell.MaskValue))}"`;
}

/** Attributes of entry fields that the server's pages know, and that stay empty here. */
const UNSET = 'combinationID="" periodColumn="" valueRecDif="" format="" isDisplayed=""';

/** A value that can be typed over. What is saved is found by comparing with the old one. */
function entryField(body: Body, row: BodyRow, { column, spokenName }: BodyColumn, { KeyValue }: cBIFLXCell): string {
  const { table, members } = body;
  const label = escapeMarkup(`${spokenRowName(body, row)}, ${spokenName}`);
  const name = escapeMarkup(`${table.EscId}_inputValue`);
  const value = escapeMarkup(String(KeyValue));
  const values = ['oldValue', 'value', 'internalValue', 'lastWrittenValue'].map((of) => `${of}="${value}"`).join(' ');
  // The server finds the value by the members of its row and of its column, and by its indicator.
  const pivoted = column.sPivotKey ? column.sPivotKey.split('\t') : [];
  const described = Array.from(members, (member) => member?.split('_xws_').at(-1) ?? '');
  const combination = [...described, ...pivoted, column.nKey].join('_XWSepVal_');
  const divisor = divisorOf(table, column, row.definition);
  return `<input type="text" name="${name}" id="${name}" maxlength=15 size=15 ${values} ${UNSET} strCombination="${escapeMarkup(combination)}" data-divisor="${divisor}" aria-label="${label}" style="TEXT-ALIGN:right; BORDER-STYLE:none;">`;
}
