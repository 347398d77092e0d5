/** The dialog that orders rows by several columns, one after the other. */
import { languageOf } from '../../server/language';
import { type Finished, html } from '../../server/markup';
import type { PageRequest } from '../../server/request';
import { dialogPage } from '../dialog';

/** The asking window, a title, the columns as "id_XWS_type_XWS_name", and the order: "id_XWS_byKeys_XWS_descending". */
export function advancedOrderPage(request: PageRequest): Finished {
  const { 280: ascending, 281: descending } = languageOf(request).texts;
  // Three places, the first of which orders before the others. The empty option stands for a place
  // that isn't used.
  const fields = [1, 2, 3].map(
    (number) => html`
<label><span>${number}</span><select class="column"><option value=""></option></select>
<select class="direction"><option value="0">${ascending}</option><option value="1">${descending}</option></select></label>`,
  );
  return dialogPage(request, html`${fields}`, SCRIPT);
}

/**
 * Columns and directions are matched by their place on the page. Places without an entry in the
 * given order start empty and ascending. The answer skips empty places, so a first and a third
 * column come back as two entries: 4 descending, then 7 ascending, gives
 * "4_XWS_0_XWS_1_XWSC_7_XWS_0_XWS_0". Its middle value is always 0, whatever the given order had
 * there.
 */
const SCRIPT = `
const TOTAL = "\u00ff"; // stands behind all members
const fields = (name) => [...document.getElementsByClassName(name)];
function ask() {
  const [, title, columns, order] = getDialogArgument();
  document.title = title;
  const current = order.split("_XWSC_").map((entry) => entry.split("_XWS_"));
  fields("column").forEach((field, place) => {
    for (const [id, , name] of columns.split("_XWSC_").filter(Boolean).map((column) => column.split("_XWS_")))
      field.add(new Option(name.replaceAll("<BR>", " ").replace(TOTAL, ML[106]), id));
    const [id = "", , descending = "0"] = current[place] ?? [];
    field.value = id;
    fields("direction")[place].value = descending;
  });
}
function answer(button) {
  const order = fields("column").flatMap(({ value }, place) =>
    value ? [value, 0, fields("direction")[place].value].join("_XWS_") : []);
  setDialogReturnValue(order.join("_XWSC_"));
  closeDialog(button);
}`;
