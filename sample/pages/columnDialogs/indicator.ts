/** The dialog for the name and the format of an indicator's column. */
import { languageOf } from '../../server/language';
import { type Finished, html } from '../../server/markup';
import type { PageRequest } from '../../server/request';
import { dialogPage, NAME_SCRIPT } from '../dialog';

/**
 * Behind texts and the asking window stand name, format and switches; last, the group above the column's head. Elements
 * of reports have no more than name and format.
 */
export function indicatorPage(request: PageRequest): Finished {
  const { 74: name, 78: format, 679: group, 493: usesOwn, 82: showsPeriod } = languageOf(request).texts;
  const fields = html`
<label><span>${name}</span><input id="name" required></label>
<label><span>${format}</span><input id="format"></label>
<label><span>${group}</span><input id="group"></label>
<label><input type="checkbox" id="usesOwn" onchange="showOwn()">${usesOwn}</label>
<label><input type="checkbox" id="showsPeriod">${showsPeriod}</label>`;
  return dialogPage(request, fields, NAME_SCRIPT + SCRIPT);
}

const SCRIPT = `
const field = (id) => document.getElementById(id);
function ask() {
  const given = getDialogArgument();
  document.title = given[1];
  showName(field("name"), given[7]);
  field("format").value = given[8];
  field("group").value = given[15];
  field("showsPeriod").checked = given[9] === "1";
  field("usesOwn").checked = given[11] === "1";
  showOwn();
  if (given[13] !== "EASReport") return;
  for (const id of ["group", "usesOwn", "showsPeriod"]) field(id).closest("label").hidden = true;
}
function showOwn() {
  for (const id of ["name", "format"]) field(id).disabled = field("usesOwn").checked;
}
function answer(button) {
  const plain = (text) => text.replaceAll("\\\\", "_XWBS_").replaceAll("'", "_XWCS_");
  const isOn = (id) => Number(field(id).checked);
  const values = [plain(typedName(field("name"))), field("format").value, isOn("showsPeriod"), isOn("usesOwn"), plain(field("group").value)];
  setDialogReturnValue(values.join("_XWSep_"));
  closeDialog(button);
}`;
