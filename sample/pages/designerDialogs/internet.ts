/** Dialogs for internet addresses on a designed dashboard: a frame shows one, or a button leads there. */
import { languageOf } from '../../server/language';
import { type Finished, html, script } from '../../server/markup';
import type { PageRequest } from '../../server/request';
import { dialogPage } from '../dialog';
import { receivedPage } from '../received';

const WEB_PAGE = '320';

/** The address, and whether it has a border, is transparent and can be scrolled. */
export function framedPage(request: PageRequest): Finished {
  if (request.query.get('CompType') !== WEB_PAGE) return receivedPage(request);
  const { 416: transparent, 595: border, 730: title, scroll } = languageOf(request).texts;
  const ticks = [border, transparent, scroll].map((label) => html`<label><input type="checkbox">${label}</label>`);
  const run = script`
const ticks = () => Array.from(document.querySelectorAll("[type=checkbox]"));
function ask() {
  const [, , , address, ...set] = getDialogArgument();
  document.title = ${title};
  document.getElementById("address").value = address;
  ticks().forEach((tick, index) => { tick.checked = ["1", "true"].includes(String(set[index])); });
}
function answer(button) {
  const address = document.getElementById("address").value.replaceAll(",", "%2C");
  setDialogReturnValue([address, ...ticks().map(({ checked }) => Number(checked))].join());
  closeDialog(button);
}`;
  return dialogPage(request, html`${addressField(title)}${ticks}`, run.text);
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

function addressField(label: string): Finished {
  return html`<label><span>${label}</span><input type="text" inputmode="url" id="address" pattern="https?://.+" required autofocus></label>`;
}
