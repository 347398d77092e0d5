/** The dialog that lists dimensions, filters or other components, of which people tick some. */
import { periodKinds } from '../../business/periods';
import { languageOf, translated } from '../../server/language';
import type { Finished } from '../../server/markup';
import { html } from '../../server/markup';
import type { PageRequest } from '../../server/request';
import { dialogPage } from '../dialog';

/**
 * A title, the asking window, keys and names, and the keys that were chosen. In the eighth place, whether these are the
 * ones without a tick; in the twelfth how the page asks: a button acts on one table, or needs to know something else,
 * which stands in the last place and comes before the answer.
 */
export function tickedListPage(request: PageRequest): Finished {
  const language = languageOf(request);
  const kinds = periodKinds.map(({ key, name }) => html`<option value="${key}">${translated(name, language)}</option>`);
  const more = html`<label hidden><span>${language.texts[83]}</span><select id="periodKind">${kinds}</select></label>
<label hidden><input type="checkbox" id="hidden">${translated('Hidden at first', language)}</label>`;
  return dialogPage(request, html`${more}<div id="choices"></div>`, SCRIPT);
}

const SCRIPT = `
const PERIOD_KIND = 1;
const HIDE_OR_SHOW = 3;
const ONE_TABLE = 5;
const isLeftOut = () => getDialogArgument()[7] === true || getDialogArgument()[7] === "true";
function ask() {
  const [title, , keys, names, chosen, , , , , , , kind, more] = getDialogArgument();
  document.title = title;
  const [kinds, hidden] = ["periodKind", "hidden"].map((id) => document.getElementById(id));
  kinds.closest("label").hidden = Number(kind) !== PERIOD_KIND;
  hidden.closest("label").hidden = Number(kind) !== HIDE_OR_SHOW;
  if (more) kinds.value = more;
  hidden.checked = more === "1";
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
  const kind = Number(getDialogArgument()[11]);
  const more = {
    [PERIOD_KIND]: document.getElementById("periodKind").value + "_XWSep_",
    [HIDE_OR_SHOW]: Number(document.getElementById("hidden").checked) + "_XWSep_",
  };
  setDialogReturnValue((more[kind] ?? "") + boxes.map(({ value }) => value).join());
  closeDialog(button);
}`;
