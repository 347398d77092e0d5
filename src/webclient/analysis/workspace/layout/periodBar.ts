/** The bar above the workspace: the control of the period, the path of analyses, and what the analysis is filtered by. */
import { page } from '../../../../page';
import { GetElementWithId } from '../../../common/elements';
import { setBackColorDivsNewEAS } from '../../page/singlePageLayout';
import '../../page/singlePageValues';
import { finishResizeLayout } from './resizing';

export const PERIOD_BAR_HEIGHT = 77;

/** Each of the two lines below the period. */
const LINE_HEIGHT = 20;

export function setEasPeriodo(): void {
  setBackColorDivsNewEAS();
  const [period, path] = ['DivPeriodo', 'DivNavEAS'].map(GetElementWithId);
  const control = GetElementWithId('paramDate_1');
  if (control) period?.append(control);
  for (const id of ['backtool', 'DivFilter']) {
    const line = GetElementWithId(id);
    if (line) path?.append(line);
  }
}

/** A long description of the filter unfolds, and folds again. */
export function shCellEasPeriodo(): void {
  const bar = page.cellEasPeriodo;
  const filter = GetElementWithId('DivFilter');
  if (!bar || !filter) return;
  const isFolded = bar.height === PERIOD_BAR_HEIGHT;
  filter.classList.toggle('unfolded', isFolded);
  const excess = isFolded ? filter.offsetHeight - LINE_HEIGHT : 0;
  if (isFolded && excess <= 0) return;
  bar.height = PERIOD_BAR_HEIGHT + excess;
  finishResizeLayout();
}
