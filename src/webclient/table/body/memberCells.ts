/**
 * The cells that describe a row. A member that rows below each other have in common stands in one tall cell; the members
 * of an indented table share one column, in which each row shows that of its own level.
 */
import { descriptionMarkup, escapeMarkup } from '../../common/markup';
import type { cBIFLXCell } from '../grid/cell';
import { lastOfPath } from '../grid/cellWidth';
import { OLAP } from '../model/codes';
import { contentOf, indentation, styleOf, td } from './cellMarkup';
import type { BodyColumn } from './columnsToPaint';
import type { Body } from './prepareBody';
import type { BodyRow } from './rowsToPaint';

/** Rows below each other that show the same member; often just one. They look like the first. */
export interface MemberGroup {
  readonly rows: readonly BodyRow[];
  readonly style: string;
  readonly click: string;
  readonly content: string;
  place: number; // of the row that is being written
}

export function memberCells(body: Body, row: BodyRow, column: BodyColumn, cell: cBIFLXCell): string {
  const click = column.clickOf(row, cell);
  const { group } = column;
  if (group && group.place < group.rows.length - 1) {
    const above = group.rows[group.place++]?.line.Col[column.column.nColumn];
    if (above && !areSameMember(body, above, cell)) noteMember(body, row, column, cell);
  } else if (column.isShown && standsElsewhere(body, row, column)) return '';
  else {
    noteMember(body, row, column, cell);
    if (!column.isShown) return '';
    const offered = column.ordinal === body.painting.levels ? row.offeredClick : '';
    // Beside a tick box, that is no click but the row's selection, which stands in the page also where a click drills.
    row.memberClick = body.painting.hasTicks ? click + offered : click || offered;
    column.group = groupFrom(body, row, column, cell);
  }
  return column.group ? cellsOf(body, column, column.group, click) : '';
}

/** In cubes of the OLAP kind the unique key of a member may differ from row to row. */
function areSameMember({ table }: Body, one: cBIFLXCell, other: cBIFLXCell): boolean {
  return table.nCubeType === OLAP ? one.KeyValue === other.KeyValue : one.SoloKeyValue === other.SoloKeyValue;
}

/** In an indented table: a column of hidden members leaves its rows to the one before. */
function standsElsewhere({ indented }: Body, { line }: BodyRow, column: BodyColumn): boolean {
  const owner = indented.findLast(({ ordinal }) => ordinal <= line.nLevel) ?? indented[0];
  return owner !== column && indented.includes(column);
}

function groupFrom(body: Body, row: BodyRow, column: BodyColumn, cell: cBIFLXCell): MemberGroup {
  const { table, indented } = body;
  const level = row.line.nLevel > 0 ? indented.indexOf(column) + Number(table.bShowTotal) : 0;
  return {
    rows: column.mergesMembers ? rowsWithSameMember(row, column, cell) : [row],
    style: styleOf(body, row, column, cell),
    click: row.memberClick || body.emptyClick(row),
    content: indentation(level) + contentOf(body, row, column, cell),
    place: 0,
  };
}

/**
 * Totals stand for themselves, and subtotals below their rows among themselves. Members of one name below different
 * members are not the same.
 */
function rowsWithSameMember(first: BodyRow, { column, outer }: BodyColumn, { Text }: cBIFLXCell): BodyRow[] {
  const rows = [first];
  const end = first.line.nLevel === 0 ? first.below : outer?.group?.rows.at(-1)?.below;
  for (let row = first.below; row && row !== end; row = row.below) {
    const { Col, nLevel, bSubtotalDown } = row.line;
    const cell = Col[column.nColumn];
    if (!cell) continue;
    if (cell.Text !== Text || nLevel === 0 || bSubtotalDown !== first.line.bSubtotalDown) break;
    rows.push(row);
  }
  return rows;
}

/** What the ids of the row's values say of this member. */
function noteMember({ table, members }: Body, { line, definition }: BodyRow, { column }: BodyColumn, cell: cBIFLXCell) {
  const key = line.bOthers ? 'RowOthers' : table.bPeriodDim ? cell.KeyValue : cell.SoloKeyValue;
  members[column.nColumn] = table.bIndRows ? String(definition?.nKey ?? '') : `${column.nKey}_xws_${key}`.trim();
  if (table.bIndent) members.fill('', column.nColumn + 1);
}

function cellsOf(body: Body, column: BodyColumn, group: MemberGroup, ownClick: string): string {
  return keyCell(column, group) + nameCell(body, column, group, ownClick) + attributeCells(body, column, group);
}

/** Members of one name may have different keys. Where dimensions are indented, not all of them may show theirs. */
function keyCell(column: BodyColumn, { rows, place, style }: MemberGroup): string {
  if (!column.hasKeys) return '';
  if (!column.column.bShowKeys) return place > 0 ? '' : td(column, rowSpan(rows.length), style, '');
  const keyAt = (at: number) => rows[at]?.line.Col[column.column.nColumn]?.SoloKeyValue;
  const key = keyAt(place) ?? '';
  if (place > 0 && keyAt(place - 1) === key) return '';
  let end = place + 1;
  while (keyAt(end) === key) end++;
  const row = rows[place];
  const weight = row?.isDetail ? '' : 'FONT-WEIGHT: bold;';
  const text = row?.definition && row.isPreloaded ? lastOfPath(key, row.line.nPreLoadedLevel) : key;
  return td(column, rowSpan(end - place), style + weight, escapeMarkup(text));
}

/** Where each row leads to a dashboard of its own, it keeps its cell: the name stands in the middle one. */
function nameCell({ table, pointer }: Body, column: BodyColumn, group: MemberGroup, ownClick: string): string {
  const { rows, place, click, content } = group;
  const style = group.style + column.style + (click && pointer);
  const isLinked = column.column.sDimsToEsc !== '' && !table.bEAS;
  if (!isLinked || rows.length === 1)
    return place === 0 ? td(column, rowSpan(rows.length) + click, style, inView(content, rows.length)) : '';
  const line = place > 0 && table.bShowGrid ? 'border-top:0px;' : '';
  const hasName = place === Math.trunc((rows.length - 1) / 2);
  return td(
    column,
    ownClick,
    (hasName ? style : style.replace('TEXT-DECORATION: underline;', '')) + line,
    hasName ? content : '',
  );
}

function attributeCells(
  { table, pointer }: Body,
  column: BodyColumn,
  { rows, place, style, click }: MemberGroup,
): string {
  const row = rows[place];
  if (!column.column.bAtributes || !row) return '';
  return column.column.Atribs.map((_, position) => {
    const value = row.line.nLevel > 0 ? table.Table._get_Atribute(row.index, column.column.nColumn, position) : '';
    return td(column, click, style + column.style + (click && pointer), descriptionMarkup(String(value)));
  }).join('');
}

/** The name of many rows moves along, as long as some of them are in view. */
function inView(content: string, rows: number): string {
  return rows > 1 ? `<div class=nameOfRows>${content}</div>` : content;
}

function rowSpan(rows: number): string {
  return rows > 1 ? ` rowspan=${rows}` : '';
}
