/** The dialog for the colour of a bar of progress, or of a line. */
import { languageOf } from '../../server/language';
import { type Finished, html } from '../../server/markup';
import type { PageRequest } from '../../server/request';
import { dialogPage } from '../dialog';

/** A title, the asking window, and the settings: behind "_#XWProps#_" the fifth one is the colour. */
export function progressBarPage(request: PageRequest): Finished {
  const { 270: colour } = languageOf(request).texts;
  const field = html`<label><span>${colour}</span><input type="color" id="colour"></label>`;
  return dialogPage(request, field, SCRIPT);
}

const SCRIPT = `
const COLOUR = /(_#XWProps#_(?:[^,]*,){4})([^,]*)/;
const field = () => document.getElementById("colour");
const settings = () => getDialogArgument()[2];
function ask() {
  document.title = getDialogArgument()[0];
  field().value = COLOUR.exec(settings())[2];
}
function answer(button) {
  setDialogReturnValue(settings().replace(COLOUR, (_, before) => before + field().value));
  closeDialog(button);
}`;
