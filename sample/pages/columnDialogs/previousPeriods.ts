/** The dialog for a number of periods. */
import { languageOf } from '../../server/language';
import { type Finished, html } from '../../server/markup';
import type { PageRequest } from '../../server/request';
import { dialogPage } from '../dialog';

/** Its arguments: a title, the asking window, and what the values are to be seen as. */
export function previousPeriodsPage(request: PageRequest): Finished {
  const { 437: label } = languageOf(request).texts;
  const field = html`
<label><span>${label}</span><input id="count" type="number" min="1" max="24" value="5" required></label>`;
  return dialogPage(request, field, PERIODS_SCRIPT);
}

const PERIODS_SCRIPT = `
function ask() {
  document.title = getDialogArgument()[0];
  document.getElementById("count").select();
}
function answer(button) {
  setDialogReturnValue(document.getElementById("count").value);
  closeDialog(button);
}`;
