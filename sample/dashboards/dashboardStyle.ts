import { Finished } from '../server/markup';

/** Holds a calculated value that something is missing for: the one that its card explains it with, or the first of all. */
const withoutValue = `:is(\
.value:has(small > span:empty[style*="cursor"]) > table, \
.value:has(> span:empty[style*="cursor"]) table, \
.value:has(> span:empty[style*="cursor"]) ~ .value table)`;

/** How the sample's dashboards look. The client brings the style of what it paints itself. */
export const dashboardStyle = new Finished(`<style>
/* Inside their borders, the period and the filters are at least so high. */
:root { --least: 28px; }
:root, .period, .filter, .members { --control: max(var(--least), var(--designed, 0px)); }
h1 { margin: 0; font-size: 24px; }
#waitDiv { position: fixed; z-index: 200; top: 8px; left: 50%; padding: 4px 14px; border-radius: 14px; background: var(--text); color: var(--ground); font-size: 13px; translate: -50%; pointer-events: none; }
.link { color: var(--accent); cursor: pointer; }
.period, .filter { border: 1px solid var(--line); background: var(--ground); transition: border-color var(--quick); }
.period, .filter { height: var(--control); }
.period { display: flex; width: 178px; border-radius: 6px; font-size: 14px; line-height: var(--control); text-align: center; white-space: nowrap; overflow: hidden; }
.members { margin-top: calc(var(--control) - 28px); }
.filter { border-radius: 6px !important; } /* for the look that it names, the client makes it square */
@media (hover: hover) { :is(.period, .filter):hover { border-color: var(--disabled-text); } }
.period span { width: 32px; align-content: center; cursor: pointer; user-select: none; }
.period > :nth-child(2) { flex: 1; width: auto; }
.away > :not([id$="_CHART"]), .away > :not([id$="_CHART"]) *, .chartAway > [id$="_CHART"], .chartAway > [id$="_CHART"] * { visibility: hidden !important; }
[aria-pressed="true"][data-tab] { border-color: var(--accent); color: var(--accent); }
.plainFilter > :is(.period, .filter) { border-color: transparent; background: none !important; }
.period > button { padding: 0; border: 0; background: none; font: inherit; line-height: inherit; }
.periods { max-height: 60vh; overflow: auto; padding: 6px; border: 1px solid var(--line); border-radius: var(--radius-large); background: var(--ground); box-shadow: var(--shadow); }
/* Below its button; in older browsers, in the middle of the window. */
@supports (top: anchor(bottom)) { .periods { position-try-fallbacks: flip-block; inset: auto; top: anchor(bottom); left: anchor(left); margin: 4px 0; } }
.periods td { height: var(--least); padding: 0 8px; border-radius: var(--radius); white-space: nowrap; cursor: pointer; }
.periods td:focus-visible { outline-offset: 1px; }
/* All around it, a finger closes the list and presses nothing else. */
@media (pointer: coarse) { .periods[onclick]::before { position: fixed; z-index: -1; inset: 0; content: ""; } }
@media (hover: hover) { .periods td:hover { background: var(--hover); } }
.periods [aria-current] { background: var(--accent); color: var(--on-accent); }
@media (hover: hover) { .period span:not([aria-disabled]):hover { background: var(--hover); } }
.period [aria-disabled="true"] { color: var(--disabled-text); cursor: default; }
/* A table is as wide as its block, if not wider. */
:is([id^="DivScrollHTD"], [id^="TableTD"]):not([id$="_FreezeDims"]) { min-width: 100%; }
[id^="TableTD"] col:not([width]) { width: 26px; } /* signs before the names */
@media (min-width: 600px) { [id^="TableTD"] col:not([width]) ~ col { width: auto; } } /* these share what a wide screen has left */
/* Names begin and numbers end below their headings; pictures stand in the middle: see tableComponent. */
th:is([data-onclick*="colMenu(event,4,"], [data-onclick*="colMenu(event,9,"]) { text-align: left !important; }
table:has(td > input:not([type="checkbox"])) th { text-align: left !important; }
table:has(td > input:not([type="checkbox"])) th:last-child { text-align: right !important; }
[id^="BTTD"] td > input:not([type="checkbox"]) { box-sizing: border-box; width: 100%; height: calc(var(--control) - 3px); padding: 0; }
th:is([data-onclick*="colMenu(event,1,"], [data-onclick*="colMenu(event,6,"]), [id^="HTD"] > tr + tr > th { text-align: right !important; }
[id^="HTD"] > tr > th[colspan]:not([colspan="1"]) { text-align: center !important; } /* over several columns */
.panel { box-sizing: border-box; border: 1px solid var(--line); border-radius: 10px; }
.panelHead { box-sizing: border-box; padding: 0 12px; border-radius: 10px 10px 0 0; background: var(--surface); font-size: 13px; line-height: 28px; }
/* On a phone the name of a dashboard and the link beside it have one line. */
@media (max-width: 600px) {
  #TXT1 { max-width: 366px; gap: 12px !important; }
  #TXT1 > * { overflow: hidden; font-size: 20px; text-overflow: ellipsis; white-space: nowrap; }
  #TXT1 > h1 { flex: none; max-width: 100%; }
  #TXT1 > .link { font-size: 14px; }
  .pictureChart { scale: 0.7; transform-origin: 0 0; }
  .pictureChart > div { font-size: 20px !important; }
  .pictureChart > [id^="CHART_Menu"] { width: 26px; height: 26px; margin: -16px; padding: 16px; }
}
/* On large screens the pictures grow with their halves. */
@media (min-width: 1500px) {
  .pictureChart { scale: 1.3; transform-origin: 0 0; }
  .pictureChart + #DTD1 { width: 676px !important; margin-top: 100px; }
}
@media (min-width: 1800px) {
  .pictureChart { scale: 1.6; }
  .pictureChart + #DTD1 { width: 832px !important; margin-top: 200px; }
}
@media (max-width: 600px) { [id^="HTD"] > tr > th[colspan]:not([colspan="1"]) { text-align: left !important; } } /* of which few are in sight */
@media (orientation: portrait) { [id^="DTD"][id$="_CHART"] { max-height: 800px; } }
.painted { width: 100%; border-collapse: collapse; font-size: 13px; }
.painted :is(th, td) { padding: 6px 8px; border: 1px solid var(--line); text-align: right; }
.painted th { background: var(--surface); }
.painted :is(th, td):first-child { text-align: left; }
/* Above a table that was changed and above its chart, there is room for the way back. */
.wayBack { z-index: 1; justify-content: end; height: var(--least) !important; }
.choices { display: flex; flex-wrap: wrap; gap: 4px; }
.typedTableBar { flex-wrap: nowrap; align-items: center; justify-content: space-between; color: var(--text-soft); font-size: 14px; }
.choices button { min-height: 30px; padding: 0 12px; border: 1px solid var(--line); border-radius: 6px; background: var(--ground); cursor: pointer; }
@media (pointer: coarse) {
  :root { --least: 38px; }
  .link { margin: -12px 0; padding: 12px 0; }
  .period span { width: 44px; }
  .choices button { min-height: 40px; }
}
@media (pointer: coarse) and (min-width: 600px) {
  /* They grow to both sides, so that some room is left to what stands below. */
  .period, .filter { margin-top: -5px; }
  .members { margin-top: calc(var(--control) - 33px); }
  table:has(td > input) th { height: 39px; } /* as in the table beside it */
}
@media (hover: hover) { .choices button:hover { border-color: var(--disabled-text); } }
.value, .bar { box-sizing: border-box; padding: 12px 16px; border-radius: 10px; background: var(--surface); color: var(--text-soft); overflow-wrap: anywhere; }
.value :is(span, table) { display: inline-block; min-height: 36px; margin: 2px -8px 0; padding: 0 8px; border-radius: 6px; color: var(--text); font-size: 26px; font-weight: 700; border-spacing: 0; vertical-align: top; }
.value :is(span, table) span { margin: 0; padding: 0; }
.value [style*="url("] { padding-right: 36px; background-position: right 8px center; background-size: 20px; background-repeat: no-repeat; }
.value td { padding: 0; }
.bar { display: flex; flex-direction: column; }
.bar > [id] { position: relative; flex: 1; min-height: 0; margin-top: 8px; }
.value i { font-style: normal; }
.value small { display: block; min-height: 20px; margin-top: 2px; font-size: 13px; line-height: 20px; white-space: nowrap; }
.value small :is(span, table) { min-height: 0; margin: 0; padding: 0; color: inherit; font-size: inherit; font-weight: inherit; }
.gauge { overflow: hidden; }
.map > img { position: absolute; top: 6px; right: 8px; width: 20px; height: 20px; padding: 6px; border-radius: 6px; cursor: pointer; }
.map > small { position: absolute; right: 16px; bottom: 4px; font-size: 11px; }
.needles { display: flex; gap: 12px; position: absolute; top: 12px; right: 16px; font-size: 13px; line-height: 20px; }
.needleNames { position: absolute; top: 8px; left: 12px; margin: 0; padding: 0; list-style: none; font-size: 12px; line-height: 16px; }
.gaugeBox { container-type: inline-size; }
.gaugeBox.half { clip-path: inset(0 0 45% 0); } /* its box has room for the whole circle, and would take the clicks of what lies below */
@container (width < 220px) { .needleNames { display: none; } } /* the scale needs the room */
.needles i::before, .needleNames li::before { content: "\\25CF  "; }
@media (forced-colors: active) { :is(.needles i, .needleNames li) { background: #fff; forced-color-adjust: none; } }
@media (max-width: 1000px) {
  .choices button { padding: 0 10px; }
  .value, .bar { padding: 12px; font-size: 14px; }
  .value :is(span, table) { font-size: 22px; }
}
/* Where nothing is chosen yet, the client writes "...". */
.chosen [data-hint]:not(:has(*)) { font-size: 0; }
.chosen [data-hint]:not(:has(*))::before { content: attr(data-hint); color: var(--text-soft); font-size: 14px; }
/* The trend takes the room that the number leaves. */
.withTrend { display: flex; flex-direction: column; align-items: flex-start; }
.withTrend > [id$="_Trend"] { position: relative; flex: 1; width: 100%; }
.comment { margin: 12px 0 0; color: var(--text); white-space: pre-line; }
.comment b { display: block; color: var(--text-soft); font-size: 12px; }
/* Once its answer is there, a value can be pressed, also an empty one: then there is nothing to calculate from. */
.value span:empty[style*="cursor"]::before, ${withoutValue}::before { content: "–"; }
${withoutValue} > * { display: none; }
/* What waits for its data, for as long as they may take. */
:is(.value :is(span:not([style*="cursor"]), td), [id^="DTD"]):empty:not([data-failed], [data-failed] *) { border-radius: 6px; background: var(--line-soft); animation: appear 1s both, waiting 1s 1s 20 alternate; }
.value :is(span:not([style*="cursor"]), td):empty { min-width: 96px; height: 1em; }
/* It was made for what was chosen at first. */
.skeleton :is(.period, .filter) { opacity: 0.35; }
@keyframes appear { from { opacity: 0; } to { opacity: 0.8; } }
@keyframes waiting { from { opacity: 0.8; } to { opacity: 0.4; } }
.text { padding: 12px 16px; box-sizing: border-box; border: 1px solid var(--line); border-radius: 10px; color: var(--text-soft); overflow: auto; }
.text h2 { margin: 0; color: var(--text); font-size: 16px; }
/* A trend is neither good nor bad. */
:is(.cellChart, [id^="TD"][id*="_R"]) path[fill="none"] { stroke: var(--text-soft); }
/* Red is for what misses a target that stands beside it; here is none. */
.text span { color: var(--text) !important; }
.text b { color: var(--text); }
.text p { margin: 12px 0 0; line-height: 1.5; }
.members { border: 1px solid var(--line); border-radius: 6px; background: var(--ground); box-shadow: var(--shadow); }
.members[id^="DataDiv"] { min-width: min(290px, 100vw - 16px); }
.members > [id^="InputDiv"] { width: calc(100% - 4px) !important; }
/* The client places pictures there; these have names instead. */
.members > footer { position: absolute; right: 0; bottom: 0; left: 0; display: flex; gap: 2px; align-items: center; height: 30px; padding: 0 2px; border-top: 1px solid var(--line-soft); }
.members > footer > button { position: static !important; height: 26px; margin: 0 !important; padding: 0 7px !important; border-color: transparent; color: var(--text-soft); font-size: 12px; white-space: nowrap; }
.members > footer > [id^="DIMCa"] { margin-left: auto !important; }
.members > footer > [aria-pressed="true"] { background: var(--selected); color: var(--accent-dark); }
@media (pointer: coarse) {
  .members > footer { gap: 4px; height: 44px; }
  .members > footer > button { min-width: 44px; height: 44px; }
}
.members > footer > [id^="DIMOk"] { background: var(--accent); color: var(--on-accent); }
.search { display: flex; gap: 4px; padding: 4px; }
.search input { flex: 1; min-width: 0; }
.memberList { display: flex; flex-direction: column; box-sizing: border-box; border: 1px solid var(--line); border-radius: 10px; background: var(--ground); overflow: hidden; }
.memberList [id^=DDFD] { overflow: auto; }
.memberList :is(table, tbody, tr) { display: block; }
.memberList tr { content-visibility: auto; contain-intrinsic-height: var(--control-height); }
.memberList td { display: flex; padding: 0; cursor: pointer; }
.memberList td > * { display: flex; align-items: center; min-height: var(--control-height); cursor: inherit; }
.memberList td > [hidden] { display: none; }
.memberList span { padding: 0 6px 0 10px; }
.memberList label { flex: 1; min-width: 0; overflow-wrap: anywhere; }
.listHead, .listSearch { flex: none; background: var(--surface); }
.listHead { display: flex; gap: 4px; align-items: center; padding: 4px 4px 4px 12px; }
.listHead b { flex: 1; }
.listHead img { width: 16px; padding: calc((var(--control-height) - 16px) / 2) 6px; cursor: pointer; }
.listSearch { padding: 4px; }
.listSearch input { width: 100%; }
</style>`);
