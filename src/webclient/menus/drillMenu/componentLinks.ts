import { page } from '../../../page';
import { addActions } from '../../common/actions/allowedCalls';
import { call } from '../../common/attempt';
import { openMenu } from '../../common/menus/entries';
import type { Key } from '../../data/catalogue/cubes';
import '../clickState';
import { reportsOfElement } from './advancedMenu';

addActions({ ComponentMenu });

/** Offers the reports that are linked to a component of the server's. */
export function ComponentMenu(event = window.event as MouseEvent | undefined): void {
  const element = event?.target instanceof Element ? event.target.closest('[sLinkers]') : null;
  const entries = reportsOfElement(element?.getAttribute('sLinkers') ?? '');
  // A report of the component's is not about the value that was clicked last.
  Object.assign(page, { EASCube: 0, EASMD: '', EASComp: '', sLinkers: '' });
  page.objClicked = entries.length > 0 ? element : null;
  const choose = (key: Key) => call(window, { EASNav: [key] });
  if (event) openMenu(event, entries, choose);
}
