/** A report is a sheet of paper: on a screen it lies on the page, and printers get it as it is. */
import type { StoredSection } from '../../../../src/surroundings/reportLayout/definition/report';
import { NEW_SECTION, PAGE_SIZES } from '../../../../src/surroundings/reportLayout/definition/sections';
import { readKnown } from '../../../../src/surroundings/reportLayout/definition/settings';
import { type Finished, html, script } from '../../../server/markup';

/** Around what is printed, in pixels. */
const MARGIN = 53;
const SIZES: Partial<Record<number, string>> = { 1: 'letter', 2: 'legal', 3: 'A3', 4: 'A4', 5: 'A5' };

export const reportStyle = html`<style>
body { background: var(--surface); }
.paper { box-sizing: border-box; width: max-content; min-width: var(--paper); margin: 16px auto; padding: 32px 48px; background: white; box-shadow: var(--shadow-low); }
.shown { margin: 0; color: var(--text-soft); text-align: right; }
section > .shown { display: table-caption; padding-bottom: 8px; text-align: left; }
.paper section { display: table; width: 100%; }
.heading { display: table-header-group; break-inside: avoid; }
.band { display: grid; break-inside: avoid; }
.band > * { grid-area: 1 / 1; box-sizing: border-box; overflow: hidden; line-height: 1.2; text-overflow: ellipsis; white-space: pre; }
.start { break-after: avoid; }
.end { break-before: avoid; }
.band a { color: inherit; text-decoration: underline; cursor: pointer; }
.band img { max-width: 100%; vertical-align: top; }
.band .fitted { width: 100%; height: 100%; }
@media screen {
  .newPage, section.newPage { margin-top: 24px; border-top: 1px dashed var(--line); }
}
@media screen and (max-width: 800px) { .paper { min-width: 0; margin: 0 auto; padding: 20px; } }
@media print {
  body { background: none; }
  .paper { zoom: var(--on-paper) !important; width: auto; margin: 0; padding: 0; min-width: 0; box-shadow: none; print-color-adjust: exact; }
  .onScreen { display: none; }
  .newPage { break-before: page; }
  .endOfPage { break-after: page; }
}
</style>`;

/** Printers take the paper of the first section, and other paper for those that have their own. */
export function paperStyle(sections: readonly StoredSection[]): Finished {
  const sizes = sections.map(paperOf);
  const others = sizes.map((size, place) =>
    size === sizes[0]
      ? undefined
      : html`@page section${place} { size: ${size}; } .section${place} { page: section${place}; }`,
  );
  return html`<style>:root { --paper: ${widthOf(sections[0])}px; }
@page { size: ${sizes[0] ?? 'A4'}; margin: ${MARGIN}px; @bottom-right { content: counter(page) ' / ' counter(pages); color: #475569; font: 11px Calibri, sans-serif; } }${others}</style>`;
}

function paperOf({ settings }: StoredSection): string {
  const { nPageSize, nPageW, nPageH } = readKnown(settings, NEW_SECTION);
  return SIZES[nPageSize] ?? `${nPageW}px ${nPageH}px`;
}

function widthOf(section: StoredSection | undefined): number {
  const { nPageSize, nPageW } = readKnown(section?.settings ?? {}, NEW_SECTION);
  return PAGE_SIZES[nPageSize]?.[0] ?? nPageW;
}

/** What is wider can't be read in one piece: people scroll. */
const WIDEST_SHOWN = 1500;

/** Smaller letters can't be read, and in the phone app nobody can zoom in. */
const SMALLEST = 0.8;

/** All of its width shows on a tablet, too, and on paper. On a phone people scroll to the last columns. */
export function fitPaper([first]: readonly StoredSection[]): Finished {
  const printable = widthOf(first) - 2 * MARGIN;
  return script`function fitPaper() {
  const paper = document.getElementById("DivReport");
  paper.style.zoom = 1;
  const width = paper.clientWidth - 2 * parseFloat(getComputedStyle(paper).paddingLeft);
  paper.style.setProperty("--on-paper", Math.min(1, ${printable} / width));
  const fitting = document.documentElement.clientWidth / Math.min(paper.offsetWidth, ${WIDEST_SHOWN});
  paper.style.zoom = Math.min(1, Math.max(${SMALLEST}, fitting));
}
addEventListener("DOMContentLoaded", fitPaper);
addEventListener("resize", () => matchMedia("print").matches || fitPaper());`;
}
