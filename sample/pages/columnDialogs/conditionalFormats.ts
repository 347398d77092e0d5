/** The dialog for conditional formats: how the values of a column look while they compare with a number. */
import { languageOf } from '../../server/language';
import { type Finished, html } from '../../server/markup';
import type { PageRequest } from '../../server/request';
import { dialogPage, numberScript } from '../dialog';

/** The asking window, a title, what each column has ([id, name, unused, formats, picture]), variables, the column. */
export function conditionalFormatsPage(request: PageRequest): Finished {
  const { 157: add, 292: background, 359: text, 85: remove } = languageOf(request).texts;
  // These options have no value of their own, so their text is what the script sets and reads. A
  // stored sign that isn't in this list would select nothing.
  const comparisons = ['>', '>=', '=', '<=', '<'].map((sign) => html`<option>${sign}</option>`);
  // What stands in the template is inert: its required input counts only in the copies that the
  // script adds, one for each format. The remove button takes away its parent, so it has to stay a
  // direct child of the label.
  const fields = html`${numberScript}
<style>#formats label span { min-width: 0; flex: 1; }
#formats :is(select, button) { flex: none; } #formats [type=color] { flex: 0 0 40px; padding: 2px; }</style>
<template id="format"><label><select aria-label="?">${comparisons}</select>
<input class="limit" inputmode="decimal" required aria-label="${languageOf(request).texts[73]}">
<input class="text" type="color" title="${text}"><input class="background" type="color" title="${background}">
<button type="button" title="${remove}" onclick="this.parentNode.remove()">×</button></label></template>
<div id="formats"></div>
<p><button type="button" id="addButton" onclick="addFormat()">${add}</button></p>`;
  return dialogPage(request, fields, SCRIPT);
}

/**
 * Each row keeps its whole format, so that the places without an input come back unchanged. Only
 * the end of the condition is replaced: "{(5) Sales} > " with ">=" and 100 becomes "{(5) Sales} >=
 * 100". A format without a name is called by its condition, ">= 100"; an existing name stays. "|"
 * separates places, hence "_XWPipe_" in the column's name. Splitting an empty text gives one empty
 * format, which is filtered out, and a new row is offered instead. One undefined limit keeps the
 * dialog open, and without rows nothing follows "_ImgDef_".
 */
const SCRIPT = `
const ENDS = ["text", "background"];
/** In a format: its name, its condition and its colours. */
const NAME = 1;
const CONDITION = 2;
const TEXT = 8;
const BACKGROUND = 9;
const column = () => {
  const [, , columns, , id] = getDialogArgument();
  return columns.find(([each]) => String(each) === String(id));
};
const reference = () => "{(" + column()[0] + ") " + column()[1].replaceAll("|", "_XWPipe_") + "}";
function ask() {
  document.title = column()[1];
  const formats = column()[3].split("_XWSep_").filter(Boolean);
  if (formats.length === 0) addFormat();
  for (const format of formats) addFormat(format.split("|"));
}
function addFormat(format = ["1", "", reference() + " > ", "", "", "true", "false", "false", "B42318", "FEF3F2"]) {
  const row = document.getElementById("format").content.firstElementChild.cloneNode(true);
  const [, sign, limit] = /([<>=]+) *([-0-9.]*)$/.exec(format[CONDITION]) ?? [];
  row.format = format;
  row.querySelector("select").value = sign;
  row.querySelector(".limit").value = shownNumber(limit);
  row.querySelector(".text").value = "#" + format[TEXT];
  row.querySelector(".background").value = "#" + format[BACKGROUND];
  document.getElementById("formats").append(row);
  row.querySelector(".limit").focus();
}
function answer(button) {
  const rows = [...document.querySelectorAll("#formats label")];
  const limits = rows.map((row) => typedNumber(row.querySelector(".limit")));
  if (limits.includes(undefined)) return;
  const formats = rows.map((row, at) => {
    const condition = row.querySelector("select").value + " " + limits[at];
    const format = [...row.format];
    format[NAME] ||= condition;
    format[CONDITION] = format[CONDITION].replace(/[<>=]+ *[-0-9.]*$/, condition);
    [format[TEXT], format[BACKGROUND]] = ENDS.map((end) => row.querySelector("." + end).value.slice(1).toUpperCase());
    return format.join("|");
  });
  setDialogReturnValue(column()[0] + "_XWCId_" + column()[4] + "_ImgDef_" + formats.join("_XWSep_"));
  closeDialog(button);
}`;
