/** The dialog for the months that a table shows side by side. */
import { languageOf } from '../../server/language';
import { type Finished, html } from '../../server/markup';
import type { PageRequest } from '../../server/request';
import { dialogPage } from '../dialog';

/** A title, texts and the asking window; then nothing that it needs. */
export function monthsPage(request: PageRequest): Finished {
  const { 437: count } = languageOf(request).texts;
  const field = html`
<label><span>${count}</span><input id="count" type="number" min="2" max="24" value="12" required></label>`;
  return dialogPage(request, field, SCRIPT);
}

const SCRIPT = `
const field = () => document.getElementById("count");
function ask() {
  document.title = getDialogArgument()[0];
  field().select();
}
function answer(button) {
  setDialogReturnValue("_XWSep_" + field().value);
  closeDialog(button);
}`;
