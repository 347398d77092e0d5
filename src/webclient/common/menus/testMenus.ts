/** For tests: opens menus, reads them and chooses in them. */
import { page } from '../../../page';
import type { JovrelMenu } from './menu';

/** The rows of a menu, submenus with theirs. Ticked ones have a star, greyed ones a minus, and separators are "---". */
export type Rows = (string | Rows)[];

export function rowsOf(menu: JovrelMenu | null): Rows {
  return (menu?.items ?? []).map((item) => {
    if (item.type === 'separator') return '---';
    if (item.type === 'menu') return [item.label, ...rowsOf(item.object)];
    return `${item.checked ? '*' : ''}${item.bdisabled ? '-' : ''}${item.label}`;
  });
}

/** The submenu with this title. */
export const submenu = (rows: Rows, title: string): Rows =>
  rows.find((row) => Array.isArray(row) && row[0] === title) as Rows;

/** The keys of the rows; separators are "---". */
export type Keys = (unknown | Keys)[];

export function keysOf(menu: JovrelMenu | null): Keys {
  return (menu?.items ?? []).map((item) => {
    if (item.type === 'separator') return '---';
    return item.type === 'menu' ? keysOf(item.object) : item.object;
  });
}

/** Chooses the row with this key in the menu that is open, which closes. */
export function chooseInMenu(key: unknown): void {
  const menu = page.jovrelRootMenu;
  if (!menu?.isOpen || !keysOf(menu).flat(9).includes(key)) throw new Error(`No open menu offers ${key}.`);
  menu.close();
  menu.action(key as never);
}

export function pressOn(target: Element): MouseEvent {
  const event = new MouseEvent('contextmenu', { clientX: 10, clientY: 10 });
  Object.defineProperty(event, 'target', { value: target });
  return event;
}
