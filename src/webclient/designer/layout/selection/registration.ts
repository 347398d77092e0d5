/** Which elements people can select. */
import { reachByKeyboard } from './byKeyboard';
import { prepareMovingObject } from './pressing';

/** Marks an element for the rubber band, and takes the presses on it before anything inside does. The keyboard reaches it, too. */
export function registerMovingObject(element: HTMLElement | null): void {
  if (!element) return; // pages ask by id, and it may be gone
  const isTableChart = element.id.startsWith('DTD') && element.id.includes('_CHART');
  (isTableChart ? element.parentElement : element)?.setAttribute('multiselect', '1');
  if (!isTableChart) reachByKeyboard(element); // it stands in a component of its own
  element.addEventListener('mousedown', prepareMovingObject, true);
  element.addEventListener('touchstart', prepareMovingObject, true);
}
