/** The dialog for the period of a column: the table's, moved by some periods, or one of its own. */
import { languageOf } from '../../server/language';
import { type Finished, html } from '../../server/markup';
import type { PageRequest } from '../../server/request';
import { dialogPage } from '../dialog';

/**
 * Behind texts and the asking window stands the period, and with place 16 how the table shows its own. Templates for
 * analyses have no table, and they and reports read the answer another way.
 */
export function columnPeriodPage(request: PageRequest): Finished {
  const { 83: period, 86: usesTable, 87: moved } = languageOf(request).texts;
  const fields = html`
<label><input type="checkbox" id="usesTable" onchange="showDate()"><span id="source">${usesTable}</span></label>
<label id="move"><span>${moved}</span><input id="moved" type="number" min="-24" max="0" required></label>
<label id="own"><span>${period}</span><i id="realDate1" hidden></i>
<input id="Date1" readonly onclick="showPopMenu(1, event)"></label>`;
  return dialogPage(request, fields, SCRIPT);
}

const SCRIPT = `
const MONTHLY = 4;
const field = (id) => document.getElementById(id);
const isReport = () => getDialogArgument()[20] === "EASReport";
const own = () => field("realDate1");
function ask() {
  const given = getDialogArgument();
  document.title = given[0];
  document.getElementById("source").textContent = given[8];
  [sActual, sActRel] = given.slice(3, 5);
  sVal = given[6];
  bOnlyOne = true;
  theFormat = given[18] ?? "mmm yyyy";
  const [, start, , usesTable, , moved] = given[10].split("|");
  field("usesTable").checked = usesTable !== "0";
  field("moved").value = moved || 0;
  own().textContent = start || "Actual, 0";
  field("Date1").value = formatDate(own().textContent);
  showDate();
}
function showDate() {
  const usesTable = field("usesTable").checked;
  field("move").hidden = !usesTable || isReport();
  field("own").hidden = usesTable;
}
function answer(button) {
  const { 16: period = MONTHLY, length } = getDialogArgument();
  const usesTable = field("usesTable").checked;
  const [date, moved] = usesTable ? ["", field("moved").value] : [own().textContent, 0];
  const separator = length > 16 && !isReport() ? "|" : "_XWSep_";
  setDialogReturnValue([period, date, date, Number(usesTable), period, moved].join(separator));
  closeDialog(button);
}`;
