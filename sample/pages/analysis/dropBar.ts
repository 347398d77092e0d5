/** The bar below the toolbar of an analysis: what can be added to it, and the buttons that the person has dropped there. */

import type { TextKey } from '../../../src/webclient/common/texts/language';
import { chartKinds } from '../../../src/webclient/data/catalogue/chartKinds';
import { type ColumnFunction, columnFunctions } from '../../../src/webclient/data/catalogue/columnFunctions';
import { sales } from '../../business/cube';
import { type Language, languageOf } from '../../server/language';
import { type Finished, globals, html, lines, script } from '../../server/markup';
import { type PageRequest, pageReply, type Reply } from '../../server/request';
import { cubeCatalogue, phraseTable } from '../catalogue';

/** What a button does to the column that it is dropped on. "SPTR," and a number is a line between buttons. */
const FIRST_BUTTONS = ['SEE,1', 'SEE,2', 'SPTR,1', 'VIS,1', 'VIS,4'];

/**
 * Both a prefix and a length: barWith cuts the first five characters off such a value to get its
 * number, so a longer or shorter prefix needs another slice there.
 */
const SEPARATOR = 'SPTR,';
/**
 * The place in this list is the number behind "VIS,", so the order is fixed: "VIS,1" finds the
 * second entry, with text 334 and the picture Visibility-80-20Rule.gif. Buttons that people have
 * kept in their cookies point into it as well, so a new rule can only go to the end.
 */
const VISIBILITIES = [
  { text: 333, image: 'All' },
  { text: 334, image: '80-20Rule' },
  { text: 335, image: '80-20RuleRev' },
  { text: 336, image: 'Customized' },
  { text: 337, image: 'HigherAverage' },
  { text: 338, image: 'LowerAverage' },
] as const;

/**
 * Shows the bar, and first changes it if the form brings a value. The value is taken out of the
 * list and, unless it is to be deleted, put back at the end. With the first buttons, inserting
 * "SEE,1" gives SEE,2 SPTR,1 VIS,1 VIS,4 SEE,1: a button that is dropped again moves and isn't
 * doubled.
 */
export function analysisDropBarPage(request: PageRequest): Reply {
  const before = buttonsIn(request);
  const value = request.form.get('value_dd') ?? '';
  if (!value) return pageReply(barWith(before, languageOf(request)));
  const others = before.filter((each) => each !== value);
  const buttons = request.form.get('insert_delete') === 'delete' ? others : [...others, value];
  // Values are joined by spaces, which buttonsIn splits at, so a value can't contain one. Encoding
  // keeps commas and spaces out of the cookie's text. The age is in seconds and makes 365 days,
  // counted anew with each change.
  const cookie = `ownButtons=${encodeURIComponent(buttons.join(' '))}; Path=/; SameSite=Lax; Max-Age=31536000`;
  // Drawn from the new list, since the cookie in this request still holds the old one.
  return pageReply(barWith(buttons, languageOf(request)), { 'Set-Cookie': cookie });
}

/** The browser keeps them in a cookie. */
function buttonsIn({ headers }: PageRequest): readonly string[] {
  // The name has to follow the start or "; ", or a cookie whose name merely ends in ownButtons
  // would match.
  const kept = /(?:^|; )ownButtons=([^;]*)/.exec(headers.cookie ?? '')?.[1];
  // No cookie and an empty one differ: someone who has removed every button gets an empty bar, not
  // the first buttons again. Splitting an empty text gives one empty entry, which the filter
  // drops.
  return kept === undefined ? FIRST_BUTTONS : decodeURIComponent(kept).split(' ').filter(Boolean);
}

