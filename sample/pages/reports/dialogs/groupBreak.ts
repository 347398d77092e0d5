/** The dialog in which people choose by what the rows of a section are grouped, and how the bands around a group look. */
import { sales } from '../../../business/cube';
import { languageOf, translated } from '../../../server/language';
import { type Finished, html } from '../../../server/markup';
import type { PageRequest } from '../../../server/request';
import { dialogPage } from '../../dialog';

/** A title, the asking window and the settings of a band. Dimensions that group already, or make columns, are left out. */
export function groupBreakPage(request: PageRequest): Finished {
  const language = languageOf(request);
  const { 268: visible, 354: dimension, 270: colour, 587: height } = language.texts;
  const taken = ['Dims', 'sPivDims'].flatMap((name) => (request.query.get(name) ?? '').split(','));
  const options = sales.dimensions
    .filter(({ key }) => !taken.includes(String(key)))
    .map(({ key, name }) => html`<option value="${key}">${translated(name, language)}</option>`);
  const fields = html`
<label><span>${dimension}</span><select id="dimension" required>${options}</select></label>
<label><span>${height} (px)</span><input id="height" type="number" min="1" max="1000" required></label>
<label><span>${colour}</span><input id="colour" type="color"></label>
<label><span>${visible}</span><input id="visible" type="checkbox"></label>`;
  return dialogPage(request, fields, SCRIPT);
}

const SCRIPT = `
const field = (id) => document.getElementById(id);
const settings = () => getDialogArgument()[2].split("_XWSep_");
function ask() {
  document.title = getDialogArgument()[0];
  const [, height, colour, , , visible] = settings();
  field("height").value = height;
  field("colour").value = "#" + colour;
  field("visible").checked = visible === "1";
}
function answer(button) {
  const colour = field("colour").value.slice(1).toUpperCase();
  const [, , , picture, isFitted] = settings();
  const band = ["", field("height").value, colour, picture, isFitted, Number(field("visible").checked)];
  setDialogReturnValue([...band, field("dimension").value].join("_XWSep_"));
  closeDialog(button);
}`;
