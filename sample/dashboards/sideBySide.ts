/** Dashboards whose filters stand open beside what they filter, and narrow each other. */
import { amount, product, region, units } from '../business/cube';
import { half, whole } from './columns';
import { heading } from './components/heading';
import { memberLists } from './components/memberLists';
import { periodFilter } from './components/periodFilter';
import { table } from './components/table';
import { valueCell } from './components/valueCell';
import type { Box, Component, Dashboard } from './dashboard';
import { tableLook } from './tableLook';

const regionsBesideProducts: Dashboard = {
  key: 41,
  name: 'Regions beside products',
  width: 960,
  height: 640,
  refillsInPlace: true,
  components: [
    heading({ text: 'Regions beside products', left: 24, top: 16, link: { dashboard: 42, name: 'On the road' } }),
    periodFilter({ left: 24, top: 72 }),
    ...memberLists({ dimensions: [region, product], gap: 16, left: 24, top: 112, width: 416, height: 504 }),
    valueCell({ number: 1, indicator: amount, left: 464, top: 112 }),
    valueCell({ number: 2, indicator: units, left: 704, top: 112 }),
    regionsAndProducts({ left: 464, top: 208, width: 472, height: 408, minWidth: 94 }),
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
      periodFilter(half(0, 56)),
      ...memberLists({ dimensions: [region, product], gap: 8, ...whole, top: 96, height: 452 }),
      valueCell({ number: 1, indicator: amount, ...half(0, 12), column: 1 }),
      valueCell({ number: 2, indicator: units, ...half(1, 12), column: 1 }),
      regionsAndProducts({ ...whole, top: 108, height: 496, minWidth: 46, column: 1 }),
    ],
  },
};

function regionsAndProducts(place: Box & { minWidth: number }): Component {
  return table({
    ...{ number: 1, ...place },
    dimensions: [region, product],
    indicators: [amount, units],
    settings: tableLook,
  });
}

/** As wide as a phone, and with its data: it works without the server. */
const onTheRoad: Dashboard = {
  key: 42,
  name: 'On the road',
  width: 390,
  height: 780,
  refillsInPlace: true,
  worksOffline: true,
  components: [
    heading({ text: 'On the road', left: 12, top: 12, link: { dashboard: 41, name: 'Regions beside products' } }),
    periodFilter({ left: 12, top: 56 }),
    valueCell({ number: 1, indicator: amount, left: 12, top: 96, width: 179 }),
    valueCell({ number: 2, indicator: units, left: 199, top: 96, width: 179 }),
    ...memberLists({ dimensions: [region, product], gap: 8, left: 12, top: 200, width: 366, height: 568 }),
  ],
};

export const sideBySideDashboards: readonly Dashboard[] = [regionsBesideProducts, onTheRoad];
