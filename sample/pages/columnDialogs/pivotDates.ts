/** The dialog for the periods that have columns of their own, from one month to another. */
import { languageOf } from '../../server/language';
import { type Finished, html } from '../../server/markup';
import type { PageRequest } from '../../server/request';
import { dialogPage } from '../dialog';

/** The asking window, the periods until now ("4;mmm yyyy;2024-03-01|REI|2024-01-01;2024-02-01"), and a title. */
export function pivotDatesPage(request: PageRequest): Finished {
  const { 1008: from, 1009: to } = languageOf(request).texts;
  const fields = html`
<label><span>${from}</span><input type="month" id="first" required></label>
<label><span>${to}</span><input type="month" id="last" required></label>`;
  return dialogPage(request, fields, SCRIPT);
}

/** Period, first date and the further ones. A single period needs no columns of its own. */
const SCRIPT = `
const YEARLY = "5";
const field = (id) => document.getElementById(id);
function ask() {
  const [, periods, title] = getDialogArgument();
  document.title = title;
  const dates = periods.split("|REI|")[1].split(";").sort();
  field("first").value = dates[0].slice(0, 7);
  field("last").value = dates.at(-1).slice(0, 7);
}
function answer(button) {
  const period = getDialogArgument()[1].split(";")[0];
  const dates = [];
  const date = new Date(field("first").value + "-01");
  for (; date <= new Date(field("last").value + "-01"); date.setUTCMonth(date.getUTCMonth() + (period === YEARLY ? 12 : 1)))
    dates.push(date.toISOString().slice(0, 10));
  setDialogReturnValue([period, dates[0] ?? field("first").value + "-01", dates.slice(1).join(";")].join("_XWSep_"));
  closeDialog(button);
}`;
