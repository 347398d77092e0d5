/** What the server is told of a period filter. Its field is "paramDate_" and a number, or "paramDateR_" for the end of a range. */
import { page } from '../../../page';
import { fieldWithId } from '../../common/elements';
import { formWithId, sendWith } from '../../common/requests/forms';
import { postIntoFrame } from '../../common/requests/framePosts';
import '../../common/valuesOfEveryPage';
import { GetTargetName } from '../posts/updateFrame';

/** The end of a range goes under the name of its start. */
export function changeOf(field: string): string {
  return field.replace('R_', '_');
}

/** Only filters that offer all periods have it. */
export function allPeriodsField(field: string): string {
  return `${field}_All_${page.nAuxStage}`;
}

/** Chosen once more, all periods make way for the one before. */
export function chooseAllPeriods(field: string, areChosen = true): void {
  const all = fieldWithId(allPeriodsField(field));
  if (all) all.value = areChosen && all.value !== '1' ? '1' : '0';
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
