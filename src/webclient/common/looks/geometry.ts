/** Where things are on the page, and how far it is scrolled. */
import { GetElementWithId } from '../elements';
import { logCaught } from '../log';

/** What one press of a table's scroll buttons moves. */
const SCROLL_STEP = 200;

/** Scrolls a painted table. Its rows scroll in one element, its columns in another. */
export function scrolltable(tableId: string, direction: string): void {
  const rows = GetElementWithId(`DivScrollH${tableId}`);
  const columns = GetElementWithId(`D${tableId}`);
  if (direction === 'up') rows?.scrollBy(0, -SCROLL_STEP);
  if (direction === 'down') rows?.scrollBy(0, SCROLL_STEP);
  if (direction === 'left') columns?.scrollBy(-SCROLL_STEP, 0);
  if (direction === 'right') columns?.scrollBy(SCROLL_STEP, 0);
}

/** How far the page is scrolled, sideways and down. */
export function getScrollXY(): [left: number, top: number] {
  return [window.scrollX, window.scrollY];
}

export function getScrolls(): { scrollY: number } {
  return { scrollY: window.scrollY };
}

/** How much larger than laid out an element shows: phones show dashboards reduced. */
export function shownScale(element: HTMLElement): number {
  return element.getBoundingClientRect().width / element.offsetWidth || 1;
}

/** Where the pointer is on a page that is shown enlarged or reduced. */
export function getRealPosition(event: MouseEvent, ratio: number): { x: number; y: number } {
  return { x: Math.ceil(event.clientX / ratio), y: Math.ceil((event.clientY + getScrolls().scrollY) / ratio) };
}

export function maximizeWindow(target: Window | null = window): void {
  if (!target?.screen) return;
  target.moveTo(0, 0);
  target.resizeTo(target.screen.availWidth, target.screen.availHeight);
}

/** The element around this one whose id holds the text, or else the outermost. */
export function getDivParentChart(element: Element, text = '_CHART'): Element | undefined {
  try {
    let outer = element;
    while (outer.parentElement) {
      outer = outer.parentElement;
      if (outer.id.includes(text)) return outer;
    }
    return outer;
  } catch (error) {
    logCaught('Error, function:getDivParentChart,  ', error);
    return undefined;
  }
}
