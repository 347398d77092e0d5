/** Printing one table: the print page opens in a window and fetches the table from here. */
import { page } from '../../../page';
import { fromThisPage } from '../../common/addresses';
import '../../common/dragging/pointer';
import { GetElementWithId } from '../../common/elements';
import '../../common/texts/table';
import '../../data/stageState/userValues';
import { tableWithAllRows } from '../../table/body/longTables/longTables';

declare module '../../../page' {
  interface PageState {
    /** The table to print, by its own id or that of its element; empty for none. */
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
  page.oNewWindow = window.open(fromThisPage(`${page.jsDir}printtable.htm?_child=:child:`));
}

/** The page that prints. */
interface PrintPage extends Window {
  /** Takes the style of the table, and which kind of browser reads it. */
  setCSS?(style: HTMLElement | null, browser: number): void;
  CT?(table: HTMLElement | null): void;
}

/** Kinds of browsers by what they call themselves; nearly all say "Safari" too. */
const CALLED_SAFARI = 2;
const OTHER_BROWSER = 3;

/** The page that prints has loaded and fetches its table. */
export function GetPrintTable(): void {
  const printing = page.oNewWindow as PrintPage | null;
  const tableId = page.sPrintTableH.replace('Table', '');
  const browser = page.isSafari ? CALLED_SAFARI : OTHER_BROWSER;
  printing?.setCSS?.(GetElementWithId(`idStyleGrid_${tableId}`), browser);
  printing?.CT?.(tableWithAllRows(`Table${tableId}`));
  page.sPrintTableH = '';
  page.oNewWindow = null;
}
