/** Groups of indicators have names of their own above those of the indicators. */
import { descriptionMarkup } from '../../../common/markup';
import { NFT_Calculated } from '../../model/codes';
import type { cJovrelTableColumn } from '../../model/column';
import type { PaintedColumn } from '../painting';
import type { Header } from './prepareHeader';

/** Below the members of pivots each member has its own groups. */
export function isOfSameGroup(header: Header, head: cJovrelTableColumn, next: cJovrelTableColumn): boolean {
  const standsAlone = next.nType === NFT_Calculated && next.Colors !== null && next.sGroup.trim() === '';
  const hasSameMembers = header.hasOneIndicator || head.sPivotKey === next.sPivotKey;
  return !standsAlone && hasSameMembers && groupOf(header, head) === groupOf(header, next);
}

export function groupName(header: Header, column: cJovrelTableColumn): string {
  return descriptionMarkup(column.sGroup.trim() ? column._getGroupName() : groupOf(header, column));
}

/** A table with defined rows that leaves out the name of its only indicator says it here. */
function groupOf({ table, hasOneIndicator }: Header, column: cJovrelTableColumn): string {
  if (column.sGroup.trim()) return column.sGroup;
  const saysName = table.bTDRowInd && hasOneIndicator && !table.bShowIndPiv;
  return saysName ? column._getName(true, false, '', 0) : column.indicatorGroup;
}

/** The column whose colours a group's cell has: a hidden one of the group, right before it, lends it its own. */
export function colouringColumn({ table, painting }: Header, painted: PaintedColumn): cJovrelTableColumn {
  const { column } = painted;
  const before = painting.columns
    .slice(0, painting.columns.indexOf(painted))
    .findLast((other) => !other.describesRows && (other.isVisible || other.column.Colors !== null));
  const lends = before && !before.isVisible && !table.bTDRowInd && groupKey(before.column) === groupKey(column);
  return lends ? before.column : column;
}

function groupKey({ sGroup, indicatorGroup }: cJovrelTableColumn): string {
  return sGroup || indicatorGroup;
}
