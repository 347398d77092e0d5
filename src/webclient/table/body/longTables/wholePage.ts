import { readablePage } from '../../../common/windows/otherPages';
import type { RowsInView } from './rowsInView';

/** The browser prints, copies and searches only what is displayed: before it does, the table displays all its rows. */
export function displayForWholePage(table: HTMLTableElement, view: RowsInView, signal: AbortSignal): void {
  const print = () => {
    if (!isPartlyDisplayed(table) || isCut(table)) return;
    view.displayAll();
    window.addEventListener('afterprint', () => view.displayNear(), { once: true });
  };
  const copy = () => {
    if (!isPartlyDisplayed(table) || !selectsHiddenRows(table)) return;
    view.displayAll();
    setTimeout(() => view.displayNear());
  };
  window.addEventListener('beforeprint', print, { signal });
  document.addEventListener('copy', copy, { signal });
  beforeSearch(() => view.displayAll(), signal);
}

function isPartlyDisplayed({ classList }: Element): boolean {
  return classList.contains('longTable');
}

/** Where its box scrolls, paper shows no more of it than the screen, unless the dashboard has room for all below it. */
function isCut({ parentElement: box }: Element): boolean {
  return box !== null && box.scrollHeight > box.clientHeight && !box.closest('.allRowsOnPaper');
}

function selectsHiddenRows(table: Element): boolean {
  const selection = getSelection();
  const range = selection?.rangeCount ? selection.getRangeAt(0) : undefined;
  return Boolean(range?.intersectsNode(table) && range.cloneContents().querySelector('tr:not(.inView, thead tr)'));
}

/** A search is for all pages around this one, and the key for it goes to the one that was clicked last. */
function beforeSearch(tell: () => void, signal: AbortSignal): void {
  const search = (event: KeyboardEvent) => {
    if (opensSearch(event)) tell();
  };
  const whileHere = new AbortController(); // other pages may stay longer
  window.addEventListener('pagehide', ({ persisted }) => persisted || whileHere.abort());
  const options = { capture: true, signal: AbortSignal.any([signal, whileHere.signal]) };
  for (const page of pagesIn(outermostPage())) page.addEventListener('keydown', search, options);
}

function opensSearch({ key, ctrlKey, metaKey }: KeyboardEvent): boolean {
  return key === 'F3' || ((ctrlKey || metaKey) && /^[fg]$/i.test(key));
}

function outermostPage(): Window {
  let page: Window = window;
  while (page !== page.parent && readablePage(page.parent)) page = page.parent;
  return page;
}

function pagesIn(page: Window): Window[] {
  const frames = Array.from({ length: page.length }, (_, index) => page[index]);
  return [page, ...frames.flatMap((frame) => (frame && readablePage(frame) ? pagesIn(frame) : []))];
}
