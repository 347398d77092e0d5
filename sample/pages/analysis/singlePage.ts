/** What the page of an analysis has besides when explorer, period, table, chart and properties share it. */
import { nameOf, type Period } from '../../business/periods';
import type { Language } from '../../server/language';
import { Finished, globals, html, lines } from '../../server/markup';
import { explorerParts, explorerValues } from './explorer';

/** How the form of an analysis tells its layout. */
export const SINGLE_PAGE = 'single';

/**
 * Variables for the scripts of the page; singlePageParts gives the markup that goes with them.
 */
export function singlePageValues(language: Language): Finished {
  return lines([globals({ bNewEas: true }), explorerValues(language)]);
}

export function singlePageParts(period: Period, { texts }: Language): Finished {
  // The order is fixed: SHOW_VIEW compares a button's position with lastSplitMode, so table is 0,
  // chart is 1 and both together are 2. A button put in between would mark the wrong view as
  // pressed.
  const views = [
    ['showOnlyTable()', texts.Table],
    ['showOnlyGraph()', texts.Chart],
    ['showTableGraph()', `${texts.Table} + ${texts.Chart}`],
  ];
  // The buttons must stay the direct children of the views element, as SHOW_VIEW counts these. Its
  // observer listens to changes of the hidden attribute alone, so setting ariaPressed doesn't set
  // it off again. SHOW_VIEW is declared further down, which works because this function runs after
  // the module has loaded.
  return html`<div id="paramDate_1" btf="E9EEF5" style="display:flex; gap:4px; white-space:nowrap">
<button type="button" title="${texts[111]}" aria-label="${texts[111]}" onclick="EASParams('MovePeriod', '-1')">‹</button>
<button type="button" title="${texts[84]}" onclick="Calendar(event)">${nameOf(period, texts)}</button>
<button type="button" title="${texts[112]}" aria-label="${texts[112]}" onclick="EASParams('MovePeriod', '1')">›</button>
<button type="button" onclick="PropertiesApply(event)">${texts[197]}</button>
<span id="views" style="display:flex; gap:4px; margin-left:auto">${views.map(([action = '', name = '']) => html`<button type="button" onclick="${action}">${name}</button>`)}</span>
</div>
<style>#views > [aria-pressed="true"] { background: var(--selected); color: var(--accent-dark); }</style>
<div id="divNewEASLay"><div id="DTDN0"></div></div><div id="TDN0_CHART"></div>
${explorerParts()}
<script>${new Finished(SHOW_VIEW)}</script>`;
}

/** The toolbar changes the view, too. */
const SHOW_VIEW = `addEventListener("load", () => {
  const show = () => {
    for (const [view, button] of [...document.getElementById("views").children].entries())
      button.ariaPressed = String(view === lastSplitMode);
  };
  new MutationObserver(show).observe(document.body, { subtree: true, attributeFilter: ["hidden"] });
  show();
});`;
