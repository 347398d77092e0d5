/**
 * The dialog page that asks for a few values. Its arguments: a title, the asking window and, as lists joined by commas,
 * labels, kinds of fields, first values and checks; last what to say about a wrong value. It answers a value a line.
 */
import { type Finished, html } from '../server/markup';
import type { PageRequest } from '../server/request';
import { dialogPage, numberScript } from './dialog';

/**
 * The server sends only an empty container and an empty alert. The questions are arguments of the
 * dialog, so ask() builds the fields in the browser, and answer() fills the alert; both find them
 * by the ids "fields" and "wrong".
 */
export function askDataPage(request: PageRequest): Finished {
  return dialogPage(
    request,
    html`${numberScript}<style>/* A long question stands above its field. */ #fields label { flex-wrap: wrap } #fields label > :not(span, [type=checkbox]) { flex: 1 1 140px }</style>
<div id="fields"></div><p id="wrong" role="alert"></p>`,
    SCRIPT,
  );
}

/**
 * The lists are matched by position, so a comma within an item must come as _XWSCOMA_. An empty
 * label makes no field and hence no line in the answer. A check without an entry in CHECKS lets
 * everything pass; numDec is left to typedNumber(), and an undefined result keeps the dialog open.
 * Checkboxes answer "1" or "0". The line break is made by String.fromCharCode(10) because a
 * backslash escape would already be resolved in this template string and break the quoted text in
 * the browser.
 */
const SCRIPT = `
const DECIMAL = "numDec";
const CHECKS = {
  num: /^-?[0-9]+$/,
  alfa: /[^ ]/,
};

function ask() {
  const [title, , labels, kinds, values, checks = ""] = getDialogArgument();
  document.title = title;
  const split = (list) => String(list).split(",").map((item) => item.replaceAll("_XWSCOMA_", ","));
  const [kindOf, valueOf, checkOf] = [kinds, values, checks].map(split);
  split(labels).forEach((label, index) => {
    if (label) document.getElementById("fields").append(row(label, kindOf[index], valueOf[index], checkOf[index]));
  });
  document.querySelector("input, select").focus();
}

function row(text, kind, value, check) {
  const label = document.createElement("label");
  const name = document.createElement("span");
  name.textContent = text.replaceAll("&nbsp;", " ");
  const field = document.createElement(kind === "SEL" ? "select" : "input");
  if (kind === "SEL") {
    for (const choice of value.split("_XWSep_")) {
      const [key, name, selected] = choice.split("|");
      const isListed = [...field.options].some((option) => option.value === key); // the current choice may come first
      if (!isListed) field.add(new Option(name, key, false, selected === "selected"));
    }
  } else if (kind === "CHK") {
    field.type = "checkbox";
    field.checked = value === "1";
  } else {
    field.value = check === DECIMAL ? shownNumber(value) : value;
  }
  field.dataset.check = check;
  label.append(name, field);
  return label;
}

function answer(button) {
  const fields = [...document.querySelectorAll("input, select")];
  const valueOf = (field) => field.type === "checkbox" ? String(Number(field.checked)) : field.value;
  const wrong = fields.find((field) => CHECKS[field.dataset.check]?.test(valueOf(field)) === false);
  if (wrong) {
    document.getElementById("wrong").textContent = getDialogArgument()[6] || ML[435];
    wrong.setAttribute("aria-invalid", "true");
    wrong.focus();
    return;
  }
  const answers = fields.map((field) => (field.dataset.check === DECIMAL ? typedNumber(field) : valueOf(field)));
  if (answers.includes(undefined)) return;
  setDialogReturnValue(answers.join(String.fromCharCode(10)));
  closeDialog(button);
}`;
