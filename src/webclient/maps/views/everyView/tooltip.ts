/** The page's one tooltip for views: the item that the pointer came to last has it. */
import type { BaseType, Selection } from 'd3-selection';
import { page } from '../../../../page';
import { isForFinger } from '../../../common/device/fingerSize';
import '../../../common/menus/settings';
import './settings';

declare module '../../../../page' {
  interface PageState {
    bubbleTooltip: HTMLElement;
  }
}
page.bubbleTooltip ??= makeTooltip();

/** Views are drawn once there is a body; scripts load before. */
function makeTooltip(): HTMLElement {
  const tooltip = document.createElement('div');
  tooltip.className = 'd3Tooltip';
  tooltip.style.visibility = 'hidden';
  if (document.body) document.body.append(tooltip);
  else document.addEventListener('DOMContentLoaded', () => document.body.append(tooltip), { once: true });
  return tooltip;
}

/** Between a title and a menu. */
const GAP = 4;

/** Of the markup in a title only bold texts and line breaks count: names may look like others. */
export function titleMarkup(title = ''): string {
  return title.replace(/<(?!\/?b>|br *\/?>)/gi, '&lt;');
}

export function mouseover({ title }: { readonly title?: string | undefined }): void {
  if (page.bWD_Mode === 1) return;
  page.bubbleTooltip.innerHTML = titleMarkup(title);
  page.bubbleTooltip.style.visibility = 'visible';
}

/** Beside the pointer, on its other side where the window ends. */
export function mousemove(_item?: object, event = window.event as MouseEvent | undefined): void {
  if (page.bWD_Mode === 1 || !event) return;
  const { style, offsetWidth } = page.bubbleTooltip;
  const isAtEdge = event.clientX + 10 + offsetWidth > document.documentElement.clientWidth;
  style.top = `${event.pageY - 10}px`;
  style.left = `${isAtEdge ? Math.max(0, event.pageX - 10 - offsetWidth) : event.pageX + 10}px`;
}

export function hideTooltip(): void {
  menus.disconnect();
  openMenu = null;
  page.bubbleTooltip.style.visibility = 'hidden';
}

/** The press that shows a title may also open a menu under the finger: while that is open, the title stands over it. */
let openMenu: HTMLElement | null | undefined;
const menus = new MutationObserver(() => {
  const hadMenu = Boolean(openMenu);
  openMenu = page.jovrelRootMenu?.div;
  if (openMenu) standOver(openMenu);
  else if (hadMenu) hideTooltip();
});

/** Below it where there is no room. */
function standOver(menu: HTMLElement): void {
  const { left, top, bottom } = menu.getBoundingClientRect();
  const { style, offsetWidth, offsetHeight } = page.bubbleTooltip;
  const end = document.documentElement.clientWidth - offsetWidth;
  const above = top - offsetHeight - GAP;
  style.left = `${window.scrollX + Math.max(0, Math.min(left, end))}px`;
  style.top = `${window.scrollY + (above < 0 ? bottom + GAP : above)}px`;
}

interface Titled {
  readonly title: string;
}

/** Has items, or the shapes that a layout has made of them, show their titles while the pointer is on them. */
export function showTitles<
  Shape extends BaseType,
  Item extends Titled | { readonly data: Titled },
  Parent extends BaseType,
  Above,
>(shapes: Selection<Shape, Item, Parent, Above>): Selection<Shape, Item, Parent, Above> {
  const move = (event: unknown, item: Item) => mousemove(item, event as MouseEvent);
  const show = (event: unknown, item: Item) => {
    mouseover('data' in item ? item.data : item);
    move(event, item);
    if (isForFinger) menus.observe(document.body, { childList: true });
  };
  // a menu that opens under a finger seems to take the pointer away
  const leave = () => {
    if (!isForFinger || !page.jovrelRootMenu?.isOpen) hideTooltip();
  };
  shapes.on('mousemove.title', isForFinger ? show : move).on('mouseout.title', leave);
  // What appears where a finger was last seems to have the pointer on it, but hasn't been touched.
  if (isForFinger) return shapes;
  return shapes.on('mouseover.title', show).on('click.title contextmenu.title', hideTooltip); // menus may open there
}
