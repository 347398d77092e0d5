/**
 * The chart wizard: the client sends a chart's settings, and gets a window that changes them. It has as few fields as
 * its answers need: the title, what each series looks like, and one of the effects. Charts of reports have no menu for
 * their kind: here they do.
 */
import type { TextKey } from '../../src/webclient/common/texts/language';
import { chartKinds } from '../../src/webclient/data/catalogue/chartKinds';
import { languageOf } from '../server/language';
import { call, type Finished, html } from '../server/markup';
import type { PageRequest } from '../server/request';
import { dialogPage } from './dialog';
import { ownColoursPage } from './reports/charts/ownColours';
import { STORED_COLOURS } from './reports/charts/storedColours';

/**
 * Both variables carry what was sent from one request to the next: chartSettingsReceived fills
 * them, and chartWizardPage reads them when the window opens. So the settings have to arrive
 * before the window is asked for, and the last ones sent count.
 */
let settings = '';
let isOfReport = false;

/** The page that has sent them says which part is to open. */
export function chartSettingsReceived({ form }: PageRequest): Finished {
  // A missing field gives null and an empty one a text, so a report is known by the field being
  // there, whatever its value.
  const elements = form.get('chart_pivote');
  isOfReport = elements !== null;
  settings = (form.get('chart_source') ?? '').replace('|Report|', '');
  if (isOfReport) {
    const isForColours = elements === 'GraphPropertiesForUserColors';
    const open = call(isForColours ? 'parent.GraphPropertiesForUserColors' : 'parent.GraphProperties', null, true);
    return html`<!DOCTYPE html><html><head><title>Chart</title></head><body><script>${open}</script></body></html>`;
  }
  // Charts outside reports have the window opened by this script, which runs in a frame of the
  // client's page. Whatever the part says is put behind "graf_properties.php", unless it is about
  // colours: that address is recognised by "colors" in its path. The address is resolved against
  // the client's script folder, or else its location.
  return html`<!DOCTYPE html>
<html><head><meta charset="utf-8"><title>Chart</title></head><body><script>
const part = parent.ShowWizardPart || "";
const address = part.includes("chartColors") ? "graf_colors.php" : "graf_properties.php" + part;
parent.open(new URL(address, parent.jsDir || parent.location), "_blank", "width=450,height=500");
</script></body></html>`;
}

export function chartWizardPage(request: PageRequest): Finished {
  const { texts } = languageOf(request);
  const { 305: title, 342: transparency } = texts;
  const isForEffects = request.query.get('ShowWizardPart') === 'efectos';
  const isForColours = request.path.includes('colors');
  // Colours of a report have a page of their own. Other colours go on below and get the list of
  // series without the general fields.
  if (isForColours && isOfReport) return ownColoursPage(request, settings);
  const kinds = chartKinds.map(({ key, text }) => html`<option value="${key}">${texts[text as TextKey]}</option>`);
  // Left out where the chart isn't a report's. The script then finds no such field and leaves the
  // kind as it was.
  const kind = isOfReport
    ? html`<label><span>${texts.Chart}</span><select id="kind">${kinds}</select></label>`
    : undefined;
  const general = html`<label><span>${title}</span><input id="title"></label>${kind}`;
  const effects = html`<label><span>${transparency}</span><input type="checkbox" id="transparency"></label>`;
  // The script goes by which fields are there, so leaving one out also changes the answer: with
  // the transparency box it is a short command, without it the whole settings. The hidden field
  // keeps the settings as they came, for the answer to be built from.
  const fields = html`
<input type="hidden" id="settings" value="${settings}">
${isForEffects ? effects : html`${isForColours ? undefined : general}<div id="series"></div>`}`;
  return dialogPage(request, fields, SCRIPT);
}

/**
 * Settings are one text: the general part, "|GENERAL|", the series, "|SERIES|" and the rest. ask()
 * shows a few of the values, and changed() splits the same text again and replaces just those, so
 * the others go back untouched. Values are found by their place between underscores, and the rows
 * on the page must keep the order of the series, as they are matched by index. A new kind replaces
 * what stands before the "@" of each marker: "3@7" becomes "5@7" for kind 5. The title is put in
 * by a function, so that a "$" in it isn't read as a replacement pattern.
 */
const SCRIPT = `
const field = (id) => document.getElementById(id);
const SERIES = "*SerSEP*";
const NAME = "_Name_";
const TITLE = /(?<=_F_)(.*?)(?=_TitSup_)/;
const COLOUR = 1;
const MARKER = 4;
const LABELS = 8;
const TRANSPARENCY = 20;
const KIND = 21;
/** A report names the element behind the series. */
const ELEMENT = "_#ID#_";
${STORED_COLOURS}
const settingsIn = (general) => general.split("_TitIzq_")[1].split("_");

function ask() {
  const [general, series] = field("settings").value.split(/[|](?:GENERAL|SERIES)[|]/);
  document.title = ML[100];
  if (field("title")) field("title").value = TITLE.exec(general)[0];
  const effects = settingsIn(general);
  if (field("kind")) field("kind").value = effects[KIND];
  if (field("transparency")) field("transparency").checked = effects[TRANSPARENCY] === "1";
  for (const text of field("series") && series ? series.split(SERIES) : []) {
    const [name, values] = text.split(NAME);
    const all = values.split("_");
    const row = document.createElement("label");
    const [caption, colour, labels] = ["span", "input", "input"].map((tag) => document.createElement(tag));
    [caption.textContent] = name.split(ELEMENT);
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
  const effects = settingsIn(general);
  const kind = field("kind")?.value;
  const isOtherKind = Boolean(kind) && kind !== effects[KIND];
  const all = (series ? series.split(SERIES) : []).map((text, at) => {
    const [name, values] = text.split(NAME);
    const changed = values.split("_");
    const [colour, labels] = rows[at].querySelectorAll("input");
    changed[COLOUR] = stored(colour.value);
    if (isOtherKind) changed[MARKER] = changed[MARKER].replace(/^[^@]*/, kind);
    changed[LABELS] = String(Number(labels.checked));
    return name + NAME + changed.join("_");
  });
  let titled = field("title") ? general.replace(TITLE, () => field("title").value) : general;
  if (isOtherKind) titled = titled.split("_TitIzq_")[0] + "_TitIzq_" + effects.with(KIND, kind).join("_");
  return titled + "|GENERAL|" + all.join(SERIES) + "|SERIES|" + others;
}`;
