/** The copies follow the pointer, but not out of what holds their elements. */
import { page } from '../../../../page';
import type { PointerMove } from '../../../common/dragging/pointer';
import '../../../menus/hoverToolbars/sharedValues';
import { isDashboardLayout } from '../mode';
import { hasStrayed, pointerIn, pointerOf } from '../pointer';
import { fade } from '../selectionFrame/copies';
import type { MovingObject } from '../selectionFrame/movingObject';
import { scrollNearEdges } from './autoScrolling';
import type { Moved } from './takingUp';

export const following = {
  movingObject(this: MovingObject, event: PointerMove): void {
    if (isDashboardLayout()) page.bShowTB = false;
    const pointer = pointerOf(event);
    const { move } = this;
    if (!move || !pointer || page.bRightClick) return;
    if (!move.hasStarted && !hasStrayed(event, move.pointer, pointer)) return;
    if (!move.hasStarted) for (const { element, isLocked } of [move.main, ...move.others]) if (!isLocked) fade(element);
    move.hasStarted = true;
    const isUpwards = pointer.y < move.pointer.y;
    move.pointer = pointer;
    this.followPointer();
    if (isDashboardLayout() && !move.isOfGroup && move.others.length === 0) scrollNearEdges(this, move, isUpwards);
  },

  /** The elements stay under the pointer as it took them, however the page scrolls meanwhile. */
  followPointer(this: MovingObject): void {
    const { container, move } = this;
    if (!container || !move) return;
    const { x, y } = pointerIn(container, move.pointer);
    const right = x - move.pressedAt.x;
    const down = y - move.pressedAt.y;
    if (move.isOfGroup && !staysInside(container, move.main, right, down)) return;
    for (const moved of [move.main, ...move.others]) if (!moved.isLocked) place(container, moved, right, down);
  },
};

function staysInside(container: HTMLElement, { copy, left, top }: Moved, right: number, down: number): boolean {
  const isAcross = left + right >= 0 && left + right + copy.offsetWidth <= container.clientWidth;
  return isAcross && top + down >= 0 && top + down + copy.offsetHeight <= container.clientHeight;
}

function place(container: HTMLElement, { copy, left, top }: Moved, right: number, down: number): void {
  copy.style.left = `${Math.min(Math.max(left + right, 0), container.clientWidth - copy.offsetWidth)}px`;
  copy.style.top = `${Math.min(Math.max(top + down, 0), container.clientHeight - copy.offsetHeight)}px`;
}
