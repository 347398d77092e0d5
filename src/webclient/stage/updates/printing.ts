/** Printing one table: the print page opens in a window and fetches the table from here. */
import { page } from '../../../page';
import '../../common/texts/table';
import '../../data/stageState/userValues';

declare module '../../../page' {
  interface PageState {
    /** The element of the table to print; empty for none. */
    sPrintTableH: string;
    /** The window that prints it. */
    oNewWindow: Window | null;
  }
}
page.sPrintTableH ??= '';
page.oNewWindow ??= null;

export function ShowInPrintFormat(tableId: string): void {
  if (!page.bSep_Exp_Print) {
    alert(page.ML[410]);
    return;
  }
  page.sPrintTableH = tableId;
  page.oNewWindow = window.open(`${page.jsDir}printtable.htm?_child=:child:`);
}
