import { languageOf } from '../server/language';
import { type Finished, html } from '../server/markup';
import type { PageRequest } from '../server/request';

/** Opens in a window of its own, fetches a table from the dashboard, and prints it. */
export function printPage(request: PageRequest): Finished {
  const { locale } = languageOf(request);
  return html`<!DOCTYPE html>
<html lang="${locale}"><head><meta charset="utf-8"><title>…</title><link rel="stylesheet" href="css/client.css">
<script>
function setCSS(style) { if (style) document.head.append(document.importNode(style, true)); }
function CT(table) { if (table) document.body.append(document.importNode(table, true)); }
</script></head>
<body style="padding:16px" onload="document.title = opener.document.title; opener.GetPrintTable(); print()"></body></html>`;
}
