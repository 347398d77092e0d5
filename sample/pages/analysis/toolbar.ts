/** The toolbar above an analysis. */

import type { TextKey } from '../../../src/webclient/common/texts/language';
import { type Language, languageOf } from '../../server/language';
import { type Finished, html } from '../../server/markup';
import type { PageRequest } from '../../server/request';

interface Button {
  id: string;
  picture: string;
  /** Numbers of texts: what stands on the button, and what it says under the pointer. */
  caption?: TextKey;
  tooltip: TextKey;
}

/** In groups, as they are used. */
const GROUPS: readonly (readonly Button[])[] = [
  [
    { id: 'botExcel', picture: 'toolbar_exportar.png', caption: 54, tooltip: 92 },
    { id: 'botPrint', picture: 'toolbar_imprimir.png', caption: 91, tooltip: 91 },
  ],
  [
    { id: 'botAddBackPer', picture: 'toolbar_acumuladoizquierda.png', tooltip: 110 },
    { id: 'botBackPer', picture: 'toolbar_flecha_izquierda.png', tooltip: 111 },
    { id: 'botForePer', picture: 'toolbar_flecha_derecha.png', tooltip: 112 },
    { id: 'botAddForePer', picture: 'toolbar_acumuladoderecha.png', tooltip: 113 },
  ],
  [{ id: 'botmododeedicion', picture: 'toolbar_lapiz.png', tooltip: 99 }],
];

export function analysisToolbarPage(request: PageRequest): Finished {
  const language = languageOf(request);
  return html`<!DOCTYPE html>
<html lang="${language.locale}"><head><meta charset="utf-8"><title>${language.texts[442]}</title>
<link rel="stylesheet" href="css/client.css">
<script src="js/analysisToolbar.js"></script></head>
<body class="analysisToolbar" onload="OnStart()" onkeydown="TBKeyDown(event)" oncontextmenu="return false">
${[
  ['imgUp', 'uparrowtb', -1],
  ['imgDown', 'downarrowtb', 1],
].map(
  ([id = '', picture = '', direction = 0]) =>
    html`<input type="image" id="${id}" src="images/${picture}.png" alt="" onclick="MoveTB(${direction})">`,
)}
<div id="divNewTB">${GROUPS.map((buttons, group) => [
    group > 0
      ? html`<img id="NSPTR,${group}" src="images/toolbar_barra.png" alt="" width="10" height="28">`
      : undefined,
    ...buttons.map((button) => buttonMarkup(button, language)),
  ])}</div>
</body></html>`;
}

function buttonMarkup({ id, picture, caption, tooltip }: Button, { texts }: Language): Finished {
  return html`<input type="button" class="xw_toolbar_btn" id="${id}" value="${caption ? texts[caption] : ''}" title="${texts[tooltip]}" style="background-image: url(images/${picture})" onclick="GoEvent(event, this.id)">`;
}
