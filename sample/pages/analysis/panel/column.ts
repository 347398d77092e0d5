/** The properties of a column of an analysis: how its rows are ordered, what its values are seen as, and how they look. */

import type { TextKey } from '../../../../src/webclient/common/texts/language';
import { columnFunctions } from '../../../../src/webclient/data/catalogue/columnFunctions';
import { type Language, languageOf } from '../../../server/language';
import { type Finished, html } from '../../../server/markup';
import type { PageRequest } from '../../../server/request';
import { numberScript } from '../../dialog';
import { choices, propertiesPage, type Section } from './page';

/** Functions with members that are chosen in a second list. */
const GROUPS = ['128', '132', '133', '825'];

/**
 * Uses the same SCRIPT as the page for values. That works because fill passes over lists that
 * aren't on the page, and only this one has cmbOrderByKey.
 */
export function dimensionPropertiesPage(request: PageRequest): Finished {
  const { texts } = languageOf(request);
  const show = html`<form id="frmShow">${order(texts, true)}</form>`;
  return propertiesPage(request, [{ id: 'accShow', title: texts[125], fields: show }, colours(texts)], SCRIPT);
}

/**
 * Field ids and option values are a contract with SCRIPT: fill selects by them what the column
 * has, and the handlers send them on as commands.
 */
export function valuePropertiesPage(request: PageRequest): Finished {
  const { texts } = languageOf(request);
  const textOf = ({ text }: { text: number | string }) => texts[text as TextKey];
  // Functions without members can be chosen directly. Of those with members, only the GROUPS and
  // "11" are let in; the others are left out along with their members.
  const single = columnFunctions.filter(({ key, members }) => !members || GROUPS.includes(key) || key === '11');
  const grouped = single.flatMap(({ members }) => (Array.isArray(members) ? members : []));
  // The place in the list is the option's value and goes out as "TOT,0" to "TOT,4". Reordering the
  // texts would change what each choice does.
  const totals = [texts[448], texts[129], texts[130], texts[131], texts[366]];
  // Numbered by place like the totals, and in the same order as VISIBILITIES of the drop bar.
  // showRows relies on number 3, texts[336], being the rule that takes a limit.
  const rules = [texts[333], texts[334], texts[335], texts[336], texts[337], texts[338]];
  // The first list goes through seeAs, because a group's key has to be turned into a member's. The
  // second holds members already and runs "SEE," with their keys. Members of "11" are kept out of
  // it, since seeAs sends "11,0" for that one.
  const show = html`${numberScript}<style>form:not(:has(#cmbShowAs > :is(${GROUPS.map((key) => `[value="${key}"]`)}):checked)) > .second { display: none; }</style>
<form id="frmShow">
${order(texts, false)}
<label><span>${texts[123]}</span>${choices(
    'cmbShowAs',
    'seeAs()',
    single.map((each) => [each.key, textOf(each)]),
  )}</label>
<label class="second"><span></span>${choices(
    'cmbShowAs2',
    "run('SEE,' + this.value)",
    grouped.filter(({ key }) => !key.startsWith('11-')).map((each) => [each.key, textOf(each)]),
  )}</label>
<label><span>${texts[106]}</span>${choices('cmbTotal', "run('TOT,' + this.value)", [...totals.entries()])}</label>
<label><span>${texts[125]}</span>${choices('cmbVis', 'showRows()', [...rules.entries()])}</label>
<label><span>${texts[73]} &gt;</span><input inputmode="decimal" id="cmbVisCust" onchange="showRows()"></label>
<label><input type="checkbox" id="ckChart" onchange="run('GrafCol')">${texts[684]}</label></form>`;
  const dialog = (form: string, call: string, name: string) =>
    html`<p id="${form}"><button type="button" onclick="${call}">${name}…</button></p>`;
  // Kept as text and run at the click, so it asks for the column that is current then.
  const formats = 'parent.addDynProp(column().nId, 155, table()._getInfoWindow("dynprop"), table()._getVariables())';
  const sections = [
    { id: 'accShow', title: texts[125], fields: show },
    colours(texts),
    { id: 'AccFilter', title: texts[654], fields: dialog('frmFilter', 'filter()', texts[654]) },
    { id: 'accPer', title: texts[83], fields: dialog('frmPer', 'choosePeriod()', texts[83]) },
    { id: 'accDyn', title: texts[423], fields: dialog('tbDyn', formats, texts[423]) },
    { id: 'accBUp', title: 'Bubble Up', fields: dialog('frmBUp', 'parent.BubbleUp(column().nId)', 'Bubble Up') },
  ];
  return propertiesPage(request, sections, SCRIPT);
}

/**
 * For a dimension the rows can also be ordered by key, which needs the second list. Without it the
 * command is built as if its value were 0.
 */
