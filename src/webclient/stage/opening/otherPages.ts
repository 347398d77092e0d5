/** Other pages that a dashboard's own markup opens with its form. */
import { page } from '../../../page';
import { GetElementWithId, setFieldValue } from '../../common/elements';
import { formWithId, submitForm } from '../../common/requests/forms';
import '../lifeCycle/thisStage';
import { StageNW } from '../posts/newWindows';

export function NewPageLink(address: string): void {
  submitForm(formWithId('ScenForm'), '_blank', page.proyDir + address);
}

/** Opens another dashboard with a text of this one, such as a query. */
export function StageSQL(address: string, elementId: string): void {
  setFieldValue('SQL', GetElementWithId(elementId)?.innerHTML ?? '');
  StageNW(address);
}

/** Empties fields; their ids are joined by ";". */
export function cleanInput(ids: string): void {
  for (const id of ids.split(';')) setFieldValue(id, '');
}
