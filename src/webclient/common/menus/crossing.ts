/** The straight way to an open submenu leads across other rows of its menu: they count only when the pointer stays there. */

/** After this many milliseconds without a move it stays. */
const STAYING = 300;
/** Where the pointer heads show its last pixels, as hands tremble. */
const TRAIL = 10;
/** How far beside the submenu it may seem to head: people move in curves. In pixels. */
const MARGIN = 40;
/** Pixels down for one to the side: who goes through the rows doesn't do that quite straight. */
const STEEP = 3;

let pointer = { x: 0, y: 0 };
/** A little behind the pointer, on its way. With fingers alone, the two stay together and head nowhere. */
let trail = pointer;

/** The crossed row, which looks again at each move. */
let lookAgain = () => {};
let timer: ReturnType<typeof setTimeout> | undefined;

export function followPointer({ clientX: x, clientY: y, pointerType }: PointerEvent): void {
  if (pointerType === 'touch') return;
  pointer = { x, y };
  const [dx, dy] = [x - trail.x, y - trail.y];
  const kept = Math.min(1, TRAIL / Math.hypot(dx, dy));
  trail = { x: x - dx * kept, y: y - dy * kept };
  lookAgain();
}

/** Enters the row at once, or as soon as the pointer stays there or turns away from the submenu. */
export function enterUnlessCrossing(submenu: HTMLElement | null, enter: () => void): void {
  leaveCrossed();
  if (!submenu || !headsFor(submenu.getBoundingClientRect())) {
    enter();
    return;
  }
  lookAgain = () => enterUnlessCrossing(submenu, enter);
  timer = setTimeout(() => {
    leaveCrossed();
    enter();
  }, STAYING);
}

export function leaveCrossed(): void {
  clearTimeout(timer);
  lookAgain = () => {};
}

function headsFor({ left, right, top, bottom }: DOMRect): boolean {
  const [dx, dy] = [pointer.x - trail.x, pointer.y - trail.y];
  const distance = (pointer.x < left ? left : right) - pointer.x;
  const arrival = pointer.y + (distance / dx) * dy;
  const isSideways = distance * dx >= 0 && Math.abs(dy) < STEEP * Math.abs(dx);
  return isSideways && arrival > top - MARGIN && arrival < bottom + MARGIN;
}
