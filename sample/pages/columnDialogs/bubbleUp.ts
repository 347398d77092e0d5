/** The dialog for the dimension whose alarms a column shows. */
import { languageOf } from '../../server/language';
import { type Finished, html } from '../../server/markup';
import type { PageRequest } from '../../server/request';
import { dialogPage } from '../dialog';

/** Names and keys of the dimensions stand at 4 and 5, the chosen one at 10; 13 says whether one is. */
export function bubbleUpPage(request: PageRequest): Finished {
  const { 245: none, 354: dimension } = languageOf(request).texts;
  const field = html`
<label><span>${dimension}</span><select id="dimension"><option value="">${none}</option></select></label>`;
  return dialogPage(request, field, SCRIPT);
}

const SCRIPT = `
const field = () => document.getElementById("dimension");
function ask() {
  const given = getDialogArgument();
  document.title = given[0];
  const [names, keys] = given.slice(4, 6);
  keys.forEach((key, index) => field().add(new Option(names[index], key)));
  if (String(given[13]) === "true") field().value = given[10];
}
function answer(button) {
  setDialogReturnValue(field().value && field().value + ",0#tipo#0");
  closeDialog(button);
}`;
