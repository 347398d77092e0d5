/** The dialog for value ranges: the column that decides, and where one range ends and the next begins. */
import { languageOf } from '../../server/language';
import { type Finished, html } from '../../server/markup';
import type { PageRequest } from '../../server/request';
import { dialogPage, numberScript } from '../dialog';

/** A title, the asking window, texts, the ids of columns, their names by id, and the ranges as they are. */
export function rangesPage(request: PageRequest): Finished {
  const { 276: column, 1009: to } = languageOf(request).texts;
  const fields = html`${numberScript}
<label><span>${column}</span><select id="column"></select></label>
<label><span>${to}</span><input id="bounds" placeholder="10000; 20000"></label>`;
  return dialogPage(request, fields, SCRIPT);
}

const SCRIPT = `
const field = (id) => document.getElementById(id);
function ask() {
  const [title, , , ids, names, ranges] = getDialogArgument();
  document.title = title;
  const [column, bounds = ""] = ranges.split("_XWSep_");
  field("column").append(...ids.map((id) => new Option(names[id], id, false, String(id) === column)));
  field("bounds").value = bounds.split("_").map(shownNumber).join("; ");
  field("bounds").select();
}
function answer(button) {
  const bounds = typedNumbers(field("bounds"))?.sort((one, other) => one - other);
  if (!bounds) return;
  setDialogReturnValue(bounds.length > 0 ? [field("column").value, bounds.join("_"), 1].join("_XWSep_") : "");
  closeDialog(button);
}`;
