/** Where a menu opens: never beyond the visible area, also in a small frame. */

export interface Point {
  x: number;
  y: number;
}

/** Shows the menu with its corner at this place of the page, or as near to it as the whole menu fits. */
export function placeMenu(menu: HTMLElement, { x, y }: Point, parent?: HTMLElement | null): void {
  const { clientWidth, clientHeight } = document.scrollingElement ?? document.documentElement;
  Object.assign(menu.style, { position: 'absolute', visibility: 'hidden', left: '0', top: '0' });
  document.body.append(menu);
  if (menu.offsetHeight > clientHeight) {
    menu.style.height = `${clientHeight - 5}px`;
    menu.style.overflowY = 'scroll';
  }
  const { offsetWidth: width, offsetHeight: height } = menu;
  const right = window.scrollX + clientWidth;
  const bottom = window.scrollY + clientHeight;
  let left = x;
  // A submenu that does not fit on the right of its parent opens on the left.
  if (x + width > right) left = parent ? x - width - parent.offsetWidth : right - width;
  const top = y + height > bottom ? bottom - height : y;
  Object.assign(menu.style, {
    left: `${Math.max(left, window.scrollX)}px`,
    top: `${Math.max(top, window.scrollY)}px`,
    visibility: 'visible',
  });
}
