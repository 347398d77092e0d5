/** The rows of the toolbar. Below the last one comes the bar of the person's own buttons, in a frame of its own. */
import { page } from '../../../page';
import { GetElementWithId } from '../../common/elements';
import { frames, isReport } from './neighbours';
import { type Direction, endsScrolling, isAtLastRow, showArrow, startScrolling } from './scrolling';

export function MoveTB(direction: Direction): void {
  startScrolling(direction, TimerMoveTB);
}

/** One step. */
export function TimerMoveTB(direction: Direction): void {
  const rows = GetElementWithId('divNewTB');
  if (rows && direction === 1 && isAtLastRow(rows) && !isReport()) giveWay();
  else if (rows) rows.scrollTop += direction * page.nStepMoveTB;
  if (!endsScrolling(direction)) return;
  if (rows) showArrow('imgUp', rows.scrollTop > 0);
  if (rows && (isReport() || frames?.sLogginFrom === 'appEASOffline')) showArrow('imgDown', !isAtLastRow(rows));
  frames?.setPos_newTB();
}

/** The bar below comes into sight as this frame shrinks. */
function giveWay(): void {
  const frame = frames?.document.getElementById('frametoolbar');
  if (frame) frame.style.height = `${Math.max(0, frame.offsetHeight - page.nStepMoveTB)}px`;
}
