/** The dialogs that ask for the first and last date of a range, and for a number. */
import { languageOf } from '../server/language';
import { type Finished, html } from '../server/markup';
import type { PageRequest } from '../server/request';
import { dialogPage } from './dialog';

/**
 * Its arguments: a title, both dates, how to show them, the asking window, texts, and what kinds of dates may be chosen.
 * It answers both dates.
 */
export function rangePage(request: PageRequest): Finished {
  const { 1008: from, 1009: to } = languageOf(request).texts;
  const field = (end: 1 | 2, label: string) => html`
<label><span>${label}</span><i id="realDate${end}" hidden></i>
<input id="Date${end}" readonly onclick="showPopMenu(${end}, event)"></label>`;
  return dialogPage(request, html`${field(1, from)}${field(2, to)}`, RANGE_SCRIPT);
}

const RANGE_SCRIPT = `
const valueOf = (end) => document.getElementById("realDate" + end);
function ask() {
  const given = getDialogArgument();
  document.title = given[0];
  theFormat = given[3];
  [sActual, sActRel, sVal] = given.slice(7, 10);
  [bOnlyOne, bShowOnlyCalendar] = given.slice(11, 13).map((flag) => String(flag) === "true");
  for (const end of [1, 2]) {
    valueOf(end).textContent = given[end];
    document.getElementById("Date" + end).value = formatDate(given[end]);
  }
}
function answer(button) {
  setDialogReturnValue([1, 2].map((end) => valueOf(end).textContent));
  closeDialog(button);
}`;

/** Its arguments: the asking window, a title, a label, the first value, whether it must be a number, two buttons. */
export function numberPage(request: PageRequest): Finished {
  const field = html`<label><span id="label"></span><input id="value" inputmode="numeric" autocomplete="off"></label>`;
  return dialogPage(request, field, NUMBER_SCRIPT);
}

const NUMBER_SCRIPT = `
function ask() {
  const [, title, label, value, isNumber, ok, cancel] = getDialogArgument();
  document.title = title;
  const texts = { label, okButton: ok, cancelButton: cancel };
  for (const [id, text] of Object.entries(texts)) document.getElementById(id).textContent = text;
  const field = document.getElementById("value");
  field.value = value;
  if (String(isNumber) === "true") field.pattern = "-?[0-9]+";
  field.select();
}
function answer(button) {
  setDialogReturnValue(document.getElementById("value").value);
  closeDialog(button);
}`;
