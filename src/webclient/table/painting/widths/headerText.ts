/** Which of a header's texts decides how wide a column is. */
import type { cJovrelTableColumn } from '../../model/column';
import { type TableKind, tableKind } from '../../model/column/headerNames';
import { memberText } from '../../model/column/members';
import type { cJovrelTable } from '../../model/table';
import { columnsOf, showsHiddenColumns } from '../../model/table/columns';
import type { WidthPass } from './columnWidths';

/** Of a column of texts. The name of a group or of pivot members widens the first of the columns below it. */
export function textHeader(table: cJovrelTable, column: cJovrelTableColumn, pass: WidthPass): string {
  if (table.bIndRows) return column._getName(table.bWordWrap, false, '', tableKind(table, column));
  const describesRows = column._IsDimensionDesc();
  const members = describesRows ? '' : memberNames(column);
  let name = column._getName(table.bWordWrap, false, '', 0);
  if (!pass.hasOneIndicator && members !== pass.lastMembers && name.length <= members.length) {
    pass.lastMembers = members;
    const columnsBelow = countColumnsBelow(table, column, members);
    if (columnsBelow === 1 || Math.ceil(members.length / columnsBelow) > name.length) name = members;
  }
  if (table.bShowIndGroups && !describesRows) {
    const group = column.sGroup.trim() ? column._getGroupName() : column.indicatorGroup;
    if (group.trim() && group !== pass.lastGroup && name.length <= group.length) {
      pass.lastGroup = group;
      name = group;
    }
  }
  const title = takePeriodTitle(table, describesRows, pass);
  const isOneOfMany = pass.hasOneIndicator && members.trim() !== '' && name !== members;
  return [...title, name, ...(isOneOfMany ? [members] : [])].join(' ');
}

/** Of a column of pictures, charts or icons; empty for what its header cell says. */
export function pictureHeader(table: cJovrelTable, column: cJovrelTableColumn, pass: WidthPass): string {
  const members = memberNames(column);
  if (pass.hasOneIndicator) return members;
  const name = column._getName(table.bWordWrap, false, '', kindOf(table, column));
  if (members === pass.lastMembers || name.length > members.length) return name;
  pass.lastMembers = members;
  return members;
}

function kindOf({ bIndRows }: cJovrelTable, { nOriginalId, sPivots }: cJovrelTableColumn): TableKind {
  if (!bIndRows) return 0;
  return nOriginalId !== -1 || sPivots ? 2 : 1;
}

/** The members that a pivot clone stands for. */
function memberNames({ aPivotDesc }: cJovrelTableColumn): string {
  return [aPivotDesc].flat().map(memberText).join(' ');
}

/** How many neighbours, with the column itself, stand below the same members. */
function countColumnsBelow(table: cJovrelTable, column: cJovrelTableColumn, members: string): number {
  const visible = columnsOf(table).filter((other) => other._Visible(showsHiddenColumns(table)));
  const isBelow = (other: cJovrelTableColumn) => other === column || memberNames(other) === members;
  const place = visible.indexOf(column);
  const before = visible.slice(0, Math.max(place, 0)).findLastIndex((other) => !isBelow(other));
  const behind = visible.findIndex((other, index) => index > place && !isBelow(other));
  return Math.max((behind < 0 ? visible.length : behind) - before - 1, 1);
}

/** The first dimension says the period of the whole table. */
function takePeriodTitle(table: cJovrelTable, describesRows: boolean, pass: WidthPass): string[] {
  const isSaid = table.sPivots !== '-1' && !table.sPivotDates && !table.bEAS;
  if (!describesRows || !isSaid || pass.hasPeriodTitle) return [];
  pass.hasPeriodTitle = true;
  return [table.periodTitle];
}
