/** The dialog for formulas: of calculated columns and rows, and of rules that leave some of the rows. */
import { readExpression } from '../../../src/webclient/common/values/expressions';
import { type Language, languageOf } from '../../server/language';
import { type Finished, html } from '../../server/markup';
import { jsonReply, type PageRequest, type Reply } from '../../server/request';
import { dialogPage, NAME_SCRIPT, numberScript } from '../dialog';

/**
 * A title, lists of operands, variables, texts, the asking window, then what is there, whether it is a rule, a language.
 * Last, whether each column that members make has a value of its own, and how many dimensions make such columns.
 */
export function formulaPage(request: PageRequest): Finished {
  return formulaForm(request, SCRIPT);
}

/** The same in a window of the single-page layout. It asks the analysis around it, and changes it. */
export function formulaInLayoutPage(request: PageRequest): Finished {
  // The added script brings its own functions for the argument, the answer and closing, so the
  // same asking and answering work here too.
  return formulaForm(request, SCRIPT + LAYOUT_SCRIPT);
}

/** Whether a formula can be read, whatever its columns and variables are worth. */
export function formulaCheck({ query }: PageRequest): Reply {
  try {
    // Only whether this throws matters; the result is dropped. Names in brackets become 1 first,
    // so "{(5) Sales} * [Rate]" is read as "{(5) Sales} * 1", and whatever else the expression
    // asks for is worth 1 as well. So a name that doesn't exist passes here; `unknownIn` finds it
    // in the browser.
    readExpression((query.get('formula') ?? '').replace(/\[[^\]]*\]/g, '1'), () => () => 1);
    return jsonReply(true);
  } catch {
    return jsonReply(false);
  }
}

/** A formula, what it can refer to, and how its values are written. Their page has `FORMULA_SCRIPT`. */
export function formulaFields({ texts, code }: Language): Finished {
  const { 78: format, 79: formula, 157: add } = texts;
  const unreadable = code === 'ES' ? 'Esta fórmula no se puede leer.' : "This formula can't be read.";
  const unknown = code === 'ES' ? 'Aquí ningún valor se llama' : 'No value here is called';
  // Both messages travel as data attributes, because the script picks one only after its check.
  // Typing clears the message, since a field with a custom one stays invalid whatever it contains.
  // The empty option comes first so that picking any operand is a change, and `addOperand` returns
  // to it, so the same operand can be picked twice in a row.
  return html`${numberScript}
<label><span>${formula}</span><textarea id="formula" rows="4" required data-unreadable="${unreadable}" data-unknown="${unknown}" oninput="this.setCustomValidity('')"></textarea></label>
<label><span>${add}</span><select id="operands" onchange="addOperand(this)"><option></option></select></label>
<label><span>${format}</span><input id="format"></label>`;
}

function formulaForm(request: PageRequest, script: string): Finished {
  const language = languageOf(request);
  const { 74: name, 85: remove, 408: pivots } = language.texts;
  // Both windows get all the fields. The script's `ask` decides from the arguments which of them
  // are seen: the remove button, for one, only for a rule that has a name.
  const fields = html`
<label><span>${name}</span><input id="name" required></label>
${formulaFields(language)}
<label id="pivots"><input type="checkbox" id="acrossPivots">${pivots}</label>
<button type="button" id="removeButton" onclick="removeRule(this)" hidden>${remove}</button>`;
  // The texts become one script, so a constant such as `field`, which FORMULA_SCRIPT declares,
  // must not be declared again in the script that follows it.
  return dialogPage(request, fields, NAME_SCRIPT + FORMULA_SCRIPT + script);
}

/**
 * `showFormula` has to run before `readFormula`, as it fills the lists that names are checked
 * against. Columns already in the formula count as known. A list's first entry is its label, so a
 * longest list of four entries allows {(R1)} to {(R3)}, and {(R4)} is unknown. Names are compared
 * without regard to case, shown ones are turned back into stored ones, and quoted text is skipped
 * by `unknownIn`. `readFormula` waits for the server and gives undefined on failure, so callers
 * must stop then. A calculation begins with 3 if its formula refers to an R place, otherwise with
 * 1.
 */
