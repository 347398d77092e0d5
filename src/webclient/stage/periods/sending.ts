/** A changed period on its way to the server. */
import { page } from '../../../page';
import { fieldWithId, setFieldValue } from '../../common/elements';
import { formWithId, sendWith } from '../../common/requests/forms';
import { postIntoFrame } from '../../common/requests/framePosts';
import '../../common/valuesOfEveryPage';
import { showChosen } from '../posts/laterChoices';
import { postPartialUpdate, type Undoable } from '../posts/partialUpdates';
import { GetTargetName } from '../posts/updateFrame';
import { ShowPogressPage } from '../posts/waitOverlay';
import { UpdStage } from '../posts/wholeStage';

/** The period value that stands for all periods. */
const ALL = 'ALL';

/** Sends the period of a filter, whose field is "paramDate_" and its number, or "paramDateR_" for the end of a range. */
export function sendPeriod(field: string, period: string, before = fieldWithId(field)?.value ?? ''): void {
  const all = fieldWithId(allPeriodsField(field));
  if (all && period !== ALL) all.value = '0';
  else if (all) toggleAllPeriods(field);
  if (page.bApplyFilters !== 1 && !page.bMaySincFilters) {
    UpdStage(field, period);
    return;
  }
  if (period !== ALL) setFieldValue(field, period);
  if (page.bApplyFilters === 1) noteFilter(field);
  else
    postPeriod(field, period === ALL ? undefined : { before, now: period, show: (value) => showChosen(field, value) });
}

/** False: the filter doesn't offer all periods. */
export function toggleAllPeriods(field: string): boolean {
  const all = fieldWithId(allPeriodsField(field));
  if (all) all.value = all.value === '1' ? '0' : '1';
  return all !== null;
}

function allPeriodsField(field: string): string {
  return `${field}_All_${page.nAuxStage}`;
}

/** Refills the components that follow the filter. The end of a range goes under the name of its start. */
export function postPeriod(field: string, choice?: Undoable): void {
  ShowPogressPage();
  postPartialUpdate(field.replace('R_', '_'), choice);
}

/** Tells the server of a filter that people will apply later. */
export function noteFilter(field: string): void {
  const form = formWithId('ScenForm');
  sendWith({ EASNewValue: field }, () => {
    postIntoFrame(form, GetTargetName(), `${page.jsDir}updFilter.php`, {
      subject: `${field} noted`,
      expects: 'anything',
    });
  });
}
