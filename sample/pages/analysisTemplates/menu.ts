/** How people come from a value to its analysis as a template lays it out. */
import { sales } from '../../business/cube';
import { languageOf, translated } from '../../server/language';
import { type Finished, html, script } from '../../server/markup';
import type { PageRequest } from '../../server/request';
import { dialogPage } from '../dialog';

/** The menu of each value offers the person's own templates. They may make some while the page is open. */
export function offeredTemplates(tables: readonly string[]): Finished {
  return script`for (const id of ${['', ...tables]}) {
  Object.defineProperty(aMenuLinkK, id, { get: () => keys_Ana_Templates });
  Object.defineProperty(aMenuLinkD, id, { get: () => [ML[201] + "_XWSep_templates.gif", ...descs_Ana_Templates] });
}`;
}

/** An analysis asks first by which dimension it is to go on. The answer is put behind the template's key. */
export function firstDimensionPage(request: PageRequest): Finished {
  const language = languageOf(request);
  const options = sales.dimensions.map(
    ({ key, name }) => html`<option value="_${key}">${translated(name, language)}</option>`,
  );
  const field = html`<label><span>${language.texts[354]}</span><select id="dimension">${options}</select></label>`;
  return dialogPage(request, field, SCRIPT);
}

const SCRIPT = `
function ask() {
  document.title = ML[201];
}
function answer(button) {
  setDialogReturnValue(document.getElementById("dimension").value);
  closeDialog(button);
}`;
