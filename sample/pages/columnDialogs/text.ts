/** The dialog for a text of several lines: a title or a comment. */
import { type Finished, html } from '../../server/markup';
import type { PageRequest } from '../../server/request';
import { dialogPage } from '../dialog';

/** Its arguments: the asking window, a text, and a title where it isn't a comment. Comments come as markup. */
export function textPage(request: PageRequest): Finished {
  const field = html`<textarea id="text" rows="6"></textarea>`;
  return dialogPage(request, field, TEXT_SCRIPT);
}

const TEXT_SCRIPT = `
function ask() {
  const [, text, title] = getDialogArgument();
  document.title = title || ML[955];
  const field = document.getElementById("text");
  field.ariaLabel = document.title;
  const comment = new DOMParser().parseFromString(text.replaceAll("<br>", "\\n"), "text/html").body.textContent;
  field.value = title ? text : comment;
  field.select();
}
function answer(button) {
  setDialogReturnValue(document.getElementById("text").value);
  closeDialog(button);
}`;
