/** The rows of the bar. Above the first one comes the toolbar, in a frame of its own. */
import { page } from '../../../page';
import { GetElementWithId } from '../../common/elements';
import { frames } from '../toolbar/pagesAround';
import { type Direction, endsScrolling, isAtLastRow, showArrow, startScrolling } from '../toolbar/scrolling';

/** The toolbar is never higher. */
const TOOLBAR_HEIGHT = 50;

export function MoveTB(direction: Direction): void {
  startScrolling(direction, TimerMoveTB);
}

/** One step. */
export function TimerMoveTB(direction: Direction): void {
  const rows = GetElementWithId('EASToolbar');
  if (rows?.scrollTop === 0 && direction < 0) bringToolbarBack();
  else if (rows) rows.scrollTop += direction * page.nStepMoveTB;
  if (!endsScrolling(direction)) return;
  if (rows) showArrow('imgDownEAS', !isAtLastRow(rows));
  frames?.setPos_newTB();
}

function bringToolbarBack(): void {
  const frame = frames?.document.getElementById('frametoolbar');
  if (frame) frame.style.height = `${Math.min(TOOLBAR_HEIGHT, frame.offsetHeight + page.nStepMoveTB)}px`;
}
