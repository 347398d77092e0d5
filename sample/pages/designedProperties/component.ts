/** The properties of a component in the designer: its name and place, and what it shows. */
import { sales } from '../../business/cube';
import { MONTHLY, periodKinds } from '../../business/periods';
import { typeOf } from '../../designer/componentIds';
import { componentWith, type DesignedBox, goOnWith } from '../../designer/design';
import { namesOfValues } from '../../designer/formulaNames';
import { indicatorsOf } from '../../designer/indicators';
import { nameOf } from '../../designer/metadata';
import { type Language, languageOf, translated } from '../../server/language';
import { Finished, globals, html, lines, script } from '../../server/markup';
import { type Answer, notFound, type PageRequest } from '../../server/request';
import { FORMULA_SCRIPT, formulaFields } from '../columnDialogs/formula';
import { CHART_SCRIPT, chartFields } from './chart';
import { HELD_CHOICES_SCRIPT } from './heldChoices';
import { designedPage, field, stageIn } from './page';
import { SLIDES_SCRIPT, slideFields } from './slides';

type Fields = (component: DesignedBox, language: Language) => Finished;

export function componentPage(request: PageRequest): Answer {
  const component = goOnWith(stageIn(request)) && componentWith(request.form.get('compID') ?? '');
  if (!component) return notFound;
  const language = languageOf(request);
  const { texts } = language;
  const { id, left, top, width, height } = component;
  const number = (name: string, label: string, value: number) =>
    field(label, html`<input type="number" name="${name}" value="${value}" onchange="place()">`);
  const type = typeOf(id);
  const body = html`${NAMED.includes(type) ? nameField(component, language) : undefined}
${fieldsOf[type]?.(component, language)}
<fieldset><legend>${texts[586]}</legend>
${number('bLeft', texts[478], left)}${number('bTop', texts[476], top)}
${number('bWidth', texts[592], width)}${number('bHeight', texts[587], height)}</fieldset>`;
  return designedPage(
    request,
    body,
    lines([
      globals({ aCompId: id.split('_').map(Number), stage: stageIn(request) }),
      new Finished(CHART_SCRIPT),
      new Finished(FORMULA_SCRIPT),
      SLIDES_SCRIPT,
      HELD_CHOICES_SCRIPT,
      SCRIPT,
    ]),
  );
}

/** Texts, progress bars, banners, values, tables, charts and maps. */
const NAMED = [10, 82, 100, 104, 115, 155, 170, 180];

function nameField(component: DesignedBox, language: Language): Finished {
  const { texts } = language;
  const label = typeOf(component.id) === 10 ? texts[715] : texts[74];
  return field(
    label,
    html`<input id="name" value="${translated(nameOf(component), language)}" onchange="rename(this.value)">`,
  );
}

const fieldsOf: Partial<Record<number, Fields>> = {
  82: (component, language) => (component.definition ? html`` : indicatorTicks(component, language)),
  100: bothIndicators,
  104: indicatorTicks,
  115: valueFields,
  120: ({ periodKey = MONTHLY }, language) =>
    choice(language.texts[83], 'PeriodKind', '', periodKinds, periodKey, language),
  140: dimensionField(1),
  155: (component, language) => html`${component.definition ? undefined : dimensionField(2)(component, language)}
<label class="tick"><input type="checkbox" id="total" onchange="send('SumRows', '')">${language.texts[106]}</label>`,
  170: (component, language) => html`${tableTick(component, language)}${chartFields(component, language)}`,
  171: chartFields,
  175: indicatorTicks,
  /** What a table feeds shows what that does. */
  180: (component, language) =>
    component.feeder
      ? html``
      : html`${indicatorField(component, language)}
${component.kind ? dimensionField(1)(component, language) : undefined}`,
  335: slideFields,
  176({ line = { thickness: 2, colour: '#d5dde8' } }, { texts }) {
    return html`${field(texts[289], html`<input type="number" id="thickness" min="1" max="20" value="${line.thickness}" onchange="draw()">`)}
${field(texts[270], html`<input type="color" id="colour" value="${line.colour}" onchange="draw()">`)}`;
  },
};

/** A hidden table can't be reached on the dashboard. */
function tableTick({ id }: DesignedBox, { texts }: Language): Finished {
  const table = componentWith(id.replace('170_', '155_'));
  if (!table) return html``;
  const change = script`send("ShowHideTable", "", 1, ${table.id})`;
  return html`<label class="tick"><input type="checkbox" onchange="${change.text}"${table.isHidden ? undefined : html` checked`}>${texts[386]}</label>`;
}

function indicatorField({ indicators: [shown = 11] = [] }: DesignedBox, language: Language): Finished {
  return choice(language.texts[95], 'Indicator', '', sales.indicators, shown, language);
}

/** An indicator, or a formula over other values. */
function valueFields(component: DesignedBox, language: Language): Finished {
  const { id, formula = '', format = '' } = component;
  const others = [...namesOfValues()].flatMap(([other, name]) => (other === id ? [] : name));
  return html`${indicatorField(component, language)}
<form id="calculation" data-formula="${formula}" data-format="${format}" data-others="${JSON.stringify(others)}" onchange="calculate(event)" onsubmit="event.preventDefault()" hidden>${formulaFields(language)}</form>`;
}

