/** A component that is held near the upper or lower edge of what is visible scrolls the dashboard. */
import type { MovingObject } from '../selectionFrame/movingObject';
import type { Move } from './takingUp';

export interface EdgeScrolling {
  /** How often the pointer has moved. */
  moves: number;
  /** 1 is down, -1 up. */
  direction: -1 | 0 | 1;
  /** Not any more once the component has come back from an edge. */
  isAllowed: boolean;
  timer?: number;
}

/** A short move across the dashboard scrolls nothing. */
const FIRST_MOVE = 60;
const EDGE = 30;
const STEP = 15;
const PERIOD = 50;

export function scrollNearEdges(record: MovingObject, { main, scrolling }: Move, isUpwards: boolean): void {
  if (++scrolling.moves < FIRST_MOVE || !scrolling.isAllowed) return;
  const { top, bottom } = main.copy.getBoundingClientRect();
  const keepsOn = scrolling.direction === 1 || !isUpwards; // a hand that holds still trembles
  const isAtBottom = bottom + EDGE > document.documentElement.clientHeight && keepsOn;
  const isAtTop = top < EDGE && window.scrollY > 0;
  const direction = isAtBottom ? 1 : isAtTop ? -1 : 0;
  if (direction === scrolling.direction) return;
  stopScrolling(scrolling);
  scrolling.isAllowed = direction !== 0;
  scrolling.direction = direction;
  if (direction !== 0) scrolling.timer = window.setInterval(() => record.autoScrolling(), PERIOD);
}

export function stopScrolling({ timer }: EdgeScrolling): void {
  window.clearInterval(timer);
}

export const autoScrolling = {
  autoScrolling(this: MovingObject): void {
    if (!this.move) return;
    window.scrollBy({ top: STEP * this.move.scrolling.direction, behavior: 'instant' });
    this.followPointer();
  },
};
