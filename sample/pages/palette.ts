/** The frame of components beside a designed dashboard: what is pressed there comes with the next click on it. */
import { palette } from '../designer/palette';
import { languageOf } from '../server/language';
import { call, type Finished, html } from '../server/markup';
import type { PageRequest } from '../server/request';

export function palettePage(request: PageRequest): Finished {
  const language = languageOf(request);
  // Added by this page itself, in the shape that `palette` gives its entries, so that both go
  // through the same loop and the picture comes last.
  const picture = { id: 'addimage', key: 'IMG', picture: 'images/palette_picture.png', label: language.texts[361] };
  // Entries without a key get no button, since the empty list vanishes in `flatMap`. Taking
  // `.text` of the call hands it over as a plain string, so that `html` escapes its quotes and
  // they don't end the `onclick` attribute early. The image carries the entry's id, and its empty
  // `alt` keeps the label from being read twice.
  const items = [...palette(language), picture].flatMap(({ id, key, picture, label }) =>
    key
      ? html`<button type="button" onclick="${call('DragComponent', id, key, picture).text}"><img id="${id}" src="${picture}" alt="">${label}</button>`
      : [],
  );
  return html`<!DOCTYPE html>
<html lang="${language.locale}"><head><meta charset="utf-8"><title>${language.texts[577]}</title>
<link rel="stylesheet" href="css/client.css">
<script src="js/${language.code}.js"></script><script src="js/palette.js"></script>
<style>
body { display: grid; gap: 4px; padding: 8px; }
button { display: flex; flex-direction: column; align-items: center; gap: 6px; padding: 8px 4px; border: 0; }
</style></head>
<body onload="OnLoad()">${items}</body></html>`;
}
