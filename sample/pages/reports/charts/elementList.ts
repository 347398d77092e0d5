/** The dialog in which people choose what a chart or a gauge of a report shows, or which of its parts a file has. */
import type { Finished } from '../../../server/markup';
import { html } from '../../../server/markup';
import type { PageRequest } from '../../../server/request';
import { ORDERED_ROWS } from '../../columnDialogs/order';
import { dialogPage } from '../../dialog';

/** A title, the asking window, what there is, and the ids of what shows now, in their order; "NEWGRP" for a file. */
export function elementListPage(request: PageRequest): Finished {
  return dialogPage(request, html`<div id="elements"></div>`, SCRIPT);
}

const SCRIPT = `
${ORDERED_ROWS}
const BETWEEN_OFFERED = "_XWSepElement_";
const BETWEEN_CHOSEN = "_XWElem_";
const BEFORE_NAME = "_XWSepName_";
const list = () => document.getElementById("elements");
function ask() {
  const [title, , offered, chosen] = getDialogArgument();
  document.title = title;
  const isForFile = chosen === "NEWGRP"; // which has all parts at first, and in their own order
  const all = String(offered).split(BETWEEN_OFFERED).filter(Boolean).map((element) => element.split(BEFORE_NAME));
  const shown = isForFile ? all.map(([id]) => id) : String(chosen).split(BETWEEN_CHOSEN);
  const place = ([id]) => (shown.includes(id) ? shown.indexOf(id) : shown.length);
  if (all.length === 0) list().append(ML.NoDatos);
  for (const [id, name] of all.sort((one, other) => place(one) - place(other))) {
    const element = row(id, name);
    const box = Object.assign(document.createElement("input"), { type: "checkbox", ariaLabel: name, checked: shown.includes(id) });
    if (isForFile) element.querySelector("button").remove();
    element.prepend(box);
    element.querySelector("span").style.flex = "1";
    list().append(element);
  }
}
function answer(button) {
  const chosen = [...list().children].filter((element) => element.querySelector("input").checked);
  const named = chosen.map((element) => element.dataset.id + BEFORE_NAME + element.querySelector("span").textContent);
  setDialogReturnValue(named.join(BETWEEN_CHOSEN));
  closeDialog(button);
}`;
