/** Dialogs for what stands in a frame on a designed dashboard, a web page or a report, and for a button that leads to one. */
import { languageOf, translated } from '../../server/language';
import { type Finished, html, script } from '../../server/markup';
import type { PageRequest } from '../../server/request';
import { reportsOf } from '../analysesAndReports';
import { dialogPage } from '../dialog';

const WEB_PAGE = '320';

/** The address or the report, and whether it has a border, is transparent and can be scrolled. */
export function framedPage(request: PageRequest): Finished {
  const language = languageOf(request);
  const { 416: transparent, 575: report, 595: border, 730: address, scroll } = language.texts;
  const isWebPage = request.query.get('CompType') === WEB_PAGE;
  const title = isWebPage ? address : report;
  const ticks = [border, transparent, scroll].map((label) => html`<label><input type="checkbox">${label}</label>`);
  const run = script`
const ticks = () => Array.from(document.querySelectorAll("[type=checkbox]"));
function ask() {
  const [, , , address, ...set] = getDialogArgument();
  document.title = ${title};
  const field = document.getElementById("address");
  if (Number(address) !== 0) field.value = address; // else no report is chosen yet
  ticks().forEach((tick, index) => { tick.checked = ["1", "true"].includes(String(set[index])); });
}
function answer(button) {
  const address = document.getElementById("address").value.replaceAll(",", "%2C");
  setDialogReturnValue([address, ...ticks().map(({ checked }) => Number(checked))].join());
  closeDialog(button);
}`;
  return dialogPage(request, html`${isWebPage ? addressField(title) : reportField(title, request)}${ticks}`, run.text);
}

/** The address and the caption of the button. The dashboard's variables follow, which this page doesn't need. */
export function linkedAddressPage(request: PageRequest): Finished {
  const { 715: text, 730: title } = languageOf(request).texts;
  const run = script`
const fields = () => Array.from(document.querySelectorAll("[type=text]"));
function ask() {
  const [, title, definition] = getDialogArgument();
  document.title = title;
  const stored = definition.split("_XWSep2_");
  fields().forEach((field, index) => { field.value = stored[index]; });
}
function answer(button) {
  setDialogReturnValue(fields().map(({ value }) => value).join("_XWSep2_"));
  closeDialog(button);
}`;
  const caption = html`<label><span>${text}</span><input type="text"></label>`;
  return dialogPage(request, html`${addressField(title)}${caption}`, run.text);
}

function reportField(label: string, request: PageRequest): Finished {
  const language = languageOf(request);
  const options = reportsOf(request).map(
    ({ key, name }) => html`<option value="${key}">${translated(name, language)}</option>`,
  );
  return html`<label><span>${label}</span><select id="address" autofocus>${options}</select></label>`;
}

function addressField(label: string): Finished {
  return html`<label><span>${label}</span><input type="text" inputmode="url" id="address" pattern="https?://.+" required autofocus></label>`;
}
