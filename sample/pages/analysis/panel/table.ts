/** The properties of an analysis' table. */
import { languageOf } from '../../../server/language';
import { type Finished, html } from '../../../server/markup';
import type { PageRequest } from '../../../server/request';
import { numberScript } from '../../dialog';
import { propertiesPage } from './page';

export function tablePropertiesPage(request: PageRequest): Finished {
  const { texts } = languageOf(request);
  const dialog = (call: string, name: string) => html`<p><button type="button" onclick="${call}">${name}…</button></p>`;
  const show = html`<form id="frmShow"><label><input type="checkbox" id="ckShowTotal" onchange="table()._easdrop('SumRows', '')">${texts[106]}</label></form>`;
  const period = html`<form id="frmPer" onsubmit="event.preventDefault(); setMonths()">
<label><span>${texts[1008]}</span><input type="month" id="from" required></label>
<label><span>${texts[1009]}</span><input type="month" id="to" required></label>
<button type="submit">${texts[69]}</button></form>`;
  const ranges = html`${numberScript}<form id="frmCorte" onsubmit="event.preventDefault(); setRanges()">
<label><span>${texts[276]}</span><select id="ranged"></select></label>
<label><span>${texts[1009]}</span><input id="bounds" placeholder="10000; 20000"></label>
<button type="submit">${texts[69]}</button></form>`;
  const advanced = html`
<details id="accOrdC" name="advanced"><summary>${texts[398]}</summary>${dialog('parent.ColsOrder()', texts[398])}</details>
<details id="accOrd" name="advanced"><summary>${texts[395]}</summary>${dialog('parent.AdvOrder()', texts[395])}</details>
<details id="accPiv" name="advanced"><summary>${texts[408]}</summary>${dialog('parent.OrdColDPiv()', texts[408])}</details>
<details id="accCorte" name="advanced"><summary>${texts[508]}</summary>${ranges}</details>`;
  const sections = [
    { id: 'accShow', title: texts[125], fields: show },
    { id: 'AccFilter', title: texts[654], fields: dialog("parent.colAction('FilterTable')", texts[654]) },
    { id: 'accPer', title: texts[83], fields: period },
    { id: 'accAdvanced', title: texts.avanzado, fields: advanced },
  ];
  return propertiesPage(request, sections, SCRIPT);
}

const SCRIPT = `
function fill() {
  const { bShowTotal, dFechaIni, dFechaFin, sRanges } = table();
  field("ckShowTotal").checked = bShowTotal;
  field("from").value = dFechaIni.slice(0, 7);
  field("to").value = dFechaFin.slice(0, 7);
  const [ranged, bounds = ""] = sRanges.split("_XWSep_");
  const [ids, names] = ["colsidsind", "colsnamind"].map((question) => table()._getInfoWindow(question));
  field("ranged").append(...ids.map((id) => new Option(names[id], id, false, String(id) === ranged)));
  field("bounds").value = bounds.split("_").map(shownNumber).join("; ");
}
function setMonths() {
  const [from, to] = ["from", "to"].map((id) => field(id).value.replace("-", "") + "01");
  parent.EASParams("RangeDates", from + "_" + to);
}
function setRanges() {
  const bounds = typedNumbers(field("bounds"))?.sort((one, other) => one - other);
  if (bounds) parent.EASParams("Ranges", bounds.length > 0 ? [field("ranged").value, bounds.join("_"), 1].join("_XWSep_") : "");
}`;
