/** Pages that open in windows of their own and get this page's form. */
import { page } from '../../../page';
import { AddChildURL, fromThisPage } from '../../common/requests/addresses';
import { formWithId, submitForm } from '../../common/requests/forms';
import '../../common/texts/table';
import { windowName } from '../../common/windows/windowName';

/**
 * The window is opened first, under the name that the form then posts to. Without that step the
 * post would not get a window with these features or the loading page.
 */
export function StageNW(address: string, scrollbars = 'no'): void {
  const name = windowName();
  const features = `menubar=no,toolbar=no,status=no,resizable=yes,scrollbars=${scrollbars}`;
  window.open(fromThisPage(`loading.php?lang=${page.lang}&_child=:child:`), name, features);
  postInto(name, address);
}

export function NewPageLink(address: string): void {
  postInto('_blank', address);
}

/**
 * The form goes out with its fields as they stand, so callers fill them before this and restore
 * them afterwards.
 */
export function postInto(target: string, address: string): void {
  submitForm(formWithId('ScenForm'), target, AddChildURL(address));
}
