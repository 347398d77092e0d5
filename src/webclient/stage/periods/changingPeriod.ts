/** A new period for the dashboard. Where the page holds its data, the components show it without the server. */
import { page } from '../../../page';
import type { cParamDate } from '../../cells/periodControl/periodControl';
import { fieldWithId, setFieldValue } from '../../common/elements';
import { isPosting } from '../../common/requests/framePosts';
import { LOADED } from '../../table/model/arrival';
import { tableWithId } from '../../table/model/tablesOfPage';
import { notePeriodOfNewData } from '../localRefill/ownSteps';
import { tellFollowers } from '../localRefill/tellFollowers';
import { awaitsApp } from '../posts/partialUpdates';
import { GetTargetName } from '../posts/updateFrame';
import { StageSubmit } from '../posts/wholeStage';
import { followersOf } from '../synchronisation/followers';
import { storesTypedValues } from '../typedValues/commentsAndCubeValues';
import { typeField } from './periodTypes';
import { postPeriod, sendPeriod } from './sending';

/** The field is that of the filter; the cell is the pressed one of a list of periods. */
export function SetDataDate(period: string, field: string, cell?: Element | null): void {
  // The end of a range has no control: it always goes to the server.
  const control = page.aParamDates[/^paramDate_(\d+)$/.exec(field)?.[1] ?? ''];
  const type = newTypeIn(cell, field);
  const before = fieldWithId(field)?.value;
  page.sParamDateActual = '';
  if (type !== null) setFieldValue(typeField(field), type);
  if (!control) {
    sendPeriod(field, period);
  } else if (type !== null) {
    setFieldValue(field, period);
    if (page.bApplyFilters === 1) StageSubmit();
    else postPeriod(field);
  } else {
    const missing = moveTo(control, period, cell);
    if (missing !== null) sendPeriod(field, missing, before);
  }
}

/** Some lists offer periods of several types, such as months and years. */
function newTypeIn(cell: Element | null | undefined, field: string): string | null {
  const type = cell?.getAttribute('mperiodkey') ?? null;
  const current = fieldWithId(typeField(field))?.value;
  return current === undefined || current === type ? null : type;
}

/** Shows the period here, or gives the one that the server has to show. */
export function moveTo(control: cParamDate, period: string, cell?: Element | null): string | null {
  // An answer may bring new data, and for the period that showed when it was asked for.
  const awaitsData = isPosting(GetTargetName()) || awaitsApp();
  // What people apply later brings none: the control goes on, and the components stay where they are.
  if (!awaitsData || page.bApplyFilters === 1) notePeriodOfNewData(control);
  // Lists of several types find their steps by date. The item for all periods is no step.
  const move = cell?.hasAttribute('mperiodkey') ? null : cell?.getAttribute('moveperiod');
  const item = move ? control.stepOfItem(move) : period;
  if (cell && !Number.isNaN(item)) control._setnMove(item, true);
  else if (control._searchDate(period) === null) return period;
  const step = control._getParamDateActual();
  const date = control._getDateKeyActual();
  if (step === null || date === null) return period;
  control._setParamDateLBL(); // the next click goes on from here, even before the server has answered
  if (control._gotoServer() || awaitsData || storesTypedValues()) return date;
  page.sParamDateActual = step === control.sId ? '' : `_${step}`;
  const description = control._getDateDescActual() ?? '';
  if (tellFollowers(control.sId, { kind: 'period', step: page.sParamDateActual, date, description })) {
    setFieldValue(control.sId, date); // whatever is sent next, the server shows the same period
    return null;
  }
  page.sParamDateActual = '';
  return date;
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
