/**
 * What can be clicked can be reached with the Tab key and pressed with Enter, whoever painted it: our painters, or the
 * server with handlers of its own. A table is one stop, however many cells it has.
 */
import { forgetFocus, keepFocus, noteFocus } from './focus';
import { GRID, giveTabStop, moveInGrid } from './gridKeys';
import { pressFocused } from './pressing';

const CLICKABLE = ':is([onclick], [data-onclick]):not(body, a[href], button, input, select, textarea, [tabindex])';
const CONTROLS = `${CLICKABLE}, a[href], button, input, select, textarea, iframe, [tabindex]`;

export function serveKeyboardIn(document: Document): void {
  document.addEventListener('keydown', (event) => {
    if (event.target === document) return;
    pressFocused(event);
    moveInGrid(event);
  });
  document.addEventListener('focusin', noteFocus);
  document.addEventListener('focusout', forgetFocus);
  new MutationObserver((changes) => {
    // Rows come by the thousand, and need nothing.
    for (const { target, addedNodes } of changes)
      if (target.nodeName !== 'TBODY')
        for (const node of addedNodes) if ('querySelectorAll' in node) reach(node as HTMLElement);
    keepFocus(document);
  }).observe(document, { childList: true, subtree: true });
}

function reach(added: HTMLElement): void {
  for (const element of [added, ...added.querySelectorAll<HTMLElement>(`${CLICKABLE}:not(${GRID} *)`)]) {
    // A box around other controls only takes the clicks that these leave.
    if (!element.matches(CLICKABLE) || element.closest(GRID) || element.querySelector(CONTROLS)) continue;
    element.tabIndex = 0;
    if (!element.matches('[role], td, th, tr, li')) element.role = 'button';
  }
  const grids = added.matches(GRID) ? [added] : added.querySelectorAll(GRID);
  for (const grid of grids) giveTabStop(grid as HTMLTableElement);
}
