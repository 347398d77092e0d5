/**
 * What hangs out of an element, such as a title that is too long, lies over its frame. Where it covers a handle, that takes
 * the press.
 */
import type { PointerMove } from '../../../common/dragging/pointer';
import { consume, isRightPress, pointerOf } from '../pointer';
import { HANDLES } from './handles';
import type { MovingObject } from './movingObject';
import { CanMoveResizeComp } from './permission';

/**
 * The listeners share the signal of containerPresses, so the abort in releaseMovingObject ends
 * them together with the frame.
 */
export function reachCoveredHandles(frame: MovingObject): void {
  const { element, container } = frame;
  const { signal } = frame.containerPresses;
  const press = (event: PointerMove) => {
    const handle = coveredHandle(frame, event);
    if (!handle || isRightPress(event)) return;
    consume(event);
    // The event's target is the overhanging content, so the handle has to be passed along.
    frame.divResize_mousedown(event, handle);
  };
  // Capturing lets the container see the press before the element and its contents do.
  for (const name of ['mousedown', 'touchstart'] as const)
    container?.addEventListener(name, press, { capture: true, signal });
  element?.addEventListener(
    'mousemove',
    (event) => {
      element.style.cursor = coveredHandle(frame, event)?.style.cursor || 'move';
    },
    { signal },
  );
}

function coveredHandle({ element, divBack }: MovingObject, event: PointerMove): HTMLElement | undefined {
  const pointer = pointerOf(event);
  if (!pointer || !divBack || !element?.contains(event.target as Node) || !CanMoveResizeComp()) return undefined;
  const isOver = (part: HTMLElement) => {
    const { left, top, right, bottom } = part.getBoundingClientRect();
    return pointer.x >= left && pointer.x < right && pointer.y >= top && pointer.y < bottom;
  };
  // Within the element's own box nothing counts as covered, so a press there still moves it. The
  // handles lie in the margin around that box, where only overhanging content can hide them.
  if (isOver(element)) return undefined;
  return Object.values(HANDLES)
    .map(({ field }) => divBack[field])
    .find(isOver);
}
