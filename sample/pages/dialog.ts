/** What the pages in windows have in common: the client's scripts, and a form with its fields and buttons. */
import { languageOf } from '../server/language';
import { Finished, html } from '../server/markup';
import type { PageRequest } from '../server/request';
import { phraseTable } from './catalogue';

/**
 * For dialogs about something with a name. Those of the business show in the person's language, and stay as they are stored
 * unless somebody types another.
 */
export const NAME_SCRIPT = `
let storedName = "";
function showName(field, name) {
  storedName = name;
  field.value = getMultLanFrase(name);
}
const typedName = ({ value }) => value === getMultLanFrase(storedName) ? storedName : value;
`;

/** Its page has `shownNumber`, `typedNumber` and `typedNumbers`, and the same for formulas. */
export const numberScript = html`<script src="js/typedNumbers.js"></script>`;

/** The script has `ask`, which fills the form with the dialog's arguments, and `answer`, which runs at its end. */
export function dialogPage(request: PageRequest, fields: Finished, script: string): Finished {
  const { texts } = languageOf(request);
  return formPage(
    request,
    html`
<form onsubmit="event.preventDefault(); answer(event.submitter)">
${fields}
<div class="buttons">
<button type="button" id="cancelButton" onclick="closeDialog(this)">${texts[70]}</button>
<button type="submit" id="okButton">${texts[69]}</button>
</div>
</form>`,
    script,
  );
}

/** A page whose fields do something at once needs no buttons at its end. */
export function formPage(request: PageRequest, body: Finished, script: string): Finished {
  const language = languageOf(request);
  const { code, locale, texts } = language;
  return html`<!DOCTYPE html>
<html lang="${locale}"><head><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>${texts[231]}</title>
<link rel="stylesheet" href="css/client.css">
<script src="js/${code}.js"></script>
<script src="js/dialog.js"></script>
<style>
body { padding: 16px 16px 0; }
[hidden] { display: none !important; }
label { display: flex; align-items: center; gap: 12px; margin-bottom: 12px; }
label span { min-width: 90px; }
label :not(span, [type=checkbox], [type=radio]) { flex: 1; min-width: 0; }
.buttons { position: sticky; bottom: 0; display: flex; justify-content: flex-end; gap: 8px; padding: 8px 0 16px; background: var(--ground); }
/* In a window of its own the buttons stand at its end, however little there is to ask. */
.ownWindow form { display: flex; flex-direction: column; min-height: calc(100vh - 16px); }
.ownWindow .buttons { margin-top: auto; }
#wrong { margin: 0 0 12px; color: var(--bad); }
</style>
<script>${phraseTable(language)}
if (window === top) document.documentElement.className = "ownWindow";
${isInsidePage(request) ? new Finished('newwd = true;') : undefined}
${new Finished(script)}</script></head>
<body onload="ask()">${body}</body></html>`;
}

/** The client shows it in a window of its own page, and says so. */
function isInsidePage({ query, form }: PageRequest): boolean {
  return query.has('newwd') || form.has('newwd');
}
