/** The dialogs that the menus of columns open: for a title, for a number of periods, and for a filter of the rows. */
import { languageOf } from '../server/language';
import { type Finished, html } from '../server/markup';
import type { PageRequest } from '../server/request';
import { dialogPage } from './dialog';

/** Its arguments: the asking window, a text, and a title where it isn't a comment. Comments come as markup. */
export function textPage(request: PageRequest): Finished {
  const field = html`<label><textarea id="text" rows="6" aria-labelledby="okButton"></textarea></label>`;
  return dialogPage(request, field, TEXT_SCRIPT);
}

const TEXT_SCRIPT = `
function ask() {
  const [, text, title] = getDialogArgument();
  document.title = title || ML[955];
  const field = document.getElementById("text");
  const comment = new DOMParser().parseFromString(text.replaceAll("<br>", "\\n"), "text/html").body.textContent;
  field.value = title ? text : comment;
  field.select();
}
function answer(button) {
  setDialogReturnValue(document.getElementById("text").value);
  closeDialog(button);
}`;

/** Its arguments: a title, the asking window, and what the values are to be seen as. */
export function previousPeriodsPage(request: PageRequest): Finished {
  const { 437: label } = languageOf(request).texts;
  const field = html`
<label><span>${label}</span><input id="count" type="number" min="1" max="24" value="5" required></label>`;
  return dialogPage(request, field, PERIODS_SCRIPT);
}

const PERIODS_SCRIPT = `
function ask() {
  document.title = getDialogArgument()[0];
  document.getElementById("count").select();
}
function answer(button) {
  setDialogReturnValue(document.getElementById("count").value);
  closeDialog(button);
}`;

/** By the code of the comparison. */
const COMPARISONS = { 1: '≥', 2: '>', 3: '=', 4: '<', 5: '≤', 6: '≠' };

/** Its last argument has the filter as it is: comparison, value, and five settings that the answer gives back. */
export function rowFilterPage(request: PageRequest): Finished {
  const { 73: label } = languageOf(request).texts;
  const comparisons = Object.entries(COMPARISONS).map(([code, sign]) => html`<option value="${code}">${sign}</option>`);
  const field = html`
<label><span>${label}</span><select id="comparison" style="flex:none">${comparisons}</select>
<input id="value" inputmode="decimal" pattern="-?[0-9]+([.][0-9]+)?" required></label>`;
  return dialogPage(request, field, FILTER_SCRIPT);
}

const FILTER_SCRIPT = `
const field = (id) => document.getElementById(id);
const settings = () => getDialogArgument().at(-1);
function ask() {
  document.title = getDialogArgument()[0];
  const [comparison, value] = settings();
  if (Number(comparison) > 0) field("comparison").value = comparison;
  field("value").value = value;
  field("value").select();
}
function answer(button) {
  setDialogReturnValue([field("comparison").value, field("value").value, ...settings().slice(2, 7)].join("@"));
  closeDialog(button);
}`;
