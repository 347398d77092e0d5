/** Opens the designer's menus for tests, and reads them. */
import { type DesignerPage, page } from '../../../page';
import { pressOn, type Rows, rowsOf } from '../../common/menus/testMenus';
import { GetWDComponentMenu } from './component/componentMenu';

interface Designed {
  INFO?: Readonly<Record<string, unknown>>;
  FILTER?: Readonly<Record<string, string>>;
  BLOCKED?: Readonly<Record<string, number>>;
}

/** What the designer knows of its components. */
export function design({ INFO = {}, FILTER = {}, BLOCKED = {} }: Designed): void {
  const aCompsInfo = { INFO, FILTER, BLOCKED, SYNC: {} } as DesignerPage['aCompsInfo'];
  Object.assign(page, { aCompsInfo, bLoading: 1 });
}

/** The menu that a press inside the component opens. */
export function menuOf(component: string): Rows {
  document.body.innerHTML = `<div id="${component}"><p sGoPar="1"><b></b></p></div>`;
  page.jovrelRootMenu?.close();
  page.jovrelRootMenu = null;
  GetWDComponentMenu(pressOn(document.querySelector('b') as Element));
  return rowsOf(page.jovrelRootMenu);
}

/** The same without what all components have at the end. */
export const own = (component: string): Rows => menuOf(component).slice(0, -4);

/** Properties, each at its place. */
export const at = (properties: Readonly<Record<number, unknown>>): unknown[] => Object.assign([], properties);
