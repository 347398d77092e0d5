/** Dashboards on which a click on a row filters the rest. */
import { amount, customerGroup, product, region, units } from '../business/cube';
import { blue, teal } from './chartLook';
import { chosenMembers } from './components/chosenMembers';
import { heading } from './components/heading';
import { periodFilter } from './components/periodFilter';
import { table } from './components/table';
import { valueCell } from './components/valueCell';
import { across, type Box, type Component, type Dashboard, onWindow } from './dashboard';
import { half, whole } from './pageColumns';
import { tableLook } from './tableLook';
import { controls } from './tables';

/** Whoever has chosen a row takes that back by the total, which is always in sight. */
const settings = { ...tableLook, bShowAlarms: false, bFixedTotal: 1 };

const regionsFilterProducts: Dashboard = {
  key: 60,
  name: 'Regions filter products',
  ...onWindow,
  refillsInPlace: true,
  components: [
    heading({
      text: 'Regions filter products',
      left: 24,
      top: 16,
      link: { dashboard: 61, name: 'One choice at a time' },
    }),
    periodFilter({ left: 24, top: 64 }),
    regions(
      { ...across(0, 6), top: 110, height: 274, reachesDown: 300 },
      { ...across(0, 6), top: 400, height: 284, standsLow: true },
    ),
    valueCell({ number: 1, indicator: amount, ...across(6, 3), top: 110 }),
    valueCell({ number: 2, indicator: units, ...across(9, 3), top: 110 }),
    products({ ...across(6, 6), top: 206, height: 410, reachesDown: true }),
  ],
  inColumns: {
    columnHeights: [676, 676],
    components: [
      heading({
        text: 'Regions filter products',
        left: whole.left,
        top: 12,
        link: { dashboard: 61, name: 'One choice at a time' },
      }),
      periodFilter(half(0, 48)),
      regions({ ...whole, top: 96, height: 270 }, { ...whole, top: 386, height: 278 }),
      valueCell({ number: 1, indicator: amount, ...half(0, 12), column: 1 }),
      valueCell({ number: 2, indicator: units, ...half(1, 12), column: 1 }),
      products({ ...whole, top: 108, height: 556, column: 1 }),
    ],
  },
};

function regions(place: Box, chart: Box): Component {
  return table({
    number: 1,
    ...place,
    dimensions: [region],
    indicators: [amount, units],
    filtersOthers: true,
    settings: { ...settings, nRowHeight: 26 },
    chart: {
      ...chart,
      kind: 'barSide',
      title: 'Drag over regions to choose them',
      legend: 'bottom',
      selectsRows: true,
      series: [{ colour: blue }, { colour: teal }],
    },
  });
}

function products(place: Box): Component {
  return table({
    number: 2,
    ...place,
    dimensions: [product],
    indicators: [amount, units],
    settings: { ...settings, sDrilldownOrder: String(customerGroup.key) },
  });
}

/** It works without the server. */
const oneChoiceAtATime: Dashboard = {
  key: 61,
  name: 'One choice at a time',
  ...onWindow,
  refillsInPlace: true,
  worksOffline: true,
  hasMasterFilter: true,
  fitsPhones: true,
  components: [
    ...controls('One choice at a time', { dashboard: 60, name: 'Regions filter products' }).slice(0, 2),
    valueCell({ number: 1, indicator: amount, ...across(0, 6), top: 110, onPhone: half(0, 96) }),
    valueCell({ number: 2, indicator: units, ...across(6, 6), top: 110, onPhone: half(1, 96) }),
    chosenMembers({ left: 218, top: 62, width: 500, onPhone: { ...whole, top: 186 } }),
    table({
      number: 1,
      ...across(0, 6),
      top: 206,
      height: 410,
      reachesDown: true,
      onPhone: { ...whole, top: 228, height: 260 },
      dimensions: [region],
      indicators: [amount],
      filtersOthers: true,
      settings,
    }),
    table({
      number: 2,
      ...across(6, 6),
      top: 206,
      height: 410,
      reachesDown: true,
      onPhone: { ...whole, top: 504, height: 264 },
      dimensions: [product],
      indicators: [amount],
      filtersOthers: true,
      settings,
    }),
  ],
};

export const rowsThatFilterDashboards: readonly Dashboard[] = [regionsFilterProducts, oneChoiceAtATime];