function barWith(buttons: readonly string[], language: Language): Finished {
  const { texts } = language;
  const numbers = buttons.filter((value) => value.startsWith(SEPARATOR)).map((value) => Number(value.slice(5)));
  const dimensions = sales.dimensions.map(({ key }) => key);
  // A new line needs a number that no other has, because buttons are told apart by their whole
  // value. With "SPTR,1" and "SPTR,4" the next is 5; without lines the 0 makes it 1.
  const values = globals({ Cube: sales.key, aDKeys: dimensions, NextSepID: Math.max(0, ...numbers) + 1 });
  return html`<!DOCTYPE html>
<html lang="${language.locale}"><head><meta charset="utf-8"><title>${texts[157]}</title>
<link rel="stylesheet" href="css/client.css">
<script src="js/${language.code}.js"></script>
<script src="js/analysisBar.js"></script>
<script>${lines([
    phraseTable(language),
    cubeCatalogue(),
    values,
    script`function start() {
  OnLoad();
  new parent.DropEvent("EASToolbar", [drop, 1, 0], document);
}
function drop(event, phase) {
  const { title } = parent.document;
  hDD_EAS_TB(phase);
  if (phase === 0 && parent.document.title === title) event.preventDefault(); // else it says what a drop does
}`,
  ])}</script></head>
<body onload="start()">
<input type="image" id="imgUpEAS" src="images/uparrowtb.png" alt="" onclick="MoveTB(-1)">
<input type="image" id="imgDownEAS" src="images/downarrowtb.png" alt="" onclick="MoveTB(1)">
<div id="EASToolbar">
<input type="button" class="xw_toolbar_btn" value="${texts[121]}" style="background-image: url(images/dimension.gif)" onclick="ShowDims(event)">
<input type="button" class="xw_toolbar_btn" value="${texts[122]}" style="background-image: url(images/indicadores.gif)" onclick="AddInd(event)">
<input type="button" class="xw_toolbar_btn" value="${texts[96]}" style="background-image: url(images/addcalculatedcol.gif)" onclick="AddCalcCol()">
<img src="images/toolbar_barra.png" alt="" width="10" height="28">
${buttons.map((value) => buttonFor(value, language))}
</div>
<form id="UpdateEasToolBar" method="post" action="eastoolbar.php">
${['value_dd', 'date_entered', 'insert_delete'].map((id) => html`<input type="hidden" id="${id}" name="${id}">`)}
</form>
</body></html>`;
}

/**
 * The value itself travels in data-value, and the inline handler reads it from there, so it never
 * has to be quoted inside script. The id is the value with underscores: "SEE,1" becomes SEE_1.
 */
function buttonFor(value: string, language: Language): Finished {
  const id = value.replaceAll(',', '_');
  const { name, image } = describe(value, language);
  const drag = 'DragEvent(this.id, this.dataset.value, this.title, null, document)';
  // What describe found is left aside here: it would look up the number of a line among the column
  // functions.
  if (value.startsWith(SEPARATOR))
    return html`<img src="images/toolbar_barra.png" id="${id}" data-value="${value}" title="|" alt="" width="10" height="28" onmousedown="${drag}">`;
  return html`<input type="button" class="xw_toolbar_btn" id="${id}" data-value="${value}" value="${image ? '' : name}" title="${name}" style="${image && `background-image: url(images/${image})`}" onmousedown="${drag}">`;
}

/**
 * Splits at the first comma only in effect: "SEE,11,0" has the kind SEE and, joined again, the
 * detail "11,0". What is found nowhere is named by its own value and has no picture, so that
 * buttonFor writes it out as text.
 */
function describe(value: string, { texts }: Language): { name: string; image: string } {
  const [kind = '', ...rest] = value.split(',');
  const detail = rest.join();
  const visibility = kind === 'VIS' ? VISIBILITIES[Number(detail)] : undefined;
  if (visibility) return { name: texts[visibility.text], image: `Visibility-${visibility.image}.gif` };
  const known = withKey(detail, kind === 'CHART' ? chartKinds : columnFunctions);
  if (known) return { name: texts[known.text as TextKey] ?? `${known.text}`, image: known.image }; // some are names themselves
  return { name: value, image: '' };
}

/** Of a group's members without a picture, the group itself. */
function withKey(key: string, functions: readonly ColumnFunction[]): ColumnFunction | undefined {
  // A member without a picture becomes a copy of its group under the member's key, so looking for
  // that key gives the text and picture of the group.
  const flat = functions.flatMap((each) => {
    const members = Array.isArray(each.members) ? (each.members as readonly ColumnFunction[]) : [];
    return [each, ...members.map((member) => (member.image ? member : { ...each, key: member.key }))];
  });
  return flat.find((each) => each.key === key);
}
