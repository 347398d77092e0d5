/** Prints the chart as it shows, or the table in a window of its own. */
import { page } from '../../../page';
import { fromThisPage } from '../../common/addresses';
import { analysis, analysisWith, frames } from './neighbours';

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

/** The page that prints. */
interface PrintPage extends Window {
  CT?(table: HTMLElement | null): void;
}

export function Print(): void {
  const shown = analysis();
  if (shown?.bGraphEASVisible) {
    shown.focus?.();
    frames?.print();
    return;
  }
  page.sPrintTableH = 'Table';
  page.oNewWindow = window.open(fromThisPage('printtable.htm'));
}

/** The page that prints has loaded and fetches its table. */
export function GetPrintTable(): void {
  const printing = page.oNewWindow as PrintPage | null;
  printing?.CT?.(analysisWith('tableWithAllRows')?.tableWithAllRows(page.sPrintTableH) ?? null);
  page.sPrintTableH = '';
  page.oNewWindow = null;
}
