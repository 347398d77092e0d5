/** Where a menu opens: never beyond the visible area, also in a small frame. */
import { fingerScale } from '../device/fingerSize';
import { windowRoom } from '../windowRoom';

export interface Point {
  x: number;
  y: number;
}

/** Shows the menu with its corner at this place of the page, or as near to it as the whole menu fits. */
export function placeMenu(menu: HTMLElement, { x, y }: Point, parent?: HTMLElement | null): void {
  const { clientWidth, clientHeight } = windowRoom();
  Object.assign(menu.style, { position: 'absolute', visibility: 'hidden', left: '0', top: '0' });
  const scale = fingerScale();
  if (scale > 1) Object.assign(menu.style, { transformOrigin: '0 0', transform: `scale(${scale})` });
  document.body.append(menu);
  if (menu.offsetHeight * scale > clientHeight) {
    menu.style.height = `${clientHeight / scale - 5}px`;
    menu.style.overflowY = 'scroll';
  }
  const box = menu.getBoundingClientRect();
  const width = Math.ceil(box.width);
  const height = Math.ceil(box.height);
  const right = window.scrollX + clientWidth;
  const bottom = window.scrollY + clientHeight;
  let left = x;
  let top = y + height > bottom ? bottom - height : y;
  // A submenu that does not fit on the right of its parent opens on the left.
  if (x + width > right) left = parent ? x - width - parent.offsetWidth * scale : right - width;
  // On a phone there may be no room on either side: then it opens below its entry, or above it.
  const entry = left < window.scrollX && parent?.querySelector('.menuSelected')?.getBoundingClientRect();
  if (entry) {
    left = right - width;
    top = window.scrollY + entry.bottom + height > bottom ? y - height : window.scrollY + entry.bottom;
  }
  Object.assign(menu.style, {
    left: `${Math.max(left, window.scrollX)}px`,
    top: `${Math.max(top, window.scrollY)}px`,
    visibility: 'visible',
  });
}
