/** What lies around a place, and areas that people draw on the map. */
import { amount, cost, region, sales } from '../business/cube';
import { withGeofences } from '../pages/geofences';
import { lines, script } from '../server/markup';
import { markerMap } from './components/markerMap';
import { namedValue } from './components/namedValue';
import { table } from './components/table';
import { across, type Component, type Dashboard } from './dashboard';
import { half, whole } from './pageColumns';
import { tableLook } from './tableLook';
import { tableDashboard } from './tables';

const TABLE = 'TD1';

const map = markerMap({
  number: 2,
  name: 'Amount by region',
  looks: 'Bubbles',
  filtersOthers: true,
  ...across(0, 7),
  top: 110,
  height: 580,
  onTablet: { ...across(0, 12), top: 110 },
  onPhone: { ...whole, top: 144, height: 420 },
  settings: {
    ...withGeofences,
    bRadioEnabled: true,
    bRI_LoadFullTable: true,
    objJovrelDataInf: `{sIndicators:${amount.key} _XWComa_TDs:'${TABLE}'}`,
  },
});

/** A click on a marker shows its region alone in the table; taken back, the table has again what lies around the place. */
const mapWithClicks: Component = {
  ...map,
  declare: (view) =>
    lines([
      map.declare?.(view),
      script`
function fMapRegEAS2(index) { oXylarMaps.MAP2.ExecuteClickOnGoogleMap(MAP2.aMarkersInf[index]); }
function MapReg2_Marker_() {
  oXylarMaps.MAP2.ExecuteClickOnGoogleMap("XWSREMOVE");
  refreshTableRI(${TABLE}, ${sales.key}, ${region.key}, MAP2.aKeyElemsInside.join("_XWSepD_") || "XWSREMOVE");
}`,
    ]),
};

const components = [
  mapWithClicks,
  namedValue({
    number: 5,
    title: 'Radius, km',
    name: 'MAP2_Radio',
    ...across(7, 1.5),
    top: 110,
    onTablet: { ...across(0, 4), top: 706 },
    onPhone: half(0, 572),
  }),
  namedValue({
    number: 6,
    title: 'Regions inside',
    name: 'MAP2_Inside',
    ...across(8.5, 1.5),
    top: 110,
    onTablet: { ...across(4, 4), top: 706 },
    onPhone: half(1, 572),
  }),
  namedValue({
    number: 7,
    title: 'Nearest',
    name: 'MAP2_NearestDesc',
    ...across(10, 2),
    top: 110,
    onTablet: { ...across(8, 4), top: 706 },
    onPhone: { ...whole, top: 672 },
  }),
  table({
    number: 1,
    dimensions: [region],
    indicators: [amount, cost],
    ...across(7, 5),
    top: 206,
    height: 484,
    onTablet: { ...across(0, 12), top: 802 },
    onPhone: { ...whole, top: 772, height: 420 },
    settings: { ...tableLook, bShowAlarms: false },
  }),
];

export const nearPlace: Dashboard = { ...tableDashboard(79, 'Around a place', components), fitsPhones: true };
