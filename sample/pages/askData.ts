/**
 * The dialog page that asks for a few values. Its arguments: a title, the asking window and, as lists joined by commas,
 * labels, kinds of fields, first values and checks; last what to say about a wrong value. It answers a value a line.
 */
import { languageOf } from '../server/language';
import { type Finished, html } from '../server/markup';
import type { PageRequest } from '../server/request';

export function askDataPage(request: PageRequest): Finished {
  const { code, locale, texts } = languageOf(request);
  return html`<!DOCTYPE html>
<html lang="${locale}"><head><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>${texts[231]}</title>
<link rel="stylesheet" href="css/client.css">
<script src="js/${code}.js"></script>
<script src="js/dialog.js"></script>
<style>
body { padding: 16px; }
label { display: flex; align-items: center; gap: 12px; margin-bottom: 12px; }
label span { min-width: 90px; }
label :not(span, [type=checkbox]) { flex: 1; min-width: 0; }
.buttons { display: flex; justify-content: flex-end; gap: 8px; }
#wrong { margin: 0 0 12px; color: var(--bad); }
</style>
<script>
const CHECKS = {
  num: /^-?[0-9]+$/,
  numDec: /^-?[0-9]+([.][0-9]+)?$/,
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
  name.textContent = text;
  const field = document.createElement(kind === "SEL" ? "select" : "input");
  if (kind === "SEL") {
    for (const choice of value.split("_XWSep_")) {
      const [key, name, selected] = choice.split("|");
      field.add(new Option(name, key, false, selected === "selected"));
    }
  } else if (kind === "CHK") {
    field.type = "checkbox";
    field.checked = value === "1";
  } else {
    field.value = value;
  }
  field.dataset.check = check;
  label.append(name, field);
  return label;
}

function answer(button) {
  const fields = [...document.querySelectorAll("input, select")];
  const wrong = fields.find((field) => CHECKS[field.dataset.check]?.test(field.value) === false);
  if (wrong) {
    document.getElementById("wrong").textContent = getDialogArgument()[6] || ML[435];
    wrong.setAttribute("aria-invalid", "true");
    wrong.focus();
    return;
  }
  const values = fields.map((field) => field.type === "checkbox" ? String(Number(field.checked)) : field.value);
  setDialogReturnValue(values.join(String.fromCharCode(10)));
  closeDialog(button);
}
</script></head>
<body onload="ask()">
<form onsubmit="event.preventDefault(); answer(event.submitter)">
<div id="fields"></div>
<p id="wrong" role="alert"></p>
<div class="buttons">
<button type="button" onclick="closeDialog(this)">${texts[70]}</button>
<button type="submit">${texts[69]}</button>
</div>
</form>
</body></html>`;
}
