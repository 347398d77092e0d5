/** A handle moves the edges on which it sits; the others stay where they are. */
import { page } from '../../../../page';
import { FT_GROUP, FT_MAP } from '../../../common/components/componentTypes';
import type { Point, PointerMove } from '../../../common/dragging/pointer';
import '../../../common/menus/settings';
import { type Box, layoutBox } from '../committing/boxes';
import { assignNewValsLine } from '../committing/commit';
import { typeIn } from '../components';
import { isDashboardLayout } from '../mode';
import {
  consume,
  followPress,
  hasLeft,
  hasStrayed,
  isRightPress,
  pointerIn,
  pointerOf,
  takeKeyboard,
} from '../pointer';
import { COPY_BORDER, fade, removeCopy } from '../selectionFrame/copies';
import { HANDLES, type HandleCode } from '../selectionFrame/handles';
import type { MovingObject } from '../selectionFrame/movingObject';
import { CanMoveResizeComp } from '../selectionFrame/permission';

/** What the pointer resizes right now. */
export interface Resize {
  /** Ends listening to the pointer. */
  readonly press: AbortController;
  readonly copy: HTMLElement;
  readonly handle: HandleCode;
  /** Where in the handle the press was. */
  readonly pressedAt: Point;
  /** The same in the visible part of the page. */
  readonly from: Point;
  /** The pointer has gone far enough to be more than a click. */
  hasStarted: boolean;
}

/** A report's element may want to know that it was resized. */
type Resizable = HTMLElement & { afterResize?: () => void };

export const resizing = {
  /** `pressed`: what something else may cover. */
  divResize_mousedown(this: MovingObject, event: PointerMove, pressed = event.target as Element): void {
    const main = page.oMovingObject?.divOrig;
    if (isDashboardLayout() && main && typeIn(main.id) === FT_GROUP) return; // it is as large as its members need
    consume(event);
    takeKeyboard();
    page.bRightClick = isRightPress(event);
    const { element, container } = this;
    const pointer = pointerOf(event);
    if (page.bRightClick || !element || !container || !pointer || !CanMoveResizeComp()) return;
    this.stopResizingObject();
    const copy = this.getTempMovingDiv(element, main ? typeIn(main.id) : undefined);
    container.append(copy);
    this.resize = {
      press: followPress(container, {
        moved: (move) => this.resizingObject(move),
        left: (move) => this.parent_mouseout_resizing(move),
        ended: () => this.stopResizingObject(),
        givenUp: () => this.giveUp(),
      }),
      copy,
      handle: pressed.id as HandleCode,
      pressedAt: this.getLayerXY(event, pressed),
      from: pointer,
      hasStarted: false,
    };
  },

  resizingObject(this: MovingObject, event: PointerMove): void {
    const { container, resize } = this;
    const pointer = pointerOf(event);
    if (!container || !resize || !pointer || page.bRightClick || (isDashboardLayout() && !page.bLoading)) return;
    if (!resize.hasStarted && !hasStrayed(event, resize.from, pointer)) return;
    resize.hasStarted = true;
    const { copy, handle, pressedAt } = resize;
    const { x, y } = HANDLES[handle];
    const at = pointerIn(container, pointer);
    if (this.element) fade(this.element);
    const [left, right] = moveEdges(x, at.x - pressedAt.x, copy.offsetLeft, copy.offsetWidth, container.clientWidth);
    const [top, bottom] = moveEdges(y, at.y - pressedAt.y, copy.offsetTop, copy.offsetHeight, container.clientHeight);
    copy.style.left = `${left}px`;
    copy.style.top = `${top}px`;
    copy.style.width = `${Math.max(right - left - 2 * COPY_BORDER, 0)}px`;
    copy.style.height = `${Math.max(bottom - top - 2 * COPY_BORDER, 0)}px`;
  },

  stopResizingObject(this: MovingObject): void {
    const { element, resize } = this;
    if (!resize) return;
    this.resize = null;
    resize.press.abort();
    const { copy, hasStarted } = resize;
    const main = page.oMovingObject?.divOrig;
    const resized = element && hasStarted ? boxAfter(resize, element) : null;
    if (element && main && resized) {
      if (typeIn(element.id) === FT_MAP) copy.replaceChildren(); // its ids are the map's
      this.setNewPos(resized.left, resized.top, resized.width, resized.height);
      if (isDashboardLayout()) assignNewValsLine(main, true, true);
    }
    if (element) removeCopy(element, copy);
    if (main) (element as Resizable | null)?.afterResize?.();
  },

  parent_mouseout_resizing(this: MovingObject, event: MouseEvent): void {
    if (this.container && hasLeft(this.container, event)) this.stopResizingObject();
  },
};

/** `handleAt` is where the handle begins, which is right outside its element. Neither edge leaves the container. */
function moveEdges(
  place: (typeof HANDLES)[HandleCode]['x'],
  handleAt: number,
  start: number,
  length: number,
  available: number,
): [start: number, end: number] {
  const end = start + length;
  const least = page.nResizeMinSize;
  if (place === 'start') return [Math.min(Math.max(handleAt + page.nMovingBorderWidth, 0), end - least), end];
  if (place === 'end') return [start, Math.min(Math.max(handleAt, start + least), available)];
  return [start, end];
}

/** None where nothing has changed. A side without a moving edge is the element's: a thin line has a thicker copy. */
function boxAfter({ copy, handle }: Resize, element: HTMLElement): Box | null {
  const before = layoutBox(element);
  const after = layoutBox(copy);
  const { x, y } = HANDLES[handle];
  if (x === 'middle') Object.assign(after, { left: before.left, width: before.width });
  if (y === 'middle') Object.assign(after, { top: before.top, height: before.height });
  return Object.values(after).join() === Object.values(before).join() ? null : after;
}
