/** Prints the chart as it shows, or the table in a window of its own. */
import { page } from '../../../page';
import { fromThisPage } from '../../common/addresses';
import { IsThatVersion } from '../../common/browser';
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

const CALLED_SAFARI = 2;
const OTHER_BROWSER = 3;

/** The page that prints. */
interface PrintPage extends Window {
  /** Takes the style of the table, and which kind of browser reads it: as dashboards print theirs. */
  setCSS?(style: HTMLElement | null, browser: number): void;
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
  const style = analysis()?.document?.getElementById('idStyleGrid_') ?? null;
  printing?.setCSS?.(style, IsThatVersion('Safari') ? CALLED_SAFARI : OTHER_BROWSER);
  printing?.CT?.(analysisWith('tableWithAllRows')?.tableWithAllRows(page.sPrintTableH) ?? null);
  page.sPrintTableH = '';
  page.oNewWindow = null;
}
