/** The dialog in which people choose to which report an element leads. */
import { languageOf } from '../../../server/language';
import { type Finished, html } from '../../../server/markup';
import type { PageRequest } from '../../../server/request';
import { reportsOf } from '../../analysesAndReports';
import { dialogPage } from '../../dialog';

/** The asking window, a title, the sections and settings of the report, and the link until now: the key of a report. */
export function linkedReportPage(request: PageRequest): Finished {
  const { 245: none = '' } = languageOf(request).texts;
  const choices = [{ key: '', name: none }, ...reportsOf(request)].map(
    ({ key, name }) => html`<label><input type="radio" name="report" value="${key}">${name}</label>`,
  );
  return dialogPage(request, html`${choices}`, SCRIPT);
}

const SCRIPT = `
const choices = () => [...document.getElementsByName("report")];
function ask() {
  const [, title, , , link] = getDialogArgument();
  document.title = title;
  const [none] = choices();
  (choices().find(({ value }) => value === link) ?? none).checked = true;
}
function answer(button) {
  setDialogReturnValue(choices().find(({ checked }) => checked).value);
  closeDialog(button);
}`;
