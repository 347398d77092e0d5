/** Prints comments on a value. The dialog gets the asking window, the texts, and the comments. */
import { languageOf } from '../server/language';
import { type Finished, html } from '../server/markup';
import type { PageRequest } from '../server/request';

export function printedCommentsPage(request: PageRequest): Finished {
  const { code, locale, texts } = languageOf(request);
  return html`<!DOCTYPE html>
<html lang="${locale}"><head><meta charset="utf-8"><title>${texts[401]}</title><link rel="stylesheet" href="css/client.css">
<script src="js/${code}.js"></script>
<script src="js/dialog.js"></script>
<script>
function show() {
  for (const comment of getDialogArgument()[2]) {
    const [key, text] = comment.split("_XWSep_");
    const [, author, date] = key.split("_XWCOMM_");
    const written = new DOMParser().parseFromString(text.split("_XWStyle_").at(-1), "text/html").body;
    const title = Object.assign(document.createElement("h2"), { textContent: author.split("_USRK_")[0] + ", " + date });
    document.body.append(title, ...written.childNodes);
  }
  print();
}
</script>
<style>body { padding: 16px } h2 { margin: 16px 0 4px; color: var(--text-soft); font-size: 13px }</style></head>
<body onload="show()"></body></html>`;
}
