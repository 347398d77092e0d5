/** What the panel of the designer offers for a chart: its kind, its series, its axes and its legend. */
import type { TextKey } from '../../../src/webclient/common/texts/language';
import { chartKinds } from '../../../src/webclient/data/catalogue/chartKinds';
import { describedChart, MIXABLE, ROUND, SIDES, seriesOfTable } from '../../designer/chartLooks';
import { componentWith, type DesignedBox } from '../../designer/design';
import { nameOf } from '../../designer/metadata';
import { type Language, translated } from '../../server/language';
import { type Finished, html } from '../../server/markup';
import { field } from './page';

type Options = readonly (readonly [key: string, name: string])[];

export function chartFields(chart: DesignedBox, language: Language): Finished {
  const { texts } = language;
  const names = seriesIn(chart);
  const { kind, series, legend = 'none', hiddenAxes = [] } = describedChart(chart, names.length);
  const kinds: Options = chartKinds.map(({ key, text }) => [key, texts[text as TextKey]]);
  const mixable = kinds.filter(([key]) => MIXABLE.includes(key));
  const sides = [texts[245], texts[476], texts[477], texts[478], texts[479]];
  const eachSeries = series.map(
    (each, at) => html`<fieldset data-series><legend>${translated(names[at] ?? '', language)}</legend>
${field(texts[260], choice('kind', mixable, each.kind ?? kind))}
${field(
  texts[251],
  choice(
    'axis',
    [
      ['0', 'Y'],
      ['1', 'Y2'],
    ],
    each.isOnSecondAxis ? '1' : '0',
  ),
)}
${tick('labels', texts[267], each.hasLabels ?? false)}</fieldset>`,
  );
  const axes = (['X', 'Y'] as const).map((axis) => tick(axis, axis, !hiddenAxes.includes(axis)));
  return html`<form id="chart" onchange="drawChart(event)" data-mixable="${MIXABLE.join()}">
${field(texts[260], choice('gallery', kinds, kind))}
${field(
  texts.posLey,
  choice(
    'legend',
    SIDES.map((side, at) => [side, sides[at] ?? '']),
    legend,
  ),
)}
<fieldset data-axes><legend>${texts[251]}</legend>${axes}</fieldset>
${eachSeries}</form>`;
}

/** That of a value shows this and the others that were chosen for it. */
function seriesIn({ id }: DesignedBox): string[] {
  const table = componentWith(id.replace('170_', '155_'));
  if (table && table.id !== id) return seriesOfTable(table);
  const value = componentWith(id.replace('171_', '115_'));
  const others = (value?.charted ?? []).flatMap((each) => componentWith(each) ?? []);
  return value ? [value, ...others].map(nameOf) : [];
}

function choice(name: string, options: Options, chosen: string): Finished {
  const all = options.some(([key]) => key === chosen) ? options : [[chosen, chosen] as const, ...options];
  return html`<select name="${name}">${all.map(([key, text]) => html`<option value="${key}"${key === chosen ? html` selected` : undefined}>${text}</option>`)}</select>`;
}

function tick(name: string, label: string, isOn: boolean): Finished {
  return html`<label class="tick"><input type="checkbox" name="${name}"${isOn ? html` checked` : undefined}>${label}</label>`;
}

/** Another kind is one for all series. Slices have their names beside them, so round charts begin without a legend. */
export const CHART_SCRIPT = `
function drawChart({ target }) {
  const form = document.getElementById("chart");
  const { gallery, legend, X, Y } = form.elements;
  const all = Array.from(form.querySelectorAll("[data-series]"), ({ elements }) => elements);
  if (target === gallery) {
    for (const { kind } of all) kind.value = gallery.value;
    const wasRound = form.querySelector("[data-axes]").hidden;
    if (isRound(gallery.value) !== wasRound) legend.value = wasRound ? "bottom" : "none";
  }
  const series = all.map(({ kind, axis, labels }) => {
    return { kind: kind.value, isOnSecondAxis: axis.value === "1", hasLabels: labels.checked };
  });
  const hiddenAxes = [X, Y].filter(({ checked }) => !checked).map(({ name }) => name);
  send("editwizchart", JSON.stringify({ kind: gallery.value, legend: legend.value, hiddenAxes, series }));
  showWhatFits();
}
function isRound(kind) {
  return ${JSON.stringify(ROUND)}.includes(kind);
}
/** Some kinds can't stand beside others, and round ones have no axes. */
function showWhatFits() {
  const form = document.getElementById("chart");
  if (!form) return;
  const { value } = form.elements.gallery;
  const isMixable = form.dataset.mixable.split(",").includes(value);
  for (const list of form.querySelectorAll("[name=kind]")) list.parentNode.hidden = !isMixable;
  for (const list of form.querySelectorAll("[name=axis]")) list.parentNode.hidden = isRound(value);
  form.querySelector("[data-axes]").hidden = isRound(value);
}
`;
