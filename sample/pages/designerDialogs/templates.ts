/** The templates for a new table. All of them show indicators by one dimension. */
import { languageOf, translated } from '../../server/language';
import { type Finished, globals, html } from '../../server/markup';
import type { PageRequest } from '../../server/request';

/**
 * The names are looked up for translation, while the keys go to the client unchanged.
 */
const TEMPLATES = [
  { key: 7, name: 'Blue head' },
  { key: 9, name: 'Grey head' },
  { key: 12, name: 'With alarms' },
];

/**
 * The table is sent without rows. The templates travel as the global `Templates`, which is set in
 * the head and so exists before `Start` runs on load.
 */
export function templateChooserPage(request: PageRequest): Finished {
  const language = languageOf(request);
  // A comma in `Dims` means several dimensions, for which no template is offered: '3' fits, '3,5'
  // does not. Without `Dims` the test gives undefined, which counts as fitting.
  const fits = !request.query.get('Dims')?.includes(',');
  // In English this begins '7_XWTemp_Blue head_XWSep_9_XWTemp_Grey head', if the names stay as
  // they are.
  const Templates = TEMPLATES.map(({ key, name }) => `${key}_XWTemp_${translated(name, language)}`).join('_XWSep_');
  return html`<!DOCTYPE html>
<html lang="${language.locale}"><head><meta charset="utf-8"><meta name="viewport" content="width=device-width"><title>${language.texts[570]}</title>
<link rel="stylesheet" href="css/client.css">
<script src="js/${language.code}.js"></script>
<script src="js/templateChooser.js"></script>
<script>${globals({ Templates: fits ? Templates : '' })}</script></head>
<body class="wizard" onload="Start()">
<form onsubmit="event.preventDefault(); On_Ok()">
<main><header><h1 id="lbStep"></h1></header><table class="templateList"><tbody id="templates" role="radiogroup" aria-labelledby="lbStep"></tbody></table></main>
<footer><button type="button" id="botBack" onclick="OnPrevious()" hidden></button>
<button type="button" id="botCancel" onclick="cancel()"></button>
<button type="submit" id="botOK"></button></footer>
</form></body></html>`;
}
