import { readablePage } from '../../../common/otherPages';

/**
 * Tells before the browser prints the page or opens its search, as both see only what is displayed. A search is for all
 * pages around this one, and the key for it goes to the one that was clicked last.
 */
export function beforeWholePageCounts(tell: () => void, signal: AbortSignal): void {
  window.addEventListener('beforeprint', tell, { signal });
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
