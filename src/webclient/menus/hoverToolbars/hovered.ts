/** What the pointer is over, and where in it. */
import { getObjectHaveGoParent, goToParentObject } from '../../common/componentElement';

/** How the ids of tables and period filters begin. */
const TABLES_AND_PERIODS = ['DTD', '82_', '155_', '120_', 'DFI_', 'jovrelTable_'];
const BLOCKS = TABLES_AND_PERIODS.map((beginning) => `div[id^="${beginning}"]`).join();

/** The table or period filter that an element belongs to. */
export function getObjectDivTable(element: Element): HTMLElement | null {
  return element.parentElement?.closest<HTMLElement>(BLOCKS) ?? element.closest<HTMLElement>(BLOCKS);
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

/** How far the element under the pointer is moved within its component. */
export function getPOS({ target }: MouseEvent): { left: number; top: number } {
  const { left, top } = (target as HTMLElement).style;
  return { left: Number.parseInt(left, 10) || 0, top: Number.parseInt(top, 10) || 0 };
}
