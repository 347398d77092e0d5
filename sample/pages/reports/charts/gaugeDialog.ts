/** The look of a gauge in a report: the colours of its needles, how far its scale goes round, and where that ends. */
import { languageOf } from '../../../server/language';
import { type Finished, html } from '../../../server/markup';
import type { PageRequest } from '../../../server/request';
import { dialogPage } from '../../dialog';
import { STORED_COLOURS } from './storedColours';

/** A title, the asking window, and the definition of the gauge: "Amount_#ID#_Element2@255@8@8_#needles#_270@1000". */
export function gaugePage(request: PageRequest): Finished {
  const { 130: maximum, 288: style } = languageOf(request).texts;
  const angles = [180, 270].map((angle) => html`<option value="${angle}">${angle}°</option>`);
  const fields = html`<div id="needles"></div>
<label><span>${style}</span><select id="angle">${angles}</select></label>
<label><span>${maximum}</span><input type="number" id="end" min="0" step="any"></label>`;
  return dialogPage(request, fields, SCRIPT);
}

const SCRIPT = `
${STORED_COLOURS}
const field = (id) => document.getElementById(id);
const NEEDLES = "_#needles#_";
const COLOUR = 1;
const needles = () => getDialogArgument()[2].split(NEEDLES)[0].split("°").filter(Boolean).map((needle) => needle.split("@"));
function ask() {
  const [title, , definition] = getDialogArgument();
  document.title = title;
  for (const [name, colour] of needles()) {
    const row = document.createElement("label");
    const caption = Object.assign(document.createElement("span"), { textContent: name.split("_#ID#_")[0] });
    row.append(caption, Object.assign(document.createElement("input"), { type: "color", value: shown(colour) }));
    field("needles").append(row);
  }
  const [angle, end] = (definition.split(NEEDLES)[1] ?? "").split("@");
  field("angle").value = angle || "180";
  field("end").value = end ?? "";
}
function answer(button) {
  const colours = [...field("needles").querySelectorAll("input")].map(({ value }) => stored(value));
  const changed = needles().map((needle, at) => needle.with(COLOUR, colours[at]).join("@"));
  setDialogReturnValue(changed.join("°") + NEEDLES + field("angle").value + "@" + field("end").value);
  closeDialog(button);
}`;
