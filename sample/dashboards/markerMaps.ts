/** The business on street maps. */
import { amount, cost, product } from '../business/cube';
import { translated } from '../server/language';
import { html } from '../server/markup';
import { markerMap } from './components/markerMap';
import { table } from './components/table';
import { across, type Component, type Dashboard, styleOf } from './dashboard';
import { whole } from './pageColumns';
import { tableLook } from './tableLook';
import { tableDashboard } from './tables';

const bubbles = { ...across(0, 7), top: 646, height: 420, onPhone: { ...whole, top: 880, height: 340 } };
const served = { ...across(7, 5), top: 646, height: 420 };

/** A map that another server draws, and that is set up in a dialog. */
const mapServer: Component = {
  id: 'MAPS1',
  markup: ({ language }) => html`
<div class="value map" style="${styleOf(served)};display:flex;flex-direction:column"><div>${translated('Map server', language)}</div>
<iframe id="MAPS1" title="${translated('Map server', language)}" src="../../mapServer.php?map=1" style="flex:1;width:100%;border:0"></iframe></div>`,
};

const streetMaps = [
  markerMap({
    number: 2,
    name: 'Amount by region',
    looks: 'Markers_Bar',
    filtersOthers: true,
    ...across(0, 7),
    top: 110,
    height: 520,
    onPhone: { ...whole, top: 144, height: 380 },
  }),
  table({
    number: 1,
    dimensions: [product],
    indicators: [amount, cost],
    ...across(7, 5),
    top: 110,
    height: 520,
    onPhone: { ...whole, top: 532, height: 340 },
    settings: { ...tableLook, bShowAlarms: false },
  }),
  markerMap({ number: 3, name: 'Regions as bubbles', looks: 'Bubbles', ...bubbles }),
];

export const markerMaps: Dashboard = {
  ...tableDashboard(77, 'Sales on the map', [...streetMaps, mapServer], streetMaps),
  fitsPhones: true,
};
