/** Pages that ask what a new component is to show. They end with its value: type, box and what was chosen. */
import { sales, target } from '../business/cube';
import { periodKinds } from '../business/periods';
import { tableTemplates } from '../designer/tableTemplates';
import { type Language, languageOf, translated } from '../server/language';
import { type Finished, html, script } from '../server/markup';
import type { PageRequest } from '../server/request';
import { pictureChoices } from './designerDialogs/pictures';
import { dialogPage } from './dialog';

/**
 * The order of the questions is the order in the answer: dimension, indicators, template.
 */
export function newTablePage(request: PageRequest): Finished {
  const language = languageOf(request);
  // The empty key stands first, so the select starts without a template. If tableTemplates() gives
  // none, the list has just this one entry, and the question is left out below.
  const templates = [{ key: '', name: language.texts[245] }, ...tableTemplates()];
  const template = html`<label><span>${language.texts[570]}</span>${choices('template', templates, language)}</label>`;
  const fields = html`${dimensions(language)}${severalIndicators(language)}${templates.length > 1 ? template : undefined}`;
  return wizard(request, fields, { type: 155, width: 460, height: 240 });
}

/**
 * The kind is asked last and so ends the answer. Its keys, barSide or line, go into the answer,
 * while the translated names are only shown.
 */
export function newChartPage(request: PageRequest): Finished {
  const language = languageOf(request);
  const { 218: lines, 219: bars } = language.texts;
  const kinds = [
    { key: 'barSide', name: bars },
    { key: 'line', name: lines },
  ];
  const fields = html`${dimensions(language)}${severalIndicators(language)}`;
  const kind = html`<label><span>${language.texts.Chart}</span>${choices('kind', kinds, language)}</label>`;
  return wizard(request, html`${fields}${kind}`, { type: 170, width: 440, height: 240 });
}

/**
 * With one question, the answer has a single extra after the box, such as 11_12 for two ticked
 * indicators.
 */
export function newGaugePage(request: PageRequest): Finished {
  return wizard(request, severalIndicators(languageOf(request)), { type: 175, width: 300, height: 165 });
}

/** A value, and what would be all of it. */
export function newProgressBarPage(request: PageRequest): Finished {
  const language = languageOf(request);
  return wizard(request, progressFields(language), { type: 100, width: 300, height: 82 });
}

export function newBannerPage(request: PageRequest): Finished {
  return wizard(request, severalIndicators(languageOf(request)), { type: 104, width: 460, height: 36 });
}

export function newPeriodFilterPage(request: PageRequest): Finished {
  const language = languageOf(request);
  const fields = html`<label><span>${language.texts[83]}</span>${choices('kind', periodKinds, language)}</label>`;
  return wizard(request, fields, { type: 120, width: 180, height: 30 });
}

export function newMapPage(request: PageRequest): Finished {
  return wizard(request, indicators(languageOf(request)), { type: 180, width: 460, height: 400 });
}

export function newValuePage(request: PageRequest): Finished {
  return wizard(request, indicators(languageOf(request)), { type: 115, width: 210, height: 90 });
}

export function newFilterPage(request: PageRequest): Finished {
  return wizard(request, dimensions(languageOf(request)), { type: 140, width: 220, height: 30 });
}

export function newPicturePage(request: PageRequest): Finished {
  // These choices need form fields with names of their own, because the wizard reads nothing but
  // the form's data.
  return wizard(request, pictureChoices(), { type: 20, width: 120, height: 120 });
}

export function newTextPage(request: PageRequest): Finished {
  const label = languageOf(request).texts[715];
  // The name is needed: form data leaves out inputs without one. The text may have commas, which
  // the wizard replaces before it joins the answer.
  const fields = html`<label><span>${label}</span><input name="text" required autofocus></label>`;
  return wizard(request, fields, { type: 10, width: 300, height: 40 });
}

/**
 * What is fixed for each kind of component. The type opens the answer; width and height serve
 * twice, to centre the box on the dashboard and as part of the box itself.
 */
interface NewBox {
  type: number;
  width: number;
  height: number;
}

/** Several choices for one question are joined by "_". The window is as high as its questions. */
function wizard(request: PageRequest, fields: Finished, { type, width, height }: NewBox): Finished {
  // The numbers are filled in on the server, the rest runs in the browser. The Set names each
  // question once, in the order of the page, and getAll collects its values: ticks 11 and 12
  // become the one extra 11_12. Commas within a value are replaced by parent.XWComa, since the
  // last join() separates the parts by commas and a stray one would shift those after it. A table
  // thus ends as 155, its place, 460, 240, then the extras.
  const end = script`
function ask() { parent.objWDDialog.fit(innerWidth, document.body.scrollHeight); }
function answer() {
  const chosen = new FormData(document.forms[0]);
  const extras = [...new Set(chosen.keys())].map((name) => chosen.getAll(name).join("_").replaceAll(",", parent.XWComa));
  const box = [...parent.getXYCenterDashboard(${width}, ${height}), ${width}, ${height}];
  parent.AddNewWDComp([${type}, ...box, ...extras].join());
}`;
  // dialogPage gets its script as a plain string, as from the other dialogs, hence end.text.
  return dialogPage(request, html`${look}${fields}`, end.text);
}

/**
 * For components that show exactly one indicator; it has the same field name as the tick boxes of
 * severalIndicators.
 */
function indicators(language: Language): Finished {
  const label = language.texts[95];
  return html`<label><span>${label}</span>${choices('indicator', sales.indicators, language)}</label>`;
}

function progressFields(language: Language): Finished {
  const label = language.texts[95];
  const value = sales.indicators;
  // The target comes first so that the select starts with it as the whole. The filter keeps it
  // from being listed twice, and it is offered even if the cube's indicators don't include it.
  const whole = [target, ...sales.indicators.filter((each) => each !== target)];
  return html`<label><span>${label} 1</span>${choices('value', value, language)}</label>
<label><span>${label} 2</span>${choices('whole', whole, language)}</label>`;
}

function severalIndicators(language: Language): Finished {
  // All boxes share one name, which lets the wizard join them into one extra. The first is ticked
  // from the start, so an untouched form still names an indicator.
  const ticks = sales.indicators.map(
    ({ key, name }, index) =>
      html`<label><input type="checkbox" name="indicator" value="${key}"${index === 0 ? html` checked` : undefined}>${translated(name, language)}</label>`,
  );
  return html`<fieldset><legend>${language.texts[95]}</legend>${ticks}</fieldset>`;
}

function dimensions(language: Language): Finished {
  const label = language.texts[354];
  return html`<label><span>${label}</span>${choices('dimension', sales.dimensions, language)}</label>`;
}

/**
 * No option is marked as selected, so the browser takes the first: callers put their default at
 * the top. The name becomes the field's key in the form data.
 */
function choices(name: string, all: readonly { key: number | string; name: string }[], language: Language): Finished {
  const options = all.map((each) => html`<option value="${each.key}">${translated(each.name, language)}</option>`);
  return html`<select name="${name}">${options}</select>`;
}

/**
 * Floating takes the legend out of the fieldset's border, which then runs unbroken above it; the
 * clear puts the first tick box on a line below.
 */
const look = html`<style>
fieldset { margin: 0 0 16px; padding: 12px 0 0; border: 0; border-top: 1px solid var(--line-soft); }
legend { float: left; margin-bottom: 8px; padding: 0; font-weight: 700; }
legend + label { clear: both; }
</style>`;
