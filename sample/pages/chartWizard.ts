/**
 * The chart wizard: the client sends a chart's settings, and gets a window that changes them. It has as few fields as
 * its answers need: the title, what each series looks like, and one of the effects.
 */
import { languageOf } from '../server/language';
import { type Finished, html } from '../server/markup';
import type { PageRequest } from '../server/request';
import { dialogPage } from './dialog';

let settings = '';

/** The page that has sent them says which part is to open. */
export function chartSettingsReceived({ form }: PageRequest): Finished {
  settings = form.get('chart_source') ?? '';
  return html`<!DOCTYPE html>
<html><head><meta charset="utf-8"><title>Chart</title></head><body><script>
const part = parent.ShowWizardPart || "";
const address = part.includes("chartColors") ? "graf_colors.php" : "graf_properties.php" + part;
parent.open(new URL(address, parent.jsDir || parent.location), "_blank", "width=450,height=500");
</script></body></html>`;
}

export function chartWizardPage(request: PageRequest): Finished {
  const { 305: title, 342: transparency } = languageOf(request).texts;
  const isForEffects = request.query.get('ShowWizardPart') === 'efectos';
  const isForColours = request.path.includes('colors');
  const general = html`<label><span>${title}</span><input id="title"></label>`;
  const effects = html`<label><span>${transparency}</span><input type="checkbox" id="transparency"></label>`;
  const fields = html`
<input type="hidden" id="settings" value="${settings}">
${isForEffects ? effects : html`${isForColours ? undefined : general}<div id="series"></div>`}`;
  return dialogPage(request, fields, SCRIPT);
}

const SCRIPT = `
const field = (id) => document.getElementById(id);
const [SERIES, NAME, TITLE] = ["*SerSEP*", "_Name_", /(?<=_F_)(.*?)(?=_TitSup_)/];
const [COLOUR, LABELS, TRANSPARENCY] = [1, 8, 20];

/** Red stands in the lowest byte. */
const swapped = (hex) => hex.match(/../g).reverse().join("");
const shown = (colour) => "#" + swapped(Number(colour).toString(16).padStart(6, "0"));
const stored = (colour) => String(parseInt(swapped(colour.slice(1)), 16));

function ask() {
  const [general, series] = field("settings").value.split(/[|](?:GENERAL|SERIES)[|]/);
  document.title = ML[100];
  if (field("title")) field("title").value = TITLE.exec(general)[0];
  const effects = general.split("_TitIzq_")[1].split("_");
  if (field("transparency")) field("transparency").checked = effects[TRANSPARENCY] === "1";
  for (const text of field("series") ? series.split(SERIES) : []) {
    const [name, values] = text.split(NAME);
    const all = values.split("_");
    const row = document.createElement("label");
    const [caption, colour, labels] = ["span", "input", "input"].map((tag) => document.createElement(tag));
    caption.textContent = name;
    Object.assign(colour, { type: "color", value: shown(all[COLOUR]) });
    Object.assign(labels, { type: "checkbox", checked: all[LABELS] === "1", title: ML[267] });
    row.append(caption, colour, labels, ML[267]);
    field("series").append(row);
  }
}

function answer() {
  opener.applyChartWizardChanges(field("transparency") ? command() : changed());
  close();
}

function command() {
  return "CommandScsSemiTransparentColors|@|" + Number(field("transparency").checked);
}

function changed() {
  const [general, series, others] = field("settings").value.split(/[|](?:GENERAL|SERIES)[|]/);
  const rows = [...field("series").children];
  const all = series.split(SERIES).map((text, at) => {
    const [name, values] = text.split(NAME);
    const changed = values.split("_");
    const [colour, labels] = rows[at].querySelectorAll("input");
    changed[COLOUR] = stored(colour.value);
    changed[LABELS] = String(Number(labels.checked));
    return name + NAME + changed.join("_");
  });
  const titled = field("title") ? general.replace(TITLE, () => field("title").value) : general;
  return titled + "|GENERAL|" + all.join(SERIES) + "|SERIES|" + others;
}`;
