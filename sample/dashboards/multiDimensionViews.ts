/** Ways to see several dimensions at once. */
import { amount, customerGroup, product, region } from '../business/cube';
import { alone } from './chartLook';
import { headOf, mapView } from './components/mapView';
import { table } from './components/table';
import { across, type Component, type Dashboard } from './dashboard';
import { whole } from './pageColumns';
import { tableLook } from './tableLook';
import { tableDashboard } from './tables';

const ROW = 336;
const PHONE_ROW = 348;

/** Three beside each other, on tablets two, on phones one. */
function placeOf(place: number) {
  const row = Math.floor(place / 3);
  const column = place % 3;
  return {
    ...across(4 * column, 4),
    top: 110 + row * ROW,
    height: ROW - 16,
    onTablet: { ...across(6 * (place % 2), 6), top: 110 + Math.floor(place / 2) * ROW },
    onPhone: { ...whole, top: 144 + place * PHONE_ROW, height: PHONE_ROW - 8 },
  };
}

const settings = { ...tableLook, bShowAlarms: false, bShowTotal: false };

/** A table that only feeds the view of the same number. */
function feeding(number: number, description: Partial<Parameters<typeof table>[0]>): Component {
  return table({
    number,
    ...alone,
    headOfView: headOf(placeOf(number - 1)),
    dimensions: [region, customerGroup],
    indicators: [amount],
    ...description,
    settings: { ...settings, sMAP_ID: `MapReg${number}`, ...description.settings },
  });
}

export const multiDimensionViews: Dashboard = {
  ...tableDashboard(69, 'Views', [
    mapView({
      number: 1,
      name: 'Regions and who buys there',
      effect: 'TreeMap',
      settings: { TreeMap: 2 },
      table: 1,
      ...placeOf(0),
    }),
    feeding(1, {}),
    mapView({ number: 2, name: 'Customer groups by month', effect: 'HeatMap', table: 2, ...placeOf(1) }),
    feeding(2, { dimensions: [customerGroup], months: 12 }),
    mapView({ number: 3, name: 'Who buys the same', effect: 'Venn', table: 3, ...placeOf(2) }),
    feeding(3, { dimensions: [region, product], settings: { sPivots: String(customerGroup.key), bPivoteTable: true } }),
    mapView({ number: 4, name: 'From region to customer group', effect: 'Tree', table: 4, ...placeOf(3) }),
    feeding(4, {}),
    mapView({ number: 5, name: 'Regions in a wheel', effect: 'Wheel', table: 5, ...placeOf(4) }),
    feeding(5, {}),
    mapView({ number: 6, name: 'How they belong together', effect: 'Grafo', table: 6, ...placeOf(5) }),
    feeding(6, {}),
    mapView({
      number: 7,
      name: 'Products, by their amount',
      effect: 'BubblePack',
      ...placeOf(6),
      members: { indicator: amount, dimension: product },
      filtersOthers: true,
    }),
    mapView({
      number: 8,
      name: 'Customer groups',
      effect: 'BubbleBounce',
      ...placeOf(7),
      members: { indicator: amount, dimension: customerGroup },
    }),
    mapView({
      number: 9,
      name: 'Regions in words',
      effect: 'WordCloud',
      ...placeOf(8),
      members: { indicator: amount, dimension: region },
      filtersOthers: true,
    }),
  ]),
  fitsPhones: true,
};
