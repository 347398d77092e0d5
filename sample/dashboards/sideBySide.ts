/** Dashboards whose filters stand open beside what they filter, and narrow each other. */
import { amount, product, region, units } from '../business/cube';
import { heading } from './components/heading';
import { memberLists } from './components/memberLists';
import { periodFilter } from './components/periodFilter';
import { table } from './components/table';
import { valueCell } from './components/valueCell';
import type { Dashboard } from './dashboard';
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
    table({
      number: 1,
      dimensions: [region, product],
      indicators: [amount, units],
      minWidth: 94,
      left: 464,
      top: 208,
      width: 472,
      height: 408,
      settings: tableLook,
    }),
  ],
};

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
