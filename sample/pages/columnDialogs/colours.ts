/** The dialog for the colours of a column's values. */
import { languageOf } from '../../server/language';
import { type Finished, html } from '../../server/markup';
import type { PageRequest } from '../../server/request';
import { dialogPage } from '../dialog';

/** The address has the colours of all parts: the switches, then "DATAI,FFFFFF,1D2939,calibri,13," and others. */
export function coloursPage(request: PageRequest): Finished {
  const { 292: background, 359: text } = languageOf(request).texts;
  // The hidden input hands the stored parts, which "|" separates, to the script, which finds all
  // three inputs by their ids.
  const fields = html`
<input type="hidden" id="style" value="${request.query.get('style') ?? ''}">
<label><span>${background}</span><input type="color" id="background"></label>
<label><span>${text}</span><input type="color" id="text"></label>`;
  return dialogPage(request, fields, SCRIPT);
}

/**
 * Only the first DATA part fills the inputs, so there has to be one, but the answer gives both
 * colours to each of them. With black and white chosen, "DATAI,FFFFFF,1D2939,calibri,13," becomes
 * "DATAI,000000,FFFFFF,calibri,13,". Other parts stay as they were. Colour inputs want a "#" and
 * give small letters; stored colours have neither.
 */
const SCRIPT = `
const field = (id) => document.getElementById(id);
const parts = () => field("style").value.split("|");
const isData = (part) => part.startsWith("DATA");
function ask() {
  document.title = ML[340];
  const [, background, text] = parts().find(isData).split(",");
  field("background").value = "#" + background;
  field("text").value = "#" + text;
}
function answer(button) {
  const [background, text] = ["background", "text"].map((id) => field(id).value.slice(1).toUpperCase());
  const changed = parts().map((part) => {
    const [name, , , ...others] = part.split(",");
    return isData(part) ? [name, background, text, ...others].join() : part;
  });
  setDialogReturnValue(changed.join("|"));
  closeDialog(button);
}`;
