/** The dialogs that put the columns of a pivot in order: its members, or its periods. */
import { languageOf } from '../../server/language';
import { type Finished, html } from '../../server/markup';
import type { PageRequest } from '../../server/request';
import { dialogPage } from '../dialog';
import { ORDERED_ROWS } from './order';

/** The third to the seventh argument: names of the pivots, their order until now, members of each, and two titles. */
export function memberOrderPage(request: PageRequest): Finished {
  const { 51: restore } = languageOf(request).texts;
  return dialogPage(
    request,
    html`<div id="levels"></div><label><input type="checkbox" id="noOrder">${restore}</label>`,
    MEMBERS_SCRIPT,
  );
}

const MEMBERS_SCRIPT = `
${ORDERED_ROWS}
function ask() {
  const [, , names, order, members, , title] = getDialogArgument();
  document.title = title;
  const current = order ? order.split("_XWSepD_").map((level) => level.split("_XWSep_")) : members;
  document.getElementById("levels").append(...members.map((level, place) => {
    const list = document.createElement("fieldset");
    list.append(Object.assign(document.createElement("legend"), { textContent: names[place] }));
    list.append(...new Set([...(current[place] ?? []), ...level].map((name) => name)).values().map((name) => row(name, name)));
    return list;
  }));
}
function answer(button) {
  const levels = [...document.querySelectorAll("fieldset")].map((list) => idsIn(list).join("_XWSep_"));
  setDialogReturnValue(document.getElementById("noOrder").checked ? "_#DEL#_" : levels.join("_XWSepD_"));
  closeDialog(button);
}`;

/** The asking window, the periods, and a title. It answers 1 for the latest first. */
export function periodOrderPage(request: PageRequest): Finished {
  const { 280: ascending, 281: descending } = languageOf(request).texts;
  const field = html`<label><select id="order" aria-labelledby="okButton">
<option value="0">${ascending}</option><option value="1">${descending}</option></select></label>`;
  return dialogPage(request, field, PERIODS_SCRIPT);
}

const PERIODS_SCRIPT = `
function ask() { document.title = getDialogArgument()[2]; }
function answer(button) {
  setDialogReturnValue(document.getElementById("order").value);
  closeDialog(button);
}`;
