/** The dialog for the dimensions whose filters don't reach a column. */
import type { Finished } from '../../server/markup';
import { html } from '../../server/markup';
import type { PageRequest } from '../../server/request';
import { dialogPage } from '../dialog';

/** A title, the asking window, keys and names of dimensions, and the keys of those that are left out. */
export function filteringDimensionsPage(request: PageRequest): Finished {
  return dialogPage(request, html`<div id="dimensions"></div>`, SCRIPT);
}

const SCRIPT = `
function ask() {
  const [title, , keys, names, left] = getDialogArgument();
  document.title = title;
  const isLeft = new Set(String(left ?? "").split(","));
  keys.forEach((key, index) => {
    const label = document.createElement("label");
    const box = Object.assign(document.createElement("input"), { type: "checkbox", value: key });
    box.checked = !isLeft.has(String(key));
    label.append(box, names[index]);
    document.getElementById("dimensions").append(label);
  });
}
function answer(button) {
  const left = document.querySelectorAll("#dimensions input:not(:checked)");
  setDialogReturnValue([...left].map(({ value }) => value).join());
  closeDialog(button);
}`;
