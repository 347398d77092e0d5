/** The mouse or a single finger that moves and resizes. */
import type { Point, PointerMove } from '../../common/dragging/pointer';

/** How far a press may stray, in pixels, and still be a click. */
const STRAYING = { mouse: 2, finger: 8 };

/** Where it is in the visible part of the page; none while several fingers move. */
export function pointerOf(event: PointerMove): Point | null {
  if (!('changedTouches' in event)) return { x: event.clientX, y: event.clientY };
  const [finger, second] = event.changedTouches;
  return finger && !second ? { x: finger.clientX, y: finger.clientY } : null;
}

/** The same, counted from where the inside of an element begins. */
export function pointerIn(container: Element, { x, y }: Point): Point {
  const { left, top } = container.getBoundingClientRect();
  return { x: x - left - container.clientLeft, y: y - top - container.clientTop };
}

const RIGHT_BUTTON = 2;

export function isRightPress(event: PointerMove): boolean {
  return 'button' in event && event.button === RIGHT_BUTTON;
}

export function hasStrayed(event: PointerMove, from: Point, to: Point): boolean {
  return Math.hypot(to.x - from.x, to.y - from.y) > STRAYING['changedTouches' in event ? 'finger' : 'mouse'];
}

/** The pointer has gone from the container, or from something in it, to what lies outside. */
export function hasLeft(container: Element, { relatedTarget }: MouseEvent): boolean {
  return !(relatedTarget instanceof Node && container.contains(relatedTarget));
}

/** What lies under the pointer doesn't get the press. */
export function consume(event: Event): void {
  event.preventDefault();
  event.stopPropagation();
}

/** The press was for the selection: the keys that follow are, too, not for the panel or a field. */
export function takeKeyboard(): void {
  window.focus();
  if (document.activeElement instanceof HTMLElement) document.activeElement.blur();
}

interface Reactions {
  moved(event: PointerMove): void;
  left(event: MouseEvent): void;
  ended(event: PointerMove): void;
  /** By the Escape key. */
  givenUp(): void;
}

/** Follows a press until what it returns is aborted. */
export function followPress(container: HTMLElement, { moved, left, ended, givenUp }: Reactions): AbortController {
  const press = new AbortController();
  const options = { capture: true, signal: press.signal };
  for (const name of ['mousemove', 'touchmove'] as const)
    document.documentElement.addEventListener(name, moved, options);
  for (const name of ['mouseup', 'touchend', 'touchcancel'] as const) container.addEventListener(name, ended, options);
  container.addEventListener('mouseout', left, options);
  const giveUpByEscape = (event: KeyboardEvent) => {
    if (event.key !== 'Escape') return;
    consume(event);
    givenUp();
  };
  window.addEventListener('keydown', giveUpByEscape, options);
  return press;
}
