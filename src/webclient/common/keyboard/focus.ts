/** The focus stays in its place when that is painted anew, and goes back to where a menu was opened from. */
import { GRID, moveTabStop } from './gridKeys';

/** By page, what had the focus last. */
const focused = new WeakMap<Document, HTMLElement>();

export function noteFocus({ target }: FocusEvent): void {
  if ((target as Node).ownerDocument) focused.set((target as Node).ownerDocument as Document, target as HTMLElement);
}

/** A person has left it, unless it is just being removed: the browser tells both the same way. */
export function forgetFocus({ target }: FocusEvent): void {
  const left = target as HTMLElement;
  queueMicrotask(() => {
    if (left.isConnected && focused.get(left.ownerDocument) === left) focused.delete(left.ownerDocument);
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

/** Cells without an id are known by their place in the table. */
function successorOf(element: HTMLElement): HTMLElement | null | undefined {
  const { id, ownerDocument } = element;
  const same = id ? ownerDocument.getElementById(id) : null;
  const section = element.closest<HTMLTableSectionElement>('thead, tbody');
  if (same || !section?.id || !(element instanceof HTMLTableCellElement)) return same;
  const row = element.parentElement as HTMLTableRowElement;
  const painted = ownerDocument.getElementById(section.id) as HTMLTableSectionElement | null;
  return painted?.rows[row.sectionRowIndex]?.cells[element.cellIndex];
}
