import { languageOf } from '../server/language';
import { type Finished, html } from '../server/markup';
import type { PageRequest } from '../server/request';

/** Opens in a window of its own, fetches a table from the dashboard, and prints it. */
export function printPage(request: PageRequest): Finished {
  const { locale, texts } = languageOf(request);
  return html`<!DOCTYPE html>
<html lang="${locale}"><head><meta charset="utf-8"><title>…</title><link rel="stylesheet" href="css/client.css">
<script>
function setCSS(style) { if (style) document.head.append(document.importNode(style, true)); }
function CT(table) { if (table) document.body.append(document.importNode(table, true)); }
function printAll() {
  const analysis = opener.parent.frames.framebody; // its toolbar has opened this page
  document.title = (analysis ? opener.parent : opener).document.title;
  document.querySelector("h1").textContent = document.title;
  document.querySelector("p").textContent = shownThere((analysis ?? opener).document).join(" · ");
  opener.GetPrintTable();
  fitOnPaper(document.querySelector("table")?.offsetWidth ?? 0);
  print();
}
/** What is too wide for a page lies across it and, where that isn't enough, is smaller. */
function fitOnPaper(width) {
  // Between the margins of A4 and Letter, in pixels.
  const upright = 680;
  const across = 940;
  if (width <= upright) return;
  const style = document.createElement("style");
  style.textContent = "@page { size: landscape } @media print { body { zoom: " + Math.min(1, across / width) + " } }";
  document.head.append(style);
}
/** The period, and what is chosen in the filters: a table on paper has to say it. */
function shownThere(dashboard) {
  const period = dashboard.querySelector("#DFI_1_LBL, #DivFilter")?.textContent ?? "";
  const filters = [...dashboard.querySelectorAll("input[name^=DescparamDim_]")].map(({ name, value }) => {
    const isExcept = dashboard.getElementsByName(name.slice(4))[0]?.value.includes("[EXCEPT]");
    return isExcept && !value.startsWith("${texts[686]} ") ? "${texts[686]} " + value : value;
  });
  return [period, ...filters].filter(Boolean);
}
</script>
<style>body { padding: 16px } h1 { margin: 0; font-size: 20px } p { margin: 4px 0 16px; color: var(--text-soft) } [type=checkbox] { display: none }</style></head>
<body onload="printAll()"><h1></h1><p></p></body></html>`;
}