function order(texts: Language['texts'], hasKeys: boolean): Finished {
  // Packs both choices into one number: ascending and descending give Order0 and Order1, and by
  // key Order2 and Order3. Descending by key is 2 - 1 + 2 * 1 = 3. The subtraction and the product
  // turn the texts of the lists into numbers, so the plus between them adds.
  const change = "run('Order' + (field('cmbOrder').value - 1 + 2 * (field('cmbOrderByKey')?.value ?? 0)))";
  // The values match fill: 0 if the table is ordered by another column, otherwise 1, plus 1 if it
  // is descending. Choosing 0 runs no command.
  const directions = [
    [0, texts[245]],
    [1, texts[280]],
    [2, texts[281]],
  ] as const;
  const subjects = [
    [0, texts[74]],
    [1, texts[282]],
  ] as const;
  // Changing the subject sends something only once a direction is chosen; without one the command
  // would count from -1.
  return html`<label><span>${texts[279]}</span>${choices('cmbOrder', `if (this.value > 0) ${change}`, directions)}</label>
${hasKeys ? html`<label><span></span>${choices('cmbOrderByKey', `if (field('cmbOrder').value > 0) ${change}`, subjects)}</label>` : undefined}`;
}

/**
 * The checkbox only switches the button on and off. The colours themselves are chosen in the
 * parent's dialog, and fill ticks the box if the column's Colors isn't null.
 */
function colours(texts: Language['texts']): Section {
  const fields = html`<form id="frmColors">
<label><input type="checkbox" id="ckColor" onchange="ckColorClick()">${texts[276]}</label>
<button type="button" id="colours" onclick="parent.ColorsCol(column().nId)">${texts[340]}…</button></form>`;
  return { id: 'accColors', title: texts[340], fields };
}

/**
 * In the browser GROUPS is an object from member to group, not the list above. fill uses it to
 * select the group in the first list and the member in the second; a function outside the groups
 * stands for itself. In showRows, rule 3 with an empty limit only moves the focus, and a limit
 * that typedNumber gives no value for sends nothing. For column 4 and a limit of 1000 the command
 * is "4,3,2@1000@0@0@1@0@0".
 */
const SCRIPT = `
const GROUPS = ${JSON.stringify(Object.fromEntries(groupsByMember()))};
function fill() {
  const { nId, nMask, nTotalType, nVisibility, bPlotted, Colors, PersonalizedFilterValue } = column();
  const { nIdOrder, bOrderDesc, bOrderByKey } = table();
  const values = {
    cmbOrder: nIdOrder === nId ? 1 + Number(bOrderDesc) : 0,
    cmbOrderByKey: Number(bOrderByKey),
    cmbShowAs: GROUPS[nMask] ?? nMask,
    cmbShowAs2: nMask,
    cmbTotal: nTotalType,
    cmbVis: nVisibility,
    ...(field("cmbVisCust") && { cmbVisCust: shownNumber(PersonalizedFilterValue) }),
  };
  for (const [id, value] of Object.entries(values)) if (field(id)) field(id).value = value;
  if (field("ckChart")) field("ckChart").checked = bPlotted;
  field("ckColor").checked = Colors !== null;
  ckColorClick();
}
function ckColorClick() { field("colours").disabled = !field("ckColor").checked; }
function filter() {
  const { nId, nKey, sLevels, sFilter } = column();
  const text = ["XWMULT," + parent.nCube + "," + nKey + ",", "", sLevels, parent.replaceTextForFilter(sFilter, false)];
  parent.SetFilter(nId, text.join("|"), "ColumnFilter", parent.nCube);
}
function choosePeriod() {
  const lists = ["aPeriodDescs", "aPeriodKeys", "aPeriodFormats", "aPeriodCatVars"].map((name) => parent[name][parent.nCube]);
  const { nId, indicatorCubeKey, nPerWiz, bUseOnlyIniDate } = column();
  parent.ColPerDialog(nId, column()._arrPeriods(), ...lists, indicatorCubeKey, nPerWiz, "", "", false, false, bUseOnlyIniDate);
}
/** A group stands for its first member, until the second list says which. */
function seeAs() {
  const chosen = field("cmbShowAs").value;
  const [first] = Object.entries(GROUPS).find(([, group]) => group === chosen) ?? [];
  run("SEE," + (first ?? (chosen === "11" ? "11,0" : chosen)));
}
function showRows() {
  const rule = field("cmbVis").value;
  const limit = field("cmbVisCust");
  if (rule !== "3") run("VDynProp_" + rule);
  else if (limit.value === "") limit.focus();
  else {
    const value = typedNumber(limit);
    if (value !== undefined) table()._easdrop("Visibility", column().nId + ",3,2@" + value + "@0@0@1@0@0");
  }
}`;

/**
 * Turns the catalogue round, so that a member's key finds its group. SCRIPT calls this while the
 * module loads, which works because function declarations are hoisted; GROUPS is a constant and
 * has to stay above SCRIPT.
 */
function groupsByMember(): [member: string, group: string][] {
  return columnFunctions.flatMap(({ key, members }) =>
    GROUPS.includes(key) && Array.isArray(members) ? members.map((member): [string, string] => [member.key, key]) : [],
  );
}
