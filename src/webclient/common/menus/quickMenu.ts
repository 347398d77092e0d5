/**
 * Menus from two lists, keys and labels. The first label is the title, so each further one belongs to the key one
 * place before it. A nested list of labels, with a nested list of keys, is a submenu under its title.
 */
import { page } from '../../../page';
import { logFailure } from '../log';
import { type Coordinate, JovrelMenu, type MenuAction } from './menu';
import { readLook } from './rowLook';

/** The title may be 0: only submenus show theirs. */
export type MenuLabels = readonly (string | number | MenuLabels)[];
export type MenuKeys = readonly unknown[];

/**
 * Opens a menu at the press or, with its corner, at the given place of the page. The chosen key goes to the action.
 * Nothing opens while the page starts up.
 */
export function popUpQuickMenu(
  event: MouseEvent | null | undefined,
  action: MenuAction,
  aKeys: MenuKeys,
  aLabels: MenuLabels,
  x?: Coordinate,
  y?: Coordinate,
): void {
  if (page.bLoading === 0 || page.bLoading === false) return;
  try {
    if (page.jovrelCalculatedPos) SetJovrelPosXY(event);
    quickMenu(action, aKeys, aLabels, event).popUp(x, y);
  } catch (error) {
    logFailure('popUpQuickMenu', error);
  }
}

/** Builds the menu without opening it. */
export function quickMenu(
  action: MenuAction,
  aKeys: MenuKeys,
  aLabels: MenuLabels,
  event?: MouseEvent | null,
): JovrelMenu {
  const menu = new JovrelMenu(action, event);
  for (const [index, label] of aLabels.slice(1).entries()) {
    const key = aKeys[index];
    if (typeof label === 'string') {
      appendText(menu, label, key);
    } else if (Array.isArray(label) && Array.isArray(key)) {
      menu.appendMenu(String(label[0]), quickMenu(action, key, label));
    } else {
      throw new TypeError(`Entry ${index + 1} of a menu is neither a text nor a list with its list of keys.`);
    }
  }
  return menu;
}

function appendText(menu: JovrelMenu, text: string, key: unknown): void {
  const checked = text.startsWith('*');
  const label = checked ? text.slice(1) : text;
  if (label === '---') {
    menu.appendSeparator();
    return;
  }
  const look = readLook(label.replaceAll('&#42', '*'));
  menu.appendItem(look.label, key, checked, look.simage, look.bdisabled, look.stitle);
}

/** The pictures of a component, which fill the element that stands for it. */
const PICTURES = ['Graph', 'Image', 'Gauge', 'Line', 'PGBar'];

/** What was pressed; for the picture of a component, the element around it. */
export function pressedElement(event: Event | null | undefined): Element | null {
  const pressed = event?.target as Element | null | undefined;
  return (pressed?.tagName === 'IMG' && PICTURES.includes(pressed.id) ? pressed.parentElement : pressed) ?? null;
}

/** Notes where in the pressed element the press was. */
export function SetJovrelPosXY(event?: MouseEvent | null): void {
  const corner = pressedElement(event)?.getBoundingClientRect();
  page.jovrelXPos = event && corner ? event.clientX - corner.left : 0;
  page.jovrelYPos = event && corner ? event.clientY - corner.top : 0;
}
