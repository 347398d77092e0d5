/** The dialog for the template that a table takes its look from. */
import { languageOf, translated } from '../../server/language';
import { type Finished, html } from '../../server/markup';
import type { PageRequest } from '../../server/request';
import { lookTemplates } from '../analysis/properties';
import { dialogPage } from '../dialog';

/**
 * The options are built on the server from lookTemplates, so the script has no list to fill. It
 * reads no dialog argument either: nothing marks a template as the present one, and the select
 * starts at its first option.
 */
export function tableTemplatePage(request: PageRequest): Finished {
  const language = languageOf(request);
  const options = lookTemplates.map(
    ({ key, name }) => html`<option value="${key}">${translated(name, language)}</option>`,
  );
  return dialogPage(
    request,
    html`<label><span>${language.texts[570]}</span><select id="template">${options}</select></label>`,
    SCRIPT,
  );
}

/**
 * What goes back is the key of the chosen template, not its translated name.
 */
const SCRIPT = `
function ask() {
  document.title = ML[570];
}
function answer(button) {
  setDialogReturnValue(document.getElementById("template").value);
  closeDialog(button);
}`;