export const FORMULA_SCRIPT = `
const field = (id) => document.getElementById(id);
/** Other values, as stored formulas name them. */
let values = [];
/** What the formula may name besides, in small letters. */
let others = [];
let columns = [];
let places = 0;
function showFormula(formula, operands, variables, asking) {
  values = variables;
  others = Object.keys(asking?.aVariables ?? {}).map((name) => name.toLowerCase());
  const offered = operands.filter(Array.isArray);
  /** It goes on with a column that was moved behind its own, which is offered no more. */
  const named = [...offered.flat(), formula].join().matchAll(/[{][(]([^)]+)/g);
  columns = Array.from(named, ([, id]) => id.trim());
  places = Math.max(0, ...offered.map((list) => list.length - 1));
  field("formula").value = withNames(shownFormula(formula), (name) => name, shownName);
  const lists = operands.slice(0, 2).filter((list) => list && list.length > 1);
  field("operands").replaceChildren(new Option());
  for (const [label, ...texts] of lists) field("operands").append(group(label, texts));
  if (values.length > 0) field("operands").append(group(ML[76], values.map(shownName)));
}
/** As the dashboard shows it in the person's language, unless another value is called so. */
function shownName(name) {
  const shown = name.replace(/[^\\[\\]]+/, (text) => getMultLanFrase(text));
  return values.includes(shown) ? name : shown;
}
/** The formula with other names for the same values. Those of columns, in braces, stay. */
function withNames(formula, before, after) {
  return formula.replace(/[{][^}]*[}]|\\[[^\\]]*\\]/g, (text) => {
    const name = values.find((each) => before(each).toLowerCase() === text.toLowerCase());
    return name ? after(name) : text;
  });
}
function group(label, texts) {
  const options = Object.assign(document.createElement("optgroup"), { label });
  options.append(...texts.map((text) => new Option(text.replace(/^[{][^ ]+ |[}]$/g, ""), text)));
  return options;
}
function addOperand(list) {
  field("formula").setRangeText(list.value, field("formula").selectionStart, field("formula").selectionEnd, "end");
  list.value = "";
  field("formula").setCustomValidity("");
  field("formula").focus();
}
/** As it is stored. Nothing if it can't be read: then that stands beside the formula. */
async function readFormula() {
  const formula = typedFormula(field("formula"));
  if (formula === undefined) return undefined;
  const isReadable = await fetch("formulacheck.php?formula=" + encodeURIComponent(formula)).then((reply) => reply.json());
  const stored = withNames(formula, shownName, (name) => name);
  const unknown = unknownIn(stored);
  if (isReadable && !unknown) return stored;
  const { unreadable, unknown: nothing } = field("formula").dataset;
  field("formula").setCustomValidity(isReadable ? nothing + " " + unknown : unreadable);
  field("formula").reportValidity();
  return undefined;
}
/** What nothing is called would count as 0. */
function unknownIn(formula) {
  const known = [...values.map((name) => name.toLowerCase()), ...others];
  const isColumn = (id) => columns.includes(id) || Number(/^R([1-9][0-9]*)$/.exec(id)?.[1]) <= places;
  const names = formula.match(/'[^']*'|[{][^}]*[}]|\\[[^\\]]*\\]/g) ?? [];
  return names.find((name) => {
    if (name.startsWith("'")) return false;
    return name.startsWith("{") ? !isColumn(/^[{][(]([^)]*)/.exec(name)?.[1].trim()) : !known.includes(name.toLowerCase());
  });
}
/** What names a column, its formula, its format, and whether each member has a value of its own. */
function calculation(name, formula, format, acrossPivots) {
  return [formula.includes("{(R") ? 3 : 1, name, formula, format, acrossPivots].join("_XWSep_");
}
const plainName = (name) => name.replaceAll("\\\\", "_XWBS_").replaceAll("'", "_XWCS_");
`;

/** As amounts are written that may be small: a quotient would have all its digits. */
const PROPOSED_FORMAT = '#,##0.00';

/**
 * The format is proposed only for something new: with neither formula nor format a column gets
 * "#,##0.00", while one that has a formula keeps even an empty format, and so does a rule. For a
 * value, the asking window's variables are withheld, so naming one of them counts as unknown
 * unless the list of variables has it too. The answer waits for `readFormula`, and the dialog
 * stays open if that gives undefined. Rules answer with their name as typed and an empty last
 * place; others have backslashes and apostrophes replaced and end in 0 or 1.
 */
const SCRIPT = `
let isRule = false;
let isForValue = false;
function ask() {
  const [title, operands, variables, , asking, name, , formula, format, forRules, , acrossPivots, pivots = 0] = getDialogArgument();
  isRule = String(forRules) === "true";
  isForValue = title === ML[838];
  document.title = title;
  showName(field("name"), name);
  showFormula(formula, operands, variables, isForValue ? undefined : asking);
  field("format").value = formula || isRule ? format : format || "${PROPOSED_FORMAT}";
  field("acrossPivots").checked = String(acrossPivots) === "true";
  field("pivots").hidden = Number(pivots) === 0;
  field("removeButton").hidden = !isRule || !name;
  field("name").closest("label").hidden = isForValue; // it has one already
  field(isForValue ? "formula" : "name").select();
}
async function answer(button) {
  const name = typedName(field("name"));
  const format = field("format").value;
  const formula = await readFormula();
  if (formula === undefined) return;
  const acrossPivots = isRule ? "" : Number(field("acrossPivots").checked);
  setDialogReturnValue(calculation(isRule ? name : plainName(name), formula, format, acrossPivots));
  closeDialog(button);
}
function removeRule(button) {
  setDialogReturnValue("Remove");
  closeDialog(button);
}`;

/**
 * The places in this list have to match those that `ask` takes apart, so the gaps matter. Name,
 * formula and format are empty and the rule switch is false: it is always a new column, with the
 * proposed format. The list ends before the two places about pivots, so their box is unticked and
 * hidden. The answer goes to the surrounding page at once, with "0" in front, as in
 * "0_XWSep_1_XWSep_Margin_XWSep_[Rate] * 2_XWSep_#,##0.00_XWSep_0".
 */
const LAYOUT_SCRIPT = `
function getDialogArgument() {
  const operands = parent.oEASJovrelTable._getInfoWindow("calcolumn");
  return [ML[96], operands, parent.oEASJovrelTable._getVariables(), , parent, "", , "", "", false];
}
function setDialogReturnValue(answer) { parent.EASParams("CalcCol", "0_XWSep_" + answer); }
function closeDialog() { parent.closeWDDialog(); }`;
