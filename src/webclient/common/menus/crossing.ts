/** The straight way to an open submenu leads across other rows of its menu: they count only when the pointer stays there. */

/** After this many milliseconds without a move it stays. */
const STAYING = 300;
/** Nobody goes quite straight: so far above or below may the pointer be, in pixels. */
const ASIDE = 10;

/** Fingers are on no way: they press where they come down. */
const NOWHERE = { x: Number.NaN, y: Number.NaN };
let pointer = NOWHERE;
/** Where it left the entry of the submenu. */
let start: typeof pointer | null = null;

/** The crossed row, which looks again at each move. */
let lookAgain = () => {};
let timer: ReturnType<typeof setTimeout> | undefined;

export function followPointer({ clientX: x, clientY: y, pointerType }: PointerEvent): void {
  pointer = pointerType === 'touch' ? NOWHERE : { x, y };
  lookAgain();
}

/** Enters the row at once, or as soon as the pointer stays there or leaves the way to the submenu. */
export function enterUnlessCrossing(submenu: HTMLElement | null, enter: () => void): void {
  leaveCrossed();
  start ??= pointer;
  if (submenu && isBetween(start, submenu.getBoundingClientRect())) {
    lookAgain = () => enterUnlessCrossing(submenu, enter);
    timer = setTimeout(() => enterUnlessCrossing(null, enter), STAYING);
  } else {
    start = null;
    enter();
  }
}

export function leaveCrossed(): void {
  clearTimeout(timer);
  lookAgain = () => {};
}

/** Whether the pointer is in the triangle from there to the near corners of the submenu. */
function isBetween({ x, y }: typeof pointer, { left, right, top, bottom }: DOMRect): boolean {
  const share = (pointer.x - x) / ((x < left ? left : right) - x);
  return share >= 0 && pointer.y > y + (top - y) * share - ASIDE && pointer.y < y + (bottom - y) * share + ASIDE;
}
