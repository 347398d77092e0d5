/** What the pointer is over, and where in it. */
import { page } from '../../../page';
import { getObjectHaveGoParent, goToParentObject } from '../../common/components/componentElement';
import './toolbar';

/** How the ids of tables and period filters begin. */
const TABLES_AND_PERIODS = ['DTD', '82_', '155_', '120_', 'DFI_', 'jovrelTable_'];
const BLOCKS = TABLES_AND_PERIODS.map((beginning) => `div[id^="${beginning}"]`).join();

/** The table or period filter that an element lies in. */
export function getObjectDivTable(element: Element): HTMLElement | null {
  return element.parentElement?.closest<HTMLElement>(BLOCKS) ?? null;
}

/** The table or period filter under the pointer, also where that is between its parts. */
export function blockAt({ target }: MouseEvent): HTMLElement | null {
  const element = target as HTMLElement;
  return getObjectDivTable(element) ?? (element.matches(BLOCKS) ? element : null);
}

/** The component of an element, by that one's id: the chart "DTD3_CHART" belongs to "DTD3". */
export function getIDC(elementId: string): string {
  return elementId.replace(/^CHART(?=TD|CELLP)/, '').split('_CHART', 1)[0] ?? '';
}

export function componentAt({ target }: MouseEvent): HTMLElement | null {
  return goToParentObject(getObjectHaveGoParent(target as Element)) as HTMLElement | null;
}

/** Within the element that answers to the pointer, whichever part of it the pointer is over. */
export function pointerIn(event: MouseEvent): { x: number; y: number } {
  if (!(event.currentTarget instanceof Element)) return { x: event.offsetX, y: event.offsetY };
  const { left, top } = event.currentTarget.getBoundingClientRect();
  return { x: event.clientX - left, y: event.clientY - top };
}

/** Where an element stands on the page, or in the block that its toolbar is to stand in. */
export function placeOf(element: Element, holder: Element = document.body): { left: number; top: number } {
  const { left, top } = element.getBoundingClientRect();
  if (holder === document.body) return { left: left + window.scrollX, top: top + window.scrollY };
  const around = holder.getBoundingClientRect();
  return {
    left: left - around.left - holder.clientLeft + holder.scrollLeft,
    top: top - around.top - holder.clientTop + holder.scrollTop,
  };
}

/** Notes how far an element is moved within its component. In the designer nothing is. */
export function getPOS({ style }: HTMLElement | SVGElement): void {
  if (page.bDesigner) return;
  page.leftPos = Number.parseInt(style.left, 10) || 0;
  page.topPos = Number.parseInt(style.top, 10) || 0;
}
