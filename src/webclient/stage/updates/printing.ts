/** Printing one table: the print page opens in a window and fetches the table from here. */
import { page } from '../../../page';
import { GetElementWithId } from '../../common/elements';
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

/** The page that prints. */
interface PrintPage extends Window {
  /** Takes the style of the table, and which kind of browser reads it. */
  setCSS?(style: HTMLElement | null, browser: number): void;
  CT?(table: HTMLElement | null): void;
}

const MODERN_BROWSER = 3;

/** The page that prints has loaded and fetches its table. */
export function GetPrintTable(): void {
  const printing = page.oNewWindow as PrintPage | null;
  const tableId = page.sPrintTableH.replace('Table', '');
  printing?.setCSS?.(GetElementWithId(`idStyleGrid_${tableId}`), MODERN_BROWSER);
  printing?.CT?.(GetElementWithId(page.sPrintTableH));
  page.sPrintTableH = '';
  page.oNewWindow = null;
}
