/** What the menu opened last is for. The designer's windows read it too. */
import { page } from '../../page';
import type { ColumnId, RowId } from '../table/model/ids';

declare module '../../page' {
  interface PageState {
    /** The kind of the column or row, as `NFT_` codes tell it; -1 for the table as a whole, as with the next one. */
    nTypAction: number;
    /** The id of the column or row. */
    nColAction: ColumnId;
    /** The id of the table. */
    nEscAction: string | -1;
    /** The row that a chronological table's menu can close. */
    nColAction2: RowId | -1;
    /** Of the table: it has a column of periods; its pivots are periods. */
    bNFTPeriod: boolean | number;
    bPivoteDates: boolean | number;
  }
}
page.nTypAction ??= -1;
page.nColAction ??= -1;
page.nEscAction ??= -1;
page.nColAction2 ??= -1;
page.bNFTPeriod ??= 0;
page.bPivoteDates ??= 0;

/** Kept with what a dialog asks: until it answers, another menu may have opened. */
export interface MenuTarget {
  readonly type: number;
  readonly id: ColumnId;
  readonly tableId: string;
  /** Where a column has clones for periods: the one that was clicked, as it is painted. */
  readonly clone?: string | undefined;
}

let clickedClone: string | undefined;

export function setMenuTarget({ type, id, tableId, clone }: MenuTarget): void {
  clickedClone = clone;
  Object.assign(page, { nTypAction: type, nColAction: id, nEscAction: tableId });
}

export function menuTarget(): MenuTarget {
  return { type: page.nTypAction, id: page.nColAction, tableId: String(page.nEscAction), clone: clickedClone };
}
