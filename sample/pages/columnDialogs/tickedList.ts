/** The dialog that lists dimensions, filters or other components, of which people tick some. */
import type { Finished } from '../../server/markup';
import { html } from '../../server/markup';
import type { PageRequest } from '../../server/request';
import { dialogPage } from '../dialog';

/**
 * A title, the asking window, keys and names, and the keys that were chosen. In the eighth place, whether these are the
 * ones without a tick; in the twelfth how the page asks: a button acts on one table.
 */
export function tickedListPage(request: PageRequest): Finished {
  return dialogPage(request, html`<div id="choices"></div>`, SCRIPT);
}

const SCRIPT = `
const ONE_TABLE = 5;
const isLeftOut = () => getDialogArgument()[7] === true || getDialogArgument()[7] === "true";
function ask() {
  const [title, , keys, names, chosen, , , , , , , kind] = getDialogArgument();
  document.title = title;
  const listed = String(chosen ?? "").split(",");
  const textOf = (name) => new DOMParser().parseFromString(name, "text/html").body.textContent;
  keys.forEach((key, index) => {
    const label = document.createElement("label");
    const type = Number(kind) === ONE_TABLE ? "radio" : "checkbox";
    const box = Object.assign(document.createElement("input"), { type, name: "choice", value: key });
    box.checked = listed.includes(String(key)) !== isLeftOut();
    label.append(box, textOf(names[index]));
    document.getElementById("choices").append(label);
  });
}
function answer(button) {
  const boxes = [...document.querySelectorAll("#choices input")].filter(({ checked }) => checked !== isLeftOut());
  setDialogReturnValue(boxes.map(({ value }) => value).join());
  closeDialog(button);
}`;
