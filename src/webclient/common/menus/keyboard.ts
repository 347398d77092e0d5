/** Menus by the keyboard: arrows, Home, End and letters move, Enter chooses, Escape closes. */
import { focusAgain } from '../keyboard/focus';
import { nextWithLetter } from '../keyboard/letters';
import { leaveCrossed } from './crossing';
import type { JovrelMenu, JovrelMenuItem } from './menu';
import { openSubmenu } from './pointerOnRows';

/** What had the focus when the menu opened, and gets it back. */
let opener: HTMLElement | null = null;

/** The press may come from the page around this one. With the keyboard, the first row is selected. */
export function takeFocus(menu: JovrelMenu): void {
  if (menu.parent) return;
  const pressed = (menu.event?.target as Node | null)?.ownerDocument ?? document;
  opener = pressed.activeElement as HTMLElement | null;
  const isByKeys = opener?.matches(':focus-visible') && opener !== pressed.body;
  menu.div?.focus({ preventScroll: true });
  if (isByKeys) select(menu, choices(menu)[0]);
}

/** Not where a person has gone on with something else. */
export function isFocusInMenu(): boolean {
  return document.activeElement?.closest('[role="menu"]') != null;
}

export function giveFocusBack(): void {
  if (opener) focusAgain(opener);
  opener = null;
}

export function moveInMenu(menu: JovrelMenu, event: KeyboardEvent): void {
  leaveCrossed();
  const { key } = event;
  const all = choices(menu);
  const current = menu.selectedItem;
  const at = current ? all.indexOf(current) : -1;
  if (key === 'ArrowDown') select(menu, all[at + 1] ?? all[0]);
  else if (key === 'ArrowUp') select(menu, all[at - 1] ?? all.at(-1));
  else if (key === 'Home') select(menu, all[0]);
  else if (key === 'End') select(menu, all.at(-1));
  else if (key === 'ArrowLeft' && menu.parent) leaveSubmenu(menu, menu.parent);
  else if (current?.type === 'menu' && ['ArrowRight', 'Enter', ' '].includes(key)) enterSubmenu(menu, current);
  else if (key === 'Enter' || key === ' ') current && menu.rowOf(current)?.click();
  else if (key === 'Tab') menu.parentMenu().close();
  else if (key.length === 1) select(menu, nextWithLetter(key, all, at, labelOf));
  else return;
  event.preventDefault();
  event.stopPropagation();
}

function choices({ items }: JovrelMenu): JovrelMenuItem[] {
  return items.filter((item) => item.type !== 'separator' && !item.bdisabled);
}

function labelOf(item: JovrelMenuItem): string {
  return item.type === 'separator' ? '' : item.label;
}

function select(menu: JovrelMenu, item: JovrelMenuItem | undefined): void {
  if (!item) return;
  // The pointer may have marked another one.
  for (const marked of menu.div?.querySelectorAll('.menuSelected') ?? []) marked.classList.remove('menuSelected');
  const row = menu.rowOf(item);
  row?.classList.add('menuSelected');
  row?.focus();
  menu.selectedItem = item;
}

function enterSubmenu(menu: JovrelMenu, item: JovrelMenuItem & { type: 'menu' }): void {
  openSubmenu(menu, item);
  select(item.object, choices(item.object)[0]);
}

function leaveSubmenu(menu: JovrelMenu, parent: JovrelMenu): void {
  menu.close();
  select(parent, parent.selectedItem ?? undefined);
}