/** Of what shows several, a change of one sends them all. */
function indicatorTicks(component: DesignedBox, language: Language): Finished {
  const shown = indicatorsOf(component);
  const ticks = sales.indicators.map(
    (each) =>
      html`<label class="tick"><input type="checkbox" data-shown value="${each.key}" onchange="sendShown(this)"${shown.some(({ key }) => key === each.key) ? html` checked` : undefined}>${translated(each.name, language)}</label>`,
  );
  return html`<fieldset><legend>${language.texts[95]}</legend>${ticks}</fieldset>`;
}

function bothIndicators(component: DesignedBox, language: Language): Finished {
  const [value, whole = value] = indicatorsOf(component);
  const lists = [value, whole].map((shown, at) => {
    const options = sales.indicators.map(
      (each) =>
        html`<option value="${each.key}"${each.key === shown.key ? html` selected` : undefined}>${translated(each.name, language)}</option>`,
    );
    return field(
      `${language.texts[95]} ${at + 1}`,
      html`<select data-shown onchange="sendShown(this)">${options}</select>`,
    );
  });
  return html`${lists}`;
}

function dimensionField(otherwise: number): Fields {
  return ({ dimension = otherwise }, language) =>
    choice(language.texts[354], 'Dimension', `${sales.key},`, sales.dimensions, dimension, language);
}

function choice(
  label: string,
  command: string,
  prefix: string,
  all: readonly { key: number; name: string }[],
  chosen: number,
  language: Language,
): Finished {
  const options = all.map(
    ({ key, name }) =>
      html`<option value="${prefix}${key}"${key === chosen ? html` selected` : undefined}>${translated(name, language)}</option>`,
  );
  return field(label, html`<select id="${command}" onchange="send('${command}', this.value)">${options}</select>`);
}

/** By `aCompId` the client finds where to show a new box. The name shows on the dashboard and over this page; but for charts and maps, which are drawn again, and slide shows, which take along what they hold, the box changes at once. The table itself knows whether it has totals. */
const SCRIPT = script`
const component = aCompId.join("_");
function ask() {
  showWhatFits();
  showSlides();
  showCalculation();
  const total = document.getElementById("total");
  if (total) total.checked = dashboard.oEASJovrelTable["TD" + aCompId[1]].bShowTotal;
}
function showCalculation() {
  const form = document.getElementById("calculation");
  if (!form) return;
  const { formula, format, others } = form.dataset;
  form.hidden = !formula;
  if (!formula) return;
  document.getElementById("Indicator").value = ""; // each can be chosen
  document.getElementById("format").value = format;
  showFormula(formula, [], JSON.parse(others));
}
async function calculate({ target }) {
  if (target.id === "operands" || !document.getElementById("formula").reportValidity()) return;
  const formula = await readFormula();
  if (formula !== undefined) send("CalcCell", "0_XWSep_" + calculation("", formula, document.getElementById("format").value, 0));
}
function sendShown(changed) {
  const chosen = () => Array.from(document.querySelectorAll("select[data-shown], [data-shown]:checked"), ({ value }) => value);
  if (chosen().length === 0) changed.checked = true; // it shows something
  else send("Indicators", chosen().join("_"));
}
function send(option, value, shows = 1, target = component) {
  choices++;
  change(target, option, value, shows);
  if (shows) showChoicesWhenAnswered();
}
let sent;
function rename(name) {
  sent = name;
  send("Name", name);
}
/** The dashboard tells what holds. Who types the next name goes on. */
function showName({ [component]: name }) {
  showChoicesWhenAnswered();
  const field = document.getElementById("name");
  if (!field || name === undefined || (field === document.activeElement && field.value !== sent)) return;
  field.value = name;
  parent.objWDDialog.title = parent.objWDDialog.title.replace(/: .*/s, () => ": " + name);
}
function place() {
  const element = dashboard.document.getElementById(component);
  const present = element && [element.offsetLeft, element.offsetTop, element.offsetWidth, element.offsetHeight];
  const [left, top, width, height] = ["bLeft", "bTop", "bWidth", "bHeight"].map((name, at) => {
    const [field] = document.getElementsByName(name);
    const isLength = field.value !== "" && Number(field.value) >= (at < 2 ? 0 : 1);
    if (!isLength) field.value = present?.[at] ?? field.defaultValue;
    return Number(field.value);
  });
  const box = JSON.stringify([{ compID: component, left, top, width, height }]);
  if (!element || [170, 180, 335].includes(aCompId[0])) return send("multiselwizaction", box);
  Object.assign(element.style, { left: left + "px", top: top + "px", width: width + "px", height: height + "px" });
  dashboard.updateSizePositionInMD(left, top, width, height, component, true);
  dashboard.adjustComponentChildren(component, { divOrig: element }, "adjustmentsize");
  document.getElementsByName("bHeight")[0].value = parseInt(element.style.height); // a gauge has its own
  dashboard.selComponentUpdated();
  send("multiselwizaction", box, 0);
}
function draw() { send("editwizline", document.getElementById("thickness").value + "," + document.getElementById("colour").value); }`;
