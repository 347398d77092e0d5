/** What the pointer does on the rows of a menu. */
import { page } from '../../../page';
import { closeAfterAWhile, keepOpen, markAsOwnPress } from './closing';
import { enterUnlessCrossing, leaveCrossed } from './crossing';
import type { JovrelMenu, JovrelMenuItem } from './menu';
import './settings';

/** None when the menus have closed since. */
export function getMenuFromId(menuId: number): JovrelMenu | undefined {
  return page.jovrelMenus[menuId];
}

export function menu_itemOver(menuId: number, place: number): void {
  keepOpen();
  const menu = getMenuFromId(menuId);
  const item = menu?.items[place];
  if (!item || item.type === 'separator') return;
  const { selectedItem: before } = menu;
  const submenu = before?.type === 'menu' && before !== item ? before.object.div : null;
  menu.rowOf(item)?.classList.add('menuSelected'); // which a press chooses, also on the way to a submenu
  enterUnlessCrossing(submenu, () => enterRow(menu, item));
}

function enterRow(menu: JovrelMenu, item: Exclude<JovrelMenuItem, { type: 'separator' }>): void {
  if (!menu.isOpen) return;
  const before = menu.selectedItem;
  if (before && before !== item) menu.rowOf(before)?.classList.remove('menuSelected'); // keys may have selected it
  if (before?.type === 'menu' && before !== item) before.object.close();
  if (item.type === 'menu') openSubmenu(menu, item);
  menu.selectedItem = item;
}

/** One without rows stays closed. */
export function openSubmenu(menu: JovrelMenu, item: JovrelMenuItem & { type: 'menu' }): void {
  const row = menu.rowOf(item);
  if (item.object.isOpen || item.object.items.length === 0 || !menu.div || !row) return;
  const { right } = menu.div.getBoundingClientRect();
  item.object.popUp(right + window.scrollX, row.getBoundingClientRect().top + window.scrollY);
}

/** The entry of an open submenu stays marked. */
export function menu_itemOut(menuId: number, place: number): void {
  leaveCrossed();
  const menu = getMenuFromId(menuId);
  const item = menu?.items[place];
  if (item && (item.type !== 'menu' || !item.object.isOpen)) menu.rowOf(item)?.classList.remove('menuSelected');
  closeAfterAWhile();
}

/**
 * Closes everything and runs the menu's action with the key of the row. A submenu's entry chooses nothing. Pages may
 * choose a row without any press.
 */
export function menu_itemClicked(menuId: number, place: number, event?: MouseEvent | TouchEvent | null): void {
  if (event) markAsOwnPress(event);
  const menu = getMenuFromId(menuId);
  const item = menu?.items[place];
  // A tap on an entry may open its submenu right under the finger: the click that follows is no choice there.
  if (item?.type !== 'item' || !menu?.isOpen || (event && event.timeStamp < menu.openedAt)) return;
  if (!event || event.type === 'click') {
    menu.parentMenu().close();
    menu.action(item.object as never);
    return;
  }
  if (hasMoved(event as TouchEvent, menu)) return;
  event.preventDefault(); // no click follows on what lies under the menu
  try {
    menu.action(item.object as never);
  } finally {
    menu.parentMenu().close();
  }
}

/** How far a finger may stray, in pixels, and still tap. */
const STRAYING = 10;
/** Where the last touch of a menu began, and how far that menu was scrolled. */
let touched = { x: 0, y: 0, scrollTop: 0 };

export function noteTouch(menu: JovrelMenu, event: TouchEvent): void {
  markAsOwnPress(event);
  const [finger] = event.changedTouches;
  touched = { x: finger?.clientX ?? 0, y: finger?.clientY ?? 0, scrollTop: menu.div?.scrollTop ?? 0 };
}

/** Whether a touch scrolled the menu or slid off the row. */
function hasMoved(event: TouchEvent, menu: JovrelMenu): boolean {
  const [finger] = event.changedTouches;
  if (menu.div?.scrollTop !== touched.scrollTop || !finger) return true;
  return Math.hypot(finger.clientX - touched.x, finger.clientY - touched.y) > STRAYING;
}
