/** The dialog that puts columns or rows in order. */
import { type Finished, html } from '../../server/markup';
import type { PageRequest } from '../../server/request';
import { dialogPage } from '../dialog';

/** The asking window, the columns as "id_XWName_name", and a title. It answers the ids in their new order. */
export function orderPage(request: PageRequest): Finished {
  return dialogPage(request, html`<div id="items"></div>`, SCRIPT);
}

/** For dialogs with lists in which each row moves up by its button. */
export const ORDERED_ROWS = `
function row(id, name) {
  const row = document.createElement("label");
  row.dataset.id = id;
  const text = document.createElement("span");
  text.textContent = name;
  const up = Object.assign(document.createElement("button"), { type: "button", textContent: "↑", ariaLabel: "↑ " + name });
  up.style.flex = "none";
  up.onclick = () => row.previousElementSibling?.matches("label") && row.previousElementSibling.before(row);
  row.append(text, up);
  return row;
}
const idsIn = (list) => [...list.querySelectorAll("label")].map(({ dataset }) => dataset.id);`;

const SCRIPT = `
${ORDERED_ROWS}
function ask() {
  const [, items, title] = getDialogArgument();
  document.title = title;
  document.getElementById("items").append(...items.map((item) => row(...item.split("_XWName_"))));
}
function answer(button) {
  const [, , , what] = getDialogArgument();
  setDialogReturnValue(idsIn(document.getElementById("items")).join(what === "Report" ? "_XWSep_" : ","));
  closeDialog(button);
}`;
