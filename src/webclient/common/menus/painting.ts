/** What the page shows of a menu: a table with a row for each item. */
import { page } from '../../../page';
import { html_entity_decode } from '../markup';
import { isInApp } from '../pageContext';
import { markAsOwnPress } from './closing';
import { followPointer } from './crossing';
import { moveInMenu } from './keyboard';
import type { JovrelMenu, JovrelMenuItem } from './menu';
import { menu_itemClicked, menu_itemOut, menu_itemOver, noteTouch } from './pointerOnRows';

type Entry = Exclude<JovrelMenuItem, { type: 'separator' }>;

/** Keeps the size of a cell that shows nothing. */
const BLANK = '\u00a0';

export function paintMenu(menu: JovrelMenu): HTMLElement {
  const container = document.createElement('div');
  container.id = `menuDiv_${menu.id}`;
  container.className = 'shadow';
  container.style.zIndex = String(menu.menuZIndex);
  container.role = 'menu';
  container.tabIndex = -1;
  container.addEventListener('keydown', (event) => moveInMenu(menu, event));
  container.addEventListener('pointermove', followPointer);
  container.addEventListener('pointerdown', followPointer);
  container.addEventListener('touchstart', (event) => noteTouch(menu, event), { passive: true });
  // A click may follow a tap that opened a submenu.
  if (menu.strClassName) container.addEventListener('click', markAsOwnPress);
  const table = document.createElement('table');
  table.role = 'none';
  table.className = `menuBody${menu.strClassName}`;
  container.append(table);

  const startOf = startOfRows(menu);
  for (const [index, item] of menu.items.entries()) {
    const row = table.insertRow();
    row.id = `menu_${menu.id}_row_${index}`;
    row.addEventListener('mouseenter', () => menu_itemOver(menu.id, index));
    row.addEventListener('mouseleave', () => menu_itemOut(menu.id, index));
    if (item.type === 'separator') {
      paintSeparator(row);
      continue;
    }
    const beforeGap = (menu.items[index + 1]?.type ?? 'separator') === 'separator';
    const cellClass = `cellStyle${menu.strClassName && beforeGap ? 'Last' : ''}${menu.strClassName}`;
    paintEntry(row, item, cellClass, startOf(item));
    if (!item.bdisabled) {
      const choose = (event: MouseEvent | TouchEvent) => menu_itemClicked(menu.id, index, event);
      row.addEventListener('click', choose);
      if (menu.strClassName) row.addEventListener('touchend', choose);
    }
  }
  return container;
}

function paintSeparator(row: HTMLTableRowElement): void {
  const cell = row.insertCell();
  cell.className = 'separator';
  cell.colSpan = 3;
  const line = document.createElement('hr');
  line.className = 'hrSep';
  cell.append(line);
}

function paintEntry(row: HTMLTableRowElement, item: Entry, cellClass: string, start: (string | Node)[]): void {
  row.title = html_entity_decode(item.stitle);
  row.ariaDisabled = String(item.bdisabled);
  row.tabIndex = -1;
  row.role = isTicked(item) ? 'menuitemcheckbox' : 'menuitem';
  if (isTicked(item)) row.ariaChecked = 'true';
  if (item.type === 'menu') row.ariaHasPopup = 'menu';
  const end = item.type === 'menu' ? picture(page.subMenuImage, 13) : BLANK;
  for (const content of [start, [html_entity_decode(item.label)], [end]]) {
    const cell = row.insertCell();
    cell.className = cellClass;
    cell.append(...content);
  }
}

/** What the rows of this menu show before their labels: a tick or, when one of them has an icon, tick and icon. */
function startOfRows(menu: JovrelMenu): (item: Entry) => (string | Node)[] {
  if (!menu.HaveImgsAndCheck()) return (item) => [isTicked(item) ? picture(page.checkMenuImage, 20) : BLANK];
  const ticks = menu.HaveCheckImg();
  return (item) => {
    const icon = item.simage ? picture((page.jsDir ?? '') + item.simage, 20) : BLANK;
    if (!ticks || !menu_AddChecked(item)) return [icon];
    return [isTicked(item) ? picture(page.checkMenuImage) : blankPicture(), BLANK, icon];
  };
}

export function isTicked(item: JovrelMenuItem): boolean {
  return item.type === 'item' && item.checked;
}

/** Whether a row keeps room for a tick beside its icon. The change of the password (15) stands further left. */
export function menu_AddChecked(item: JovrelMenuItem): boolean {
  return item.type === 'item' && Number(item.object) !== 15;
}

/** A picture, in the app of this height: fingers need larger ones. */
function picture(source: string, heightInApp?: number): HTMLImageElement {
  const image = document.createElement('img');
  image.src = source;
  image.alt = '';
  if (heightInApp && isInApp()) image.height = heightInApp;
  return image;
}

function blankPicture(): HTMLImageElement {
  const image = picture(page.transparentImage);
  image.width = 11;
  return image;
}
