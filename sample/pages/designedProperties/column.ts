/** The properties of a table's column in the designer, or of a row that has an indicator. */
import { tableIdOf } from '../../designer/componentIds';
import { languageOf } from '../../server/language';
import { html, script } from '../../server/markup';
import { type Answer, notFound, type PageRequest } from '../../server/request';
import { designedPage, field } from './page';

export function columnPage(request: PageRequest): Answer {
  const { texts } = languageOf(request);
  const table = request.form.get('compID') ?? '';
  const isRow = request.query.has('nRow');
  const id = Number(request.query.get(isRow ? 'nRow' : 'nCol'));
  if (!/^(?:82|155)_\d+$/.test(table) || !id) return notFound;
  const totals = [texts[448], texts[129], texts[130], texts[131], texts[366]];
  const options = totals.map((name, key) => html`<option value="${key}">${name}</option>`);
  const hasValues = request.query.has('nInd') && table.startsWith('155_');
  const body = html`${field(texts[74], html`<input id="name" onchange="rename(this.value)">`)}
${hasValues ? field(texts[106], html`<select id="total" onchange="send('ColTotal', this.value)">${options}</select>`) : undefined}`;
  return designedPage(
    request,
    body,
    script`
const id = ${id};
function ask() {
  const { sName, nTotalType } = dashboard.oEASJovrelTable[${tableIdOf(table)}][${isRow ? 'aRows' : 'aColumns'}][id];
  document.getElementById("name").value = sName;
  const total = document.getElementById("total");
  if (total) total.value = nTotalType;
}
function send(word, value) { change(${table}, word, id + "_XWSep_" + value, 1); }
function rename(name) {
  send(${isRow ? 'RowTitle' : 'ColTitle'}, name);
  parent.objWDDialog.title = parent.objWDDialog.title.replace(/ - .*/s, () => " - " + name);
}`,
  );
}
