/** The dialog that leaves some rows, by the values of a column. */
import { languageOf } from '../../server/language';
import { type Finished, html } from '../../server/markup';
import type { PageRequest } from '../../server/request';
import { dialogPage, numberScript } from '../dialog';

/** By the code of the comparison. */
const COMPARISONS = { 1: '≥', 2: '>', 3: '=', 4: '<', 5: '≤', 6: '≠' };

/** Its eleventh argument has the filter as it is: comparison, value, and five settings that the answer gives back. */
export function rowFilterPage(request: PageRequest): Finished {
  const { 73: label } = languageOf(request).texts;
  const comparisons = Object.entries(COMPARISONS).map(([code, sign]) => html`<option value="${code}">${sign}</option>`);
  const field = html`${numberScript}
<label><span>${label}</span><select id="comparison" style="flex:none">${comparisons}</select>
<input id="value" inputmode="decimal" required></label>`;
  return dialogPage(request, field, FILTER_SCRIPT);
}

const FILTER_SCRIPT = `
const field = (id) => document.getElementById(id);
const settings = () => getDialogArgument()[10];
function ask() {
  document.title = getDialogArgument()[0];
  const [comparison, value] = settings();
  if (Number(comparison) > 0) field("comparison").value = comparison;
  field("value").value = shownNumber(value);
  field("value").select();
}
function answer(button) {
  const value = typedNumber(field("value"));
  if (value === undefined) return;
  setDialogReturnValue([field("comparison").value, value, ...settings().slice(2, 7)].join("@"));
  closeDialog(button);
}`;
