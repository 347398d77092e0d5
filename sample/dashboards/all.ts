import { dimensionFilter } from './components/dimensionFilter';
import { heading } from './components/heading';
import { periodFilter } from './components/periodFilter';
import { table } from './components/table';
import { valueCell } from './components/valueCell';
import type { Dashboard } from './dashboard';

const REGION = 1;
const PRODUCT = 2;
const CUSTOMER_GROUP = 3;
const AMOUNT = 11;
const UNITS = 12;
const COST = 13;

/** Name of the group of dashboards in the explorer. */
export const groupName = 'Samples';

const salesOverview: Dashboard = {
  key: 12,
  name: 'Sales overview',
  width: 960,
  height: 640,
  refillsInPlace: false,
  components: [
    heading({ text: 'Sales overview', left: 24, top: 16, link: { dashboard: 13, name: 'Product detail' } }),
    periodFilter({ left: 24, top: 72 }),
    dimensionFilter({ number: 1, dimension: PRODUCT, left: 220, top: 72, width: 220 }),
    dimensionFilter({ number: 2, dimension: CUSTOMER_GROUP, left: 460, top: 72, width: 220 }),
    valueCell({ number: 1, indicator: AMOUNT, left: 720, top: 112 }),
    valueCell({ number: 2, indicator: UNITS, left: 720, top: 192 }),
    valueCell({ number: 3, indicator: COST, left: 720, top: 272 }),
    table({
      number: 1,
      dimensions: [REGION, PRODUCT],
      indicators: [AMOUNT, UNITS],
      left: 24,
      top: 112,
      width: 660,
      height: 500,
    }),
  ],
};

/** The same business by product; its filters work in place. */
const productDetail: Dashboard = {
  key: 13,
  name: 'Product detail',
  width: 960,
  height: 640,
  refillsInPlace: true,
  components: [
    heading({ text: 'Product detail', left: 24, top: 16, link: { dashboard: 12, name: 'Sales overview' } }),
    periodFilter({ left: 24, top: 72 }),
    dimensionFilter({ number: 1, dimension: REGION, left: 220, top: 72, width: 220 }),
    valueCell({ number: 1, indicator: AMOUNT, left: 720, top: 112 }),
    table({
      number: 1,
      dimensions: [PRODUCT],
      indicators: [AMOUNT, UNITS, COST],
      left: 24,
      top: 112,
      width: 660,
      height: 500,
    }),
  ],
};

export const dashboards: readonly [Dashboard, ...Dashboard[]] = [salesOverview, productDetail];

export function dashboardWith(key: number): Dashboard | undefined {
  return dashboards.find((dashboard) => dashboard.key === key);
}
