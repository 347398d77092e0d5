/** Analyses that open in windows of their own. */
import { page } from '../../../page';
import { setFieldValue } from '../../common/elements';
import { fromThisPage } from '../../common/requests/addresses';
import { formWithId, submitForm } from '../../common/requests/forms';
import '../../common/texts/table';
import { uniqueWindowName } from '../../common/windows/windowName';

/** Any cube's: the definition begins with the kind and key of the cube. */
export function SHOWEAS(definition: string): void {
  const name = uniqueWindowName();
  const features = 'menubar=no,toolbar=no,status=no,resizable=yes,scrollbars=no';
  window.open(fromThisPage(`${page.jsDir}loading.php?lang=${page.lang}`), name, features);
  setFieldValue('EASMD2', definition);
  submitForm(formWithId('newEASform'), name, `${page.jsDir}easmain.php`);
}

/** What a person has put together step by step. */
export function dcb_newEAS(definition: string, _continuation?: unknown): void {
  SHOWEAS(`2,${definition}`);
}
