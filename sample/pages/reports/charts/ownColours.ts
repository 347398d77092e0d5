/** The colours that a chart of a report has in place of those of its series. */
import { type Finished, html } from '../../../server/markup';
import type { PageRequest } from '../../../server/request';
import { dialogPage } from '../../dialog';
import { STORED_COLOURS } from './storedColours';

export function ownColoursPage(request: PageRequest, settings: string): Finished {
  const fields = html`<input type="hidden" id="settings" value="${settings}"><div id="colours"></div>`;
  return dialogPage(request, fields, SCRIPT);
}

const SCRIPT = `
${STORED_COLOURS}
const colours = () => document.getElementById("colours");
function ask() {
  document.title = ML[104];
  const [general, series] = document.getElementById("settings").value.split(/[|](?:GENERAL|SERIES)[|]/);
  const [own] = general.split("_TitIzq_")[1].split("_")[3].split("|UserColors|");
  const chosen = own.split("@")[1]?.split(",") ?? [];
  for (const [at, serie] of (series ? series.split("*SerSEP*") : []).entries()) {
    const [name, values] = serie.split("_Name_");
    const row = document.createElement("label");
    const caption = Object.assign(document.createElement("span"), { textContent: name.split("_#ID#_")[0] });
    const colour = Object.assign(document.createElement("input"), { type: "color", value: shown(chosen[at] ?? values.split("_")[1]) });
    row.append(caption, colour);
    colours().append(row);
  }
}
/** Before the colours, which of them count. */
function answer() {
  const all = [...colours().querySelectorAll("input")].map(({ value }) => stored(value));
  opener.applyChartWizardChanges("UserColors|@|" + all.map(() => 1) + "@" + all);
  close();
}`;
