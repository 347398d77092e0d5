/** Opens the designer's menus for tests, and reads them. */
import { type DesignerPage, page } from '../../../page';
import type { JovrelMenu } from '../../common/menus/menu';
import { GetWDComponentMenu } from './component/componentMenu';

/** The rows of a menu, submenus with theirs. Ticked ones have a star, greyed ones a minus, and separators are "---". */
export type Rows = (string | Rows)[];

export function rowsOf(menu: JovrelMenu | null): Rows {
  return (menu?.items ?? []).map((item) => {
    if (item.type === 'separator') return '---';
    if (item.type === 'menu') return [item.label, ...rowsOf(item.object)];
    return `${item.checked ? '*' : ''}${item.bdisabled ? '-' : ''}${item.label}`;
  });
}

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

export function pressOn(target: Element): MouseEvent {
  const event = new MouseEvent('contextmenu', { clientX: 10, clientY: 10 });
  Object.defineProperty(event, 'target', { value: target });
  return event;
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

/** The submenu with this title. */
export const submenu = (rows: Rows, title: string): Rows =>
  rows.find((row) => Array.isArray(row) && row[0] === title) as Rows;

/** Properties, each at its place. */
export const at = (properties: Readonly<Record<number, unknown>>): unknown[] => Object.assign([], properties);
