/** The arrows move the buttons by one row. */
import { page } from '../../../page';
import { GetElementWithId } from '../../common/elements';

declare module '../../../page' {
  interface PageState {
    /** Pixels that are still to be scrolled, below 0 upwards. While it is not 0, the arrows rest. */
    stopMoveTB: number;
    /** Pixels at a time. */
    nStepMoveTB: number;
    /** The timer of the steps, while they go on. */
    temporNTB?: number;
  }
}
page.stopMoveTB ??= 0;
page.nStepMoveTB ??= 5;

export type Direction = 1 | -1;

const ROW_HEIGHT = 54;

export function startScrolling(direction: Direction, step: (direction: Direction) => void): void {
  if (page.stopMoveTB !== 0) return;
  page.stopMoveTB = ROW_HEIGHT * direction;
  clearInterval(page.temporNTB);
  page.temporNTB = window.setInterval(step, 1, direction);
}

/** Counts a step. Whether it was the last one. */
export function endsScrolling(direction: Direction): boolean {
  const remaining = page.stopMoveTB - direction * page.nStepMoveTB;
  page.stopMoveTB = remaining * direction > 0 ? remaining : 0;
  if (page.stopMoveTB !== 0) return false;
  clearInterval(page.temporNTB);
  page.temporNTB = undefined;
  return true;
}

/** No row of buttons comes after those that show. */
export function isAtLastRow({ scrollTop, scrollHeight }: Element): boolean {
  return scrollTop + ROW_HEIGHT + 4 > scrollHeight;
}

export function showArrow(id: string, isVisible: boolean): void {
  GetElementWithId(id)?.style.setProperty('visibility', isVisible ? 'visible' : 'hidden');
}
