/**
 * What drops down from a filter, its list or its search, closes by a click beside it, by Escape, and when another filter
 * opens. What was ticked in it counts only with its OK.
 */
import { GetElementWithId } from '../../common/elements';
import type { FilterNumber } from './members';

let open: FilterNumber | undefined;
/** The click that opens it is on its way to the page. */
let opening: Event | undefined;

export function closeFromOutside(filter: FilterNumber): void {
  if (open !== undefined && String(open) !== String(filter)) close();
  open = filter;
  opening = window.event;
  const clicked = document.activeElement;
  if (clicked instanceof HTMLIFrameElement) clicked.blur(); // keys went to the filter's frame
  document.addEventListener('click', closeByClick);
  document.addEventListener('keydown', closeByEscape);
}

function close(): void {
  for (const box of boxes()) box.style.visibility = 'hidden';
  open = undefined;
  document.removeEventListener('click', closeByClick);
  document.removeEventListener('keydown', closeByEscape);
}

function closeByClick(click: Event): void {
  const path = click.composedPath();
  if (click !== opening && !boxes().some((box) => path.includes(box))) close();
}

function closeByEscape({ key }: KeyboardEvent): void {
  if (key === 'Escape') close();
}

function boxes(): HTMLElement[] {
  return [`DataDiv${open}`, `LikeDataDiv${open}`].flatMap((id) => GetElementWithId(id) ?? []);
}
