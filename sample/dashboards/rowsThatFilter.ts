/** Dashboards on which a click on a row filters the rest. */
import { amount, customerGroup, product, region, units } from '../business/cube';
import { blue, teal } from './charts';
import { half, whole } from './columns';
import { chosenMembers } from './components/chosenMembers';
import { heading } from './components/heading';
import { periodFilter } from './components/periodFilter';
import { table } from './components/table';
import { valueCell } from './components/valueCell';
import type { Box, Component, Dashboard } from './dashboard';
import { tableLook } from './tableLook';

const settings = { ...tableLook, bShowAlarms: false };

const regionsFilterProducts: Dashboard = {
  key: 60,
  name: 'Regions filter products',
  width: 960,
  height: 640,
  refillsInPlace: true,
  components: [
    heading({
      text: 'Regions filter products',
      left: 24,
      top: 16,
      link: { dashboard: 61, name: 'One choice at a time' },
    }),
    periodFilter({ left: 24, top: 72 }),
    regions(
      { left: 24, top: 112, width: 440, height: 288, minWidth: 143 },
      { left: 24, top: 416, width: 440, height: 208 },
    ),
    valueCell({ number: 1, indicator: amount, left: 488, top: 112, width: 216 }),
    valueCell({ number: 2, indicator: units, left: 720, top: 112, width: 216 }),
    products({ left: 488, top: 208, width: 448, height: 416, minWidth: 138 }),
  ],
  inColumns: {
    columnHeights: [616, 616],
    components: [
      heading({
        text: 'Regions filter products',
        left: whole.left,
        top: 12,
        link: { dashboard: 61, name: 'One choice at a time' },
      }),
      periodFilter(half(0, 56)),
      regions({ ...whole, top: 96, height: 288, minWidth: 106 }, { ...whole, top: 396, height: 208 }),
      valueCell({ number: 1, indicator: amount, ...half(0, 12), column: 1 }),
      valueCell({ number: 2, indicator: units, ...half(1, 12), column: 1 }),
      products({ ...whole, top: 108, height: 496, minWidth: 97, column: 1 }),
    ],
  },
};

function regions(place: Box & { minWidth: number }, chart: Box): Component {
  return table({
    ...{ number: 1, ...place },
    dimensions: [region],
    indicators: [amount, units],
    filtersOthers: true,
    settings: { ...settings, nRowHeight: 26 },
    chart: {
      ...chart,
      kind: 'barSide',
      title: 'Drag over regions to choose them',
      selectsRows: true,
      series: [{ colour: blue }, { colour: teal }],
    },
  });
}

function products(place: Box & { minWidth: number }): Component {
  return table({
    ...{ number: 2, ...place },
    dimensions: [product],
    indicators: [amount, units],
    settings: { ...settings, sDrilldownOrder: String(customerGroup.key) },
  });
}

/** It works without the server, and as wide as a phone. */
const oneChoiceAtATime: Dashboard = {
  key: 61,
  name: 'One choice at a time',
  width: 390,
  height: 780,
  refillsInPlace: true,
  worksOffline: true,
  hasMasterFilter: true,
  components: [
    heading({
      text: 'One choice at a time',
      left: 12,
      top: 12,
      link: { dashboard: 60, name: 'Regions filter products' },
    }),
    periodFilter({ left: 12, top: 56 }),
    valueCell({ number: 1, indicator: amount, left: 12, top: 96, width: 179 }),
    valueCell({ number: 2, indicator: units, left: 199, top: 96, width: 179 }),
    chosenMembers({ left: 12, top: 186, width: 366 }),
    table({
      ...{ number: 1, left: 12, top: 228, width: 366, height: 260 },
      dimensions: [region],
      indicators: [amount],
      minWidth: 224,
      filtersOthers: true,
      settings,
    }),
    table({
      ...{ number: 2, left: 12, top: 504, width: 366, height: 264 },
      dimensions: [product],
      indicators: [amount],
      minWidth: 205,
      filtersOthers: true,
      settings,
    }),
  ],
};

export const rowsThatFilterDashboards: readonly Dashboard[] = [regionsFilterProducts, oneChoiceAtATime];
