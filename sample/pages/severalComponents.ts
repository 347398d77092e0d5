/** The properties of several selected components: how they stand to one another. */
import { languageOf } from '../server/language';
import { type Finished, html } from '../server/markup';
import type { PageRequest } from '../server/request';
import { formPage } from './dialog';

/** By what the client calls them: the picture, and the number or the name of the text. */
const CHANGES = {
  alignm_left: ['alignleft', 886],
  alignm_vert: ['alignvert', 887],
  alignm_right: ['alignright', 888],
  alignm_up: ['alignup', 889],
  alignm_hor: ['alignhor', 890],
  alignm_down: ['aligndown', 891],
  adjustmentwidth: ['adjustmentwidth', 893],
  adjustmentheight: ['adjustmentheight', 894],
  adjustmentsize: ['adjustmentsize', 895],
  dist_hor: ['dist_hor', 'disthor'],
  dist_ver: ['dist_ver', 'distver'],
} as const;

export function severalComponentsPage(request: PageRequest): Finished {
  const { texts } = languageOf(request);
  const buttons = Object.entries(CHANGES).map(
    ([change, [picture, text]]) =>
      html`<button class="change" onclick="arrange('${change}')"><img src="images/${picture}.gif" alt="">${texts[text]}</button>`,
  );
  return formPage(request, html`${look}${buttons}`, SCRIPT);
}

const look = html`<style>
.change { display: flex; align-items: center; gap: 12px; width: 100%; border: 0; text-align: start; }
</style>`;

/** The dashboard changes at once, and the server learns of all components together. It moves what slide shows hold. */
const SCRIPT = `
function ask() {}
function arrange(change) {
  const dashboard = parent.frames.mainFrame;
  const boxes = dashboard.SetOptionMultipleWD(change);
  if (!boxes) return;
  const components = boxes.map(({ compID }) => compID).join("_XWSep_");
  dashboard.StgParams(components, "multiselwizaction", JSON.stringify(boxes), Number(boxes.some(({ compID }) => compID.startsWith("335_"))));
}`;
