/** Tables are printed by a page of their own: it opens in a window and, once loaded, fetches its table from here. */
import { page } from '../../../page';
import { fromThisPage } from '../requests/addresses';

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
  /** Takes the style of the table, and which kind of browser reads it. */
  setCSS?(style: HTMLElement | null, browser: number): void;
  CT?(table: HTMLElement | null): void;
}

/** Kinds of browsers by what they call themselves; nearly all say "Safari" too. */
const CALLED_SAFARI = 2;
const OTHER_BROWSER = 3;

export function openPrintPage(tableId: string, address: string): void {
  page.sPrintTableH = tableId;
  page.oNewWindow = window.open(fromThisPage(address));
}

/** `notice`: what is said of the table where it stands. On paper nobody could know it. */
export function handToPrintPage(
  style: HTMLElement | null,
  table: HTMLElement | null,
  isCalledSafari: boolean,
  notice: string,
): void {
  const printing = page.oNewWindow as PrintPage | null;
  printing?.setCSS?.(style, isCalledSafari ? CALLED_SAFARI : OTHER_BROWSER);
  printing?.CT?.(table && notice ? withNotice(table, notice) : table);
  page.sPrintTableH = '';
  page.oNewWindow = null;
}

function withNotice(table: HTMLElement, notice: string): HTMLElement {
  const copy = table.cloneNode(true) as HTMLElement;
  const caption = document.createElement('caption');
  caption.textContent = `\u26A0 ${notice}`;
  copy.prepend(caption);
  return copy;
}
