/** Dashboards whose filters stand open beside what they filter, and narrow each other. */
import { amount, product, region, units } from '../business/cube';
import { heading } from './components/heading';
import { memberLists } from './components/memberLists';
import { periodFilter } from './components/periodFilter';
import { table } from './components/table';
import { valueCell } from './components/valueCell';
import { across, type Box, type Component, type Dashboard, onWindow } from './dashboard';
import { half, whole } from './pageColumns';
import { tableLook } from './tableLook';
import { below, controls } from './tables';

const regionsBesideProducts: Dashboard = {
  key: 41,
  name: 'Regions beside products',
  ...onWindow,
  refillsInPlace: true,
  components: [
    heading({ text: 'Regions beside products', left: 24, top: 16, link: { dashboard: 42, name: 'On the road' } }),
    periodFilter({ left: 24, top: 64 }),
    ...memberLists({ dimensions: [region, product], gap: 16, ...across(0, 5), ...below }),
    valueCell({ number: 1, indicator: amount, ...across(5, 3.5), top: 110 }),
    valueCell({ number: 2, indicator: units, ...across(8.5, 3.5), top: 110 }),
    regionsAndProducts({ ...across(5, 7), top: 206, height: 410, reachesDown: true }),
  ],
  inColumns: {
    columnHeights: [560, 616],
    components: [
      heading({
        text: 'Regions beside products',
        left: whole.left,
        top: 12,
        link: { dashboard: 42, name: 'On the road' },
      }),
      periodFilter(half(0, 48)),
      ...memberLists({ dimensions: [region, product], gap: 8, ...whole, top: 96, height: 452 }),
      valueCell({ number: 1, indicator: amount, ...half(0, 12), column: 1 }),
      valueCell({ number: 2, indicator: units, ...half(1, 12), column: 1 }),
      regionsAndProducts({ ...whole, top: 108, height: 496, column: 1 }),
    ],
  },
};

function regionsAndProducts(place: Box): Component {
  return table({
    number: 1,
    ...place,
    dimensions: [region, product],
    indicators: [amount, units],
    settings: { ...tableLook, bShowAlarms: false },
  });
}

/** It has its data with it, and works without the server. */
const onTheRoad: Dashboard = {
  key: 42,
  name: 'On the road',
  ...onWindow,
  refillsInPlace: true,
  worksOffline: true,
  fitsPhones: true,
  components: [
    ...controls('On the road', { dashboard: 41, name: 'Regions beside products' }).slice(0, 2),
    valueCell({ number: 1, indicator: amount, ...across(0, 6), top: 110, onPhone: half(0, 96) }),
    valueCell({ number: 2, indicator: units, ...across(6, 6), top: 110, onPhone: half(1, 96) }),
    ...memberLists({
      dimensions: [region, product],
      gap: 16,
      ...across(0, 12),
      top: 206,
      height: 410,
      reachesDown: true,
      onPhone: { ...whole, top: 192, height: 576 },
    }),
  ],
};

export const sideBySideDashboards: readonly Dashboard[] = [regionsBesideProducts, onTheRoad];
