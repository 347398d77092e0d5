/** The rows of the toolbar. Below the last one comes the bar of the person's own buttons, in a frame of its own. */
import { page } from '../../../page';
import { GetElementWithId } from '../../common/elements';
import { frames, isReport } from './pagesAround';
import { type Direction, endsScrolling, isAtLastRow, showArrow, startScrolling } from './scrolling';

export function MoveTB(direction: Direction): void {
  startScrolling(direction, TimerMoveTB);
}

/** The arrow has begun to move the rows, and goes on with them to the end of the last one. */
let isMovingRows = false;

/** One step. */
export function TimerMoveTB(direction: Direction): void {
  const rows = GetElementWithId('divNewTB');
  if (rows && direction > 0 && isAtLastRow(rows) && !isReport() && !isMovingRows) giveWay();
  else if (rows) {
    rows.scrollTop += direction * page.nStepMoveTB;
    isMovingRows = true;
  }
  if (!endsScrolling(direction)) return;
  isMovingRows = false;
  if (rows) showArrow('imgUp', rows.scrollTop > 0);
  if (rows && isAlone()) showArrow('imgDown', !isAtLastRow(rows));
  frames?.setPos_newTB();
}

/** No bar follows to which the arrow could lead on from the last row. */
function isAlone(): boolean {
  return isReport() || frames?.sLogginFrom === 'appEASOffline' || !frames?.document.getElementById('frameeastoolbar');
}

/** The bar below comes into sight as this frame shrinks. */
function giveWay(): void {
  const frame = frames?.document.getElementById('frametoolbar');
  if (frame) frame.style.height = `${Math.max(0, frame.offsetHeight - page.nStepMoveTB)}px`;
}
