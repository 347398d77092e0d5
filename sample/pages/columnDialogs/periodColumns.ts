/** The dialog for the periods that a chronological table has columns for: so many, up to the chosen one. */
import { languageOf } from '../../server/language';
import { type Finished, html } from '../../server/markup';
import type { PageRequest } from '../../server/request';
import { dialogPage } from '../dialog';

/** A title, the asking window, and the periods that were chosen before. */
export function periodColumnsPage(request: PageRequest): Finished {
  const { 174: back, 437: count } = languageOf(request).texts;
  const isStep = request.query.get('bShowBtBack') === '1' ? true : undefined;
  const fields = html`
<label><span>${count}</span><input id="count" type="number" min="1" max="24" value="6" required></label>
${isStep && html`<button type="button" onclick="reply('Previous', this)">${back}</button>`}`;
  return dialogPage(request, fields, SCRIPT);
}

const SCRIPT = `
const field = () => document.getElementById("count");
function ask() {
  const [title, , current] = getDialogArgument();
  document.title = title;
  if (current) field().value = current;
  field().select();
}
function reply(text, button) {
  setDialogReturnValue(text);
  closeDialog(button);
}
function answer(button) {
  reply(field().value, button);
}`;
