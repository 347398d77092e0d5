/** The dialogs about a new dashboard: what it begins with, and how it is called when it is first saved. */
import { sales } from '../../business/cube';
import { groups } from '../../dashboards/dashboardList';
import { type Design, savedDesigns } from '../../designer/design';
import { pictureOf } from '../../designer/picture';
import { groupIn, layouts, templates } from '../../designer/templates';
import { languageOf, translated } from '../../server/language';
import { type Finished, html, script } from '../../server/markup';
import type { PageRequest } from '../../server/request';
import { dialogPage } from '../dialog';

/**
 * The values for layout and template are positions in `layouts` and `templates`, so the first
 * template answers as 0. Reordering either array changes what a given number means to whoever
 * receives the answer.
 */
export function newDashboardPage(request: PageRequest): Finished {
  const language = languageOf(request);
  const { texts } = language;
  // Each template is drawn on the first layout with its own components laid over it, so the
  // pictures stay the same whichever size is picked below. The first radio button is checked from
  // the start, which gives `template.value` in `answer` a value even if nobody touches the choice.
  const looks = templates.map(
    ({ name, components }, index) => html`
<label><input type="radio" name="template" value="${index}"${index === 0 ? html` checked` : undefined}>${pictureOf({ ...layouts[0], components } as Design)}${translated(name, language)}</label>`,
  );
  const sizes = layouts.map(({ name }, index) => html`<option value="${index}">${translated(name, language)}</option>`);
  const fields = html`<style>
fieldset { display: grid; grid-template-columns: 1fr 1fr; gap: 16px; margin: 16px 0; padding: 0; border: 0; }
legend { margin-bottom: 8px; padding: 0; }
fieldset label { flex-direction: column; margin: 0; padding: 12px; border: 1px solid var(--line); border-radius: 10px; cursor: pointer; }
fieldset label:has(:checked) { border-color: var(--accent); background: var(--selected); }
fieldset label:has(:focus-visible) { box-shadow: var(--focus); }
fieldset input { position: absolute; opacity: 0; }
svg { width: 100%; border: 1px solid var(--line-soft); }
</style>
<label><span>${texts[169]}</span><select name="cube"><option value="${sales.key}">${translated(sales.name, language)}</option></select></label>
<label><span>${texts[289]}</span><select name="layout">${sizes}</select></label>
<fieldset><legend>${texts[570]}</legend>${looks}</fieldset>`;
  // Values stand here without quotes because `script` writes them as literals; a missing group key
  // becomes an empty text, not null. `ask` fits the dialog to the height of its content, and
  // `answer` hands the group and the three choices to the page around it.
  const end = script`
function ask() { parent.objWDDialog.fit(innerWidth, document.body.scrollHeight); }
function answer() {
  const { cube, template, layout } = document.forms[0].elements;
  parent.callbackAddNewStage(${request.query.get('dashsgroupkey') ?? ''}, cube.value, template.value, layout.value);
}`;
  return dialogPage(request, fields, end.text);
}

export function dashboardNamePage(request: PageRequest): Finished {
  const language = languageOf(request);
  const { texts } = language;
  // Groups count from 1 here while array positions count from 0, hence the `index + 1` below: the
  // first group has the value 1. If no group matches, no option is marked and the browser
  // preselects the first.
  const chosen = groupIn(request.query.get('dashsgroupkey') ?? '');
  const choices = groups().map(
    ({ name }, index) =>
      html`<option value="${index + 1}"${index + 1 === chosen ? html` selected` : undefined}>${translated(name, language)}</option>`,
  );
  const fields = html`<label><span>${texts[74]}</span><input name="title" required autofocus></label>
<label><span>${texts[679]}</span><select name="group">${choices}</select></label>`;
  // One text per saved design, group first: a design "Ventas" in group 2 gives "2 Ventas". The
  // client's check builds the same text from its two fields, so both must keep the same order and
  // the single space.
  const taken = savedDesigns().map(({ group, design }) => `${group} ${design.name}`);
  // The check runs on both fields, since changing the group can cause or resolve a clash as much
  // as typing can. An empty message makes the title valid again. The answer is one text of three
  // parts, the last of them empty: "Ventas" in group 2 becomes "Ventas_XWSNewStg_2_XWSNewStg_".
  const end = script`
const taken = ${taken};
function ask() {
  const { title, group } = document.forms[0].elements;
  const check = () => title.setCustomValidity(taken.includes(group.value + " " + title.value.trim()) ? ${texts[780]} : "");
  title.oninput = group.onchange = check;
}
function answer(button) {
  const { title, group } = document.forms[0].elements;
  setDialogReturnValue([title.value.trim(), group.value, ""].join("_XWSNewStg_"));
  closeDialog(button);
}`;
  return dialogPage(request, fields, end.text);
}
