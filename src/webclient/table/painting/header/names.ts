/** What header cells say, as markup. */
import { descriptionMarkup } from '../../../common/markup';
import type { cJovrelTableColumn } from '../../model/column';
import { tableKind } from '../../model/column/headerNames';
import { memberText } from '../../model/column/members';
import type { cJovrelTable } from '../../model/table';
import type { PaintedColumn } from '../painting';

const LINE_END = '_XWEnter_';

export function headerName(table: cJovrelTable, column: cJovrelTableColumn): string {
  const hasMembers = column.sPivots.includes(',') && column.bShowPivotSubtotals && table.bIndRows;
  if (!hasMembers) return descriptionMarkup(column._getName(table.bWordWrap, false, '', tableKind(table, column)));
  return descriptionMarkup(column._getName(true, true, column.bShowPeriodTitle ? 'OnlyLastWP' : 'OnlyLast'));
}

/** By column, the lines of all names, the shorter ones with empty lines on top; none when all have just one line. */
export function nameLines(table: cJovrelTable, columns: readonly PaintedColumn[]): Map<cJovrelTableColumn, string[]> {
  const names = columns
    .filter(({ isVisible }) => isVisible)
    .map(({ column }) => {
      const name = column._getName(table.bWordWrap, false, '', tableKind(table, column), false);
      return [column, name.split(LINE_END).map(descriptionMarkup)] as const;
    });
  const most = Math.max(1, ...names.map(([, lines]) => lines.length));
  if (most === 1) return new Map();
  return new Map(names.map(([column, lines]) => [column, [...Array(most - lines.length).fill(''), ...lines]]));
}

/** The member that a pivot clone stands for at this level; undefined for other columns. */
export function memberName({ aPivotDesc }: cJovrelTableColumn, level: number): string | undefined {
  const member = [aPivotDesc].flat()[level];
  return member === undefined ? undefined : memberText(member);
}
