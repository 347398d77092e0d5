/** The bar at the right edge, which people drag to make the explorer wider or narrower. */
import { LINE_WIDTH, setWResize } from './widths';

/** While the bar is held it is wide, so that the pointer stays on it. */
const HELD_WIDTH = 25;
const LEAST_WIDTH = 145;

/** Where the drag began, and how wide the trees are by now. */
let drag: { pointer: number; widthBefore: number; width: number } | undefined;

export function setPos({ clientX }: MouseEvent): void {
  const width = Number.parseFloat(document.getElementById('treeView')?.style.width ?? '') || 0;
  drag = { pointer: clientX, widthBefore: width, width };
  markBar(true);
  setWResize(width, width + HELD_WIDTH, HELD_WIDTH);
}

/** "out": the pointer leaves the page, which ends a drag that makes the explorer wider. */
export function getPos({ clientX }: MouseEvent, type?: string): void {
  if (!drag) return;
  const width = Math.max(LEAST_WIDTH, drag.widthBefore + clientX - drag.pointer);
  const isWider = width > drag.width;
  if (width === drag.width) return;
  drag.width = width;
  setWResize(width, width + HELD_WIDTH, HELD_WIDTH);
  if (isWider && type === 'out') unsetPos();
}

export function unsetPos(): void {
  if (!drag) return;
  const { width } = drag;
  drag = undefined;
  markBar(false);
  setWResize(width, width, LINE_WIDTH);
}

/** Near the right edge the pointer shows that the explorer can be made wider. */
export function set_cursor({ pageX }: MouseEvent): true {
  const { body } = document;
  body.style.cursor = pageX + 3 > body.clientWidth ? 'e-resize' : 'default';
  return true;
}

/** The style sheet makes a held bar wide. */
function markBar(isHeld: boolean): void {
  document.getElementById('splitterBar')?.classList.toggle('held', isHeld);
}
