/**
 * The list of members that drops down from a dimension filter. The page in the filter's frame fills it; what is ticked
 * counts when the OK button is pressed. Where one click chooses, there are labels only, and each presses the button.
 */
import { page } from '../../../page';
import '../../cells/declaration/declaring';
import { addActions } from '../../common/actions/allowedCalls';
import { runClickOf } from '../../common/actions/painted';
import { GetElementWithId, textOf } from '../../common/elements';
import { parentPage } from '../../common/windows/parentPage';
import { isFilterPage, setPosDivsDims } from './filterPage';
import { closeFromOutside, endWithoutBoxes, hideBox, leave } from './openFilter';
import { showTicks } from './shownTicks';
import { allBoxOf, boxWithId, type FilterNumber, memberBoxesOf, tick, untickMembers } from './tickBoxes';

export function ShowDataDiv(filter: FilterNumber): void {
  const list = GetElementWithId(`DataDiv${filter}`);
  if (!list) return;
  Object.assign(list.style, { visibility: 'visible', display: 'block' });
  if (!isFilterPage()) closeFromOutside(filter);
}

export function HideDataDiv(filter: FilterNumber): void {
  showTicks(filter);
  const list = GetElementWithId(`DataDiv${filter}`);
  leave(filter, list);
  if (list) hideBox(list);
  endWithoutBoxes(filter);
  if (isFilterPage()) setPosDivsDims();
}

/** A member was ticked or unticked. */
export function UCDA(filter: FilterNumber): void {
  if (!checkInDashEditionMode(filter)) tick(allBoxOf(filter), false);
}

/** A member was clicked in a list in which one is chosen. */
export function UCDAOne(filter: FilterNumber, member: number): void {
  untickMembers(filter);
  tick(boxWithId(`Data${filter}_${member}`));
}

/** A label was clicked in a list in which one click chooses; member 0 is all of them. */
export function UCDANM(filter: FilterNumber, member: number): void {
  window.event?.preventDefault(); // the browser would tick the label's box once more
  untickMembers(filter);
  tick(allBoxOf(filter), Number(member) === 0);
  tick(boxWithId(`Data${filter}_${member}`));
  const done = GetElementWithId(`DIMOk${filter}`);
  if (done) runClickOf(done);
}

/** The box for all members was clicked. */
export function DataAllClick(filter: FilterNumber): void {
  if (allBoxOf(filter)?.checked) UnCheckData(filter);
}

/** Ticks no member: all of them count. */
export function UnCheckData(filter: FilterNumber): void {
  const all = allBoxOf(filter);
  if (!all) return;
  tick(all);
  untickMembers(filter);
}

/** Ticks every member, so that the filter names each of them. */
export function CheckAll(filter: FilterNumber): void {
  if (checkInDashEditionMode(filter)) return;
  tick(allBoxOf(filter), false);
  for (const box of memberBoxesOf(filter)) tick(box);
}

/** Whether the dashboard is open in its editor, where nobody filters: what was ticked there goes back to all members. */
export function checkInDashEditionMode(filter?: FilterNumber): boolean {
  if (!parentPage()?.bDashEditionMode || filter === undefined) return false;
  DataAllClick(filter);
  return true;
}

/**
 * Whether the filter, "DIM1", has an indicator that the server works out anew for every combination of members. Such a
 * filter offers one member at a time.
 */
export function haveIndsMustCalcSubs(filterId: string): boolean {
  const indicators = textOf(`${filterId}_MD_Inds`).split(',');
  return indicators.some((key) => key.trim() in page.aCellsMustCalcSubs);
}

addActions({ DataAllClick, HideDataDiv, UCDA, UCDANM, UCDAOne });
