/** The focus stays in its place when that is painted anew, and goes back to where a menu was opened from. */
import { GRID, moveTabStop } from './gridKeys';

/** By page, what had the focus last. */
const focused = new WeakMap<Document, HTMLElement>();

export function noteFocus({ target }: FocusEvent): void {
  if ((target as Node).ownerDocument) focused.set((target as Node).ownerDocument as Document, target as HTMLElement);
}

/**
 * A person has left it, unless it is just being removed, or another window has come to the front: the browser tells all
 * three the same way.
 */
export function forgetFocus({ target }: FocusEvent): void {
  const left = target as HTMLElement;
  queueMicrotask(() => {
    if (left.isConnected && left.ownerDocument.activeElement !== left && focused.get(left.ownerDocument) === left)
      focused.delete(left.ownerDocument);
  });
}

/** After a painting the focus may be lost. */
export function keepFocus(document: Document): void {
  const last = focused.get(document);
  if (last && !last.isConnected && document.activeElement === document.body) focusAgain(last);
}

/** Gives the focus to this element or, when it was painted anew, to the one in its place. */
export function focusAgain(element: HTMLElement): void {
  const target = element.isConnected ? element : successorOf(element);
  const grid = target?.closest<HTMLTableElement>(GRID);
  if (grid && target instanceof HTMLTableCellElement) moveTabStop(grid, target);
  target?.focus({ preventScroll: true });
}

/** Without an id, cells are known by their place in the table, and others by theirs in what has one. */
function successorOf(element: HTMLElement): HTMLElement | null | undefined {
  const { id, ownerDocument, tagName } = element;
  const same = id ? ownerDocument.getElementById(id) : null;
  if (same) return same;
  const isCell = element instanceof HTMLTableCellElement;
  const around = element.closest(isCell ? 'thead, tbody' : '[id]');
  const painted = around?.id ? ownerDocument.getElementById(around.id) : null;
  if (!around || !painted) return null;
  if (!isCell)
    return painted.querySelectorAll<HTMLElement>(tagName)[[...around.querySelectorAll(tagName)].indexOf(element)];
  const row = element.parentElement as HTMLTableRowElement;
  return (painted as HTMLTableSectionElement).rows[row.sectionRowIndex]?.cells[element.cellIndex];
}
