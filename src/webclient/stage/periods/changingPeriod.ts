/** A new period for the dashboard. Where the page holds its data, the components show it without the server. */
import { page } from '../../../page';
import type { cParamDate } from '../../cells/periodControl/periodControl';
import { fieldWithId, GetElementWithId, setFieldValue } from '../../common/elements';
import { LOADED } from '../../table/model/arrival';
import { tableWithId } from '../../table/model/tablesOfPage';
import { applyChoice } from '../choices/applyChoice';
import { addControl, shownChoice } from '../choices/openChoices';
import { notePeriodOfNewData } from '../localRefill/ownSteps';
import { tellFollowers } from '../localRefill/tellFollowers';
import { awaitsData } from '../posts/partialUpdates';
import { loadAfterCommands, loadWithField } from '../posts/wholeStage';
import { followersOf } from '../synchronisation/followers';
import { storesTypedValues } from '../typedValues/commentsAndCubeValues';
import { typeField } from './periodTypes';
import { allPeriodsField, changeOf, chooseAllPeriods, noteFilter } from './sending';

/** The period value that stands for all periods. */
const ALL = 'ALL';

/** The field is that of the filter; the cell is the pressed one of a list of periods. */
export function SetDataDate(period: string, field: string, cell?: Element | null): void {
  const control = controlOf(field);
  const type = newTypeIn(cell, field);
  const steps = type === null ? control : undefined;
  let date = period;
  page.sParamDateActual = '';
  applyChoice({
    change: changeOf(field),
    field,
    applies: 'now',
    write() {
      if (type !== null) setFieldValue(typeField(field), type);
      if (steps) date = goTo(steps, period, cell);
      if (steps || !control) chooseAllPeriods(field, date === ALL);
      if (date !== ALL) setFieldValue(field, date);
    },
    refill: steps ? () => showStep(steps) : undefined,
    askServer({ send, takeBack }) {
      const isOfNewType = control && type !== null;
      if (page.bApplyFilters === 1 && isOfNewType) loadAfterCommands(takeBack);
      else if (page.bApplyFilters === 1) noteFilter(field);
      else if (page.bMaySincFilters || isOfNewType) send();
      else loadWithField(field, date, takeBack);
    },
  });
}

/** The end of a range has none: it always goes to the server. */
function controlOf(field: string): cParamDate | null | undefined {
  return page.aParamDates[/^paramDate_(\d+)$/.exec(field)?.[1] ?? ''];
}

/** Some lists offer periods of several types, such as months and years. */
function newTypeIn(cell: Element | null | undefined, field: string): string | null {
  const type = cell?.getAttribute('mperiodkey') ?? null;
  const current = fieldWithId(typeField(field))?.value;
  return current === undefined || current === type ? null : type;
}

/** The control goes to the period, and gives the date that it shows then. */
export function goTo(control: cParamDate, period: string, cell?: Element | null): string {
  // What people apply later brings no new data: the control goes on, and the components stay where they are.
  const shown = () => periodIn(control, (field) => shownChoice(field).terms.join());
  if (!awaitsData() || page.bApplyFilters === 1) notePeriodOfNewData(control, shown());
  // Lists of several types find their steps by date. The item for all periods is no step.
  const move = cell?.hasAttribute('mperiodkey') ? null : cell?.getAttribute('moveperiod');
  const item = move ? control.stepOfItem(move) : period;
  if (cell && !Number.isNaN(item)) control._setnMove(item, true);
  else searchFor(control, period);
  control._setParamDateLBL();
  return (control._getParamDateActual() && control._getDateKeyActual()) ?? period;
}

/** What the filter's fields say. "Actual, 0" names the period that the page was made for, if it has come with that. */
function periodIn(control: cParamDate, read: (field: string) => string): string {
  if (read(allPeriodsField(control.sId)) === '1') return ALL;
  const period = read(control.sId);
  const isOfPage = period.startsWith('Act') && cameWith(control.sId, period);
  return isOfPage ? (control.aMoves[0]?.datekey ?? period) : period;
}

function cameWith(field: string, value: string): boolean {
  return GetElementWithId(field)?.getAttribute('value') === value;
}

/** A day that was picked before, and another one after it, is known by its date alone. */
function searchFor(control: cParamDate, date: string): void {
  if (control._searchDate(date) === null) control._setnMove(date, true);
}

/** The components go to the control's period with the data of the page. Nothing: the server has to see to it. */
export function showStep(control: cParamDate): true | undefined {
  const step = control._getParamDateActual();
  const date = control._getDateKeyActual();
  if (step === null || date === null || control._gotoServer() || storesTypedValues()) return undefined;
  page.sParamDateActual = step === control.sId ? '' : `_${step}`;
  const description = control._getDateDescActual() ?? '';
  if (tellFollowers(control.sId, { kind: 'period', step: page.sParamDateActual, date, description })) return true;
  page.sParamDateActual = '';
  return undefined;
}

addControl((id) => {
  const [field = ''] = id.split('_All_', 1);
  const control = controlOf(field);
  if (!control) return;
  const period = periodIn(control, (each) => fieldWithId(each)?.value ?? '');
  if (![control.nMoveAct, control._getDateKeyActual()].includes(period)) {
    if (period === ALL && isMadeForAll(control)) control._setnMove(0, true);
    else searchFor(control, period);
  }
  control._setParamDateLBL(); // an answer may have named a period that people have left since
});

/** The page has come with all periods: the name and the buttons that it gave the control are theirs. */
function isMadeForAll({ sId, nType, aMovesDates }: cParamDate): boolean {
  return nType === '0' && !aMovesDates[ALL] && cameWith(allPeriodsField(sId), '1');
}

/**
 * Chronological tables forget the date that they were moved to. For answers that give them another one in their own way:
 * new rows do it by themselves, and until they come, or if none do, a table stays where it is.
 */
export function resetCurrentParamDate(field: string): void {
  for (const follower of followersOf(field)) {
    const table = follower.startsWith('TD') ? tableWithId(follower.split('Col', 1).join()) : undefined;
    if (!table?.bIndRows || table.nDataFromGJD !== LOADED) continue;
    Object.assign(table, { sCurrentParamDate: '', datekey: '', datedesc: '' });
  }
}
