/** A press on the main selection takes it up, with all that moves along. */
import { page } from '../../../../page';
import { call } from '../../../common/attempt';
import { FT_GROUP, FT_SLIDE } from '../../../common/components/componentTypes';
import type { Point, PointerMove } from '../../../common/dragging/pointer';
import { typeIn } from '../components';
import { membersOf } from '../containers/members';
import { isDashboardLayout } from '../mode';
import { consume, followPress, pointerIn, pointerOf } from '../pointer';
import { removeCopy } from '../selectionFrame/copies';
import type { MovingObject, SelectionFrame } from '../selectionFrame/movingObject';
import { CanMoveResizeComp } from '../selectionFrame/permission';
import { type EdgeScrolling, stopScrolling } from './autoScrolling';

/** An element that moves, and the copy that shows where to. */
export interface Moved {
  readonly element: HTMLElement;
  readonly copy: HTMLElement;
  /** None around what moves along with its group. */
  readonly frame: SelectionFrame | null;
  /** Where it was when the pointer took it up. */
  readonly left: number;
  readonly top: number;
  readonly isLocked: boolean;
}

/** What the pointer moves right now. */
export interface Move {
  /** Ends listening to the pointer. */
  readonly press: AbortController;
  readonly main: Moved;
  /** The members of a group or slide show, or what else is selected. */
  readonly others: readonly Moved[];
  readonly isOfGroup: boolean;
  /** Where in the container the press was. */
  readonly pressedAt: Point;
  /** Where the pointer is now, in the visible part of the page. */
  pointer: Point;
  /** It has gone far enough to be more than a click. */
  hasStarted: boolean;
  readonly scrolling: EdgeScrolling;
}

export const takingUp = {
  divOrig_mousedown(this: MovingObject, event: PointerMove): void {
    if (!page.bStopPropagation) return; // what was pressed has a click of its own
    consume(event);
    if (page.bRightClick) return; // the menu is for what lies under the pointer, which a copy would cover
    const { element, container } = this;
    const pointer = pointerOf(event);
    if (!element || !container || !pointer || !CanMoveResizeComp()) return;
    this.stopMovingObject();
    const isOfGroup = isDashboardLayout() && [FT_GROUP, FT_SLIDE].includes(typeIn(element.id));
    const press = followPress(container, {
      moved: (move) => this.movingObject(move),
      left: (move) => this.parent_mouseout_moving(move),
      ended: (end) => {
        const isClick = !this.move?.hasStarted;
        this.stopMovingObject();
        if (isClick) call(window, { PaintComponent: [end] }); // the copy took it from the dashboard
      },
      givenUp: () => this.giveUp(),
    });
    this.move = {
      press,
      main: takeUp(this, element, this.divBack),
      others: isOfGroup
        ? membersOf(element).map((member) => takeUp(this, member, null))
        : othersSelected().map(({ divOrig, divBack }) => takeUp(this, divOrig, divBack)),
      isOfGroup,
      pressedAt: pointerIn(container, pointer),
      pointer,
      hasStarted: false,
      scrolling: { moves: 0, direction: 0, isAllowed: true },
    };
  },
};

export function endPress({ press, scrolling }: Move): void {
  press.abort();
  stopScrolling(scrolling);
}

export function removeCopies({ main, others }: Move): void {
  for (const { element, copy } of [main, ...others]) removeCopy(element, copy);
}

/** In a report each element moves alone. */
function othersSelected(): { divOrig: HTMLElement; divBack: SelectionFrame | null }[] {
  if (!isDashboardLayout()) return [];
  return Object.values(page.aMovingObject).flatMap((selected) => {
    const { divOrig, divBack, compHint } = selected ?? {};
    return divOrig && !compHint ? { divOrig, divBack: divBack ?? null } : [];
  });
}

function takeUp(record: MovingObject, element: HTMLElement, frame: SelectionFrame | null): Moved {
  const copy = record.getTempMovingDiv(element, typeIn(element.id));
  record.container?.append(copy);
  scrollAlike(element, copy);
  const isLocked = !CanMoveResizeComp(element);
  return { element, copy, frame, left: copy.offsetLeft, top: copy.offsetTop, isLocked };
}

/** The copy shows what the element does. Columns and rows of tables scroll in the two boxes around them. */
function scrollAlike(element: HTMLElement, copy: HTMLElement): void {
  const scrolled = ':scope > *, :scope > * > *';
  const copies = [copy, ...copy.querySelectorAll(scrolled)];
  [element, ...element.querySelectorAll(scrolled)].forEach(({ scrollLeft, scrollTop }, place) => {
    if (scrollLeft || scrollTop) copies[place]?.scrollTo(scrollLeft, scrollTop);
  });
}
