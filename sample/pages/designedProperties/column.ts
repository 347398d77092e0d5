/** The properties of a table's column in the designer, or of a row: one has an indicator, another a formula. */
import { NFT_Calculated } from '../../../src/webclient/table/model/codes';
import { tableIdOf } from '../../designer/componentIds';
import { languageOf } from '../../server/language';
import { Finished, html, lines, script } from '../../server/markup';
import { type Answer, notFound, type PageRequest } from '../../server/request';
import { FORMULA_SCRIPT, formulaFields } from '../columnDialogs/formula';
import { designedPage, field } from './page';

export function columnPage(request: PageRequest): Answer {
  const { texts } = languageOf(request);
  const totals = [texts[448], texts[129], texts[130], texts[131], texts[366]];
  const options = totals.map((name, key) => html`<option value="${key}">${name}</option>`);
  const hasValues = request.query.has('nInd') && request.form.get('compID')?.startsWith('155_');
  const total = html`<select id="total" onchange="send('ColTotal', this.value)">${options}</select>`;
  const fill = script`function fill({ nTotalType }) {
  const total = document.getElementById("total");
  if (total) total.value = nTotalType;
}`;
  return propertiesOf(request, hasValues ? field(texts[106], total) : html``, fill);
}

export function calculatedPage(request: PageRequest): Answer {
  const language = languageOf(request);
  const isRow = request.query.has('nRow');
  const remove = html`<p><button type="button" id="remove" onclick="send('DelCol', ''); parent.closePropsLayout('Refresh')">${language.texts[85]}</button></p>`;
  const fields = html`<form onchange="calculate(event)" onsubmit="event.preventDefault()">${formulaFields(language)}</form>
${isRow ? undefined : remove}`;
  const [word, operands] = isRow ? ['CalcRow', 'calrow'] : ['CalcCol', 'calcolumn'];
  const fill = script`function fill({ sFormula, sFormat }) {
  field("format").value = sFormat;
  const remove = document.getElementById("remove");
  const isNeeded = ({ nId, nType, sFormula }) => nType === ${NFT_Calculated} && nId !== id && [")", "\t"].some((end) => sFormula.includes("{(" + id + end));
  if (remove) remove.hidden = Object.values(owner().aColumns).some(isNeeded);
  showFormula(sFormula, owner()._getInfoWindow(${operands}, id), dashboard.aCompsInfo.SYNC.Variables ?? []);
}
async function calculate({ target }) {
  if (target.id === "operands" || !field("formula").reportValidity()) return;
  const formula = await readFormula();
  if (formula === undefined) return;
  const { sName, bCalcPiv } = subject();
  const name = plainName(title ?? sName);
  send(${word}, calculation(name, formula, field("format").value, Number(bCalcPiv ?? 0)));
}`;
  return propertiesOf(request, fields, lines([new Finished(FORMULA_SCRIPT), fill]));
}

/** The script has `fill`, which shows the settings of the column or row. */
function propertiesOf(request: PageRequest, fields: Finished, filling: Finished): Answer {
  const { texts } = languageOf(request);
  const table = request.form.get('compID') ?? '';
  const isRow = request.query.has('nRow');
  const id = Number(request.query.get(isRow ? 'nRow' : 'nCol'));
  if (!/^(?:82|155)_\d+$/.test(table) || !id) return notFound;
  const body = html`${field(texts[74], html`<input id="name" onchange="rename(this.value)">`)}${fields}`;
  const common = script`
const table = ${table};
const id = ${id};
const owner = () => dashboard.oEASJovrelTable[${tableIdOf(table)}];
const subject = () => owner()[${isRow ? 'aRows' : 'aColumns'}][id];
/** Until the dashboard has loaded again, only this page knows it. */
let title;
function ask() {
  document.getElementById("name").value = dashboard.getMultLanFrase(subject().sName).replace(/_XWEnter_|<br>/gi, " ");
  fill(subject());
}
function send(word, value) { change(table, word, id + "_XWSep_" + value, 1); }
function rename(name) {
  title = name;
  send(${isRow ? 'RowTitle' : 'ColTitle'}, name);
  parent.objWDDialog.title = parent.objWDDialog.title.replace(/ - .*/s, () => " - " + name);
}`;
  return designedPage(request, body, lines([filling, common]));
}
