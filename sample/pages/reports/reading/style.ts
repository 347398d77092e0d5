/** A report is a sheet of paper: on a screen it lies on the page, and printers get it as it is. */
import { html } from '../../../server/markup';

export const reportStyle = html`<style>
body { background: var(--surface); }
.paper { box-sizing: border-box; width: max-content; min-width: 816px; margin: 16px auto; padding: 32px 40px; background: white; box-shadow: var(--shadow-low); }
.shown { margin: 0; color: var(--text-soft); text-align: right; }
.paper section { display: table; width: 100%; }
.heading { display: table-header-group; }
.band { display: grid; break-inside: avoid; }
.band > * { grid-area: 1 / 1; box-sizing: border-box; overflow: hidden; text-overflow: ellipsis; white-space: pre; }
.start { break-after: avoid; }
.end { break-before: avoid; }
.band a { color: inherit; }
.band img { max-width: 100%; vertical-align: top; }
.band .fitted { width: 100%; height: 100%; }
@media screen {
  .newPage, section.newPage { margin-top: 24px; border-top: 1px dashed var(--line); }
}
@media print {
  body { background: none; }
  .paper { zoom: var(--print); margin: 0; padding: 0; min-width: 0; box-shadow: none; print-color-adjust: exact; }
  .newPage { break-before: page; }
  .endOfPage { break-after: page; }
}
</style>`;
