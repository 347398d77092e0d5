/** What the latest menu of a table was opened for: dialogs and their answers act on it. */
import { page } from '../../page';
import type { ColumnId } from '../table/model/ids';

declare module '../../page' {
  interface PageState {
    /** The type and the id of the column; both -1 for the whole table. */
    nTypAction: number;
    nColAction: ColumnId;
    /** The table's id; -1 before the first menu. */
    nEscAction: string | -1;
  }
}
page.nTypAction ??= -1;
page.nColAction ??= -1;
page.nEscAction ??= -1;
