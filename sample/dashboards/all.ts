import { amount, cost, customerGroup, product, region, units } from '../business/cube';
import { chartDashboards } from './charts';
import { chosenRowDashboards } from './chosenRows';
import { dimensionFilter } from './components/dimensionFilter';
import { heading } from './components/heading';
import { periodFilter } from './components/periodFilter';
import { table } from './components/table';
import { valueCell } from './components/valueCell';
import type { Dashboard } from './dashboard';
import { profit } from './profit';
import { seenAsDashboards } from './seenAs';
import { sideBySideDashboards } from './sideBySide';
import { tableLook } from './tableLook';
import { tableDashboards } from './tables';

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
    dimensionFilter({ number: 1, dimension: product, left: 220, top: 72, width: 224 }),
    dimensionFilter({ number: 2, dimension: customerGroup, left: 460, top: 72, width: 224 }),
    valueCell({ number: 1, indicator: amount, left: 720, top: 112 }),
    valueCell({ number: 2, indicator: units, left: 720, top: 208 }),
    valueCell({ number: 3, indicator: cost, left: 720, top: 304 }),
    table({
      number: 1,
      dimensions: [region, product],
      indicators: [amount, units],
      rowsLeadTo: 13,
      left: 24,
      top: 112,
      width: 660,
      height: 500,
      settings: tableLook,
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
    heading({ text: 'Product detail', left: 24, top: 16, link: { dashboard: 14, name: 'Key figures' } }),
    periodFilter({ left: 24, top: 72 }),
    dimensionFilter({ number: 1, dimension: region, narrows: [2], left: 220, top: 72, width: 224 }),
    dimensionFilter({ number: 2, dimension: product, narrowedBy: [region], left: 460, top: 72, width: 224 }),
    valueCell({ number: 1, indicator: amount, left: 720, top: 112 }),
    table({
      number: 1,
      dimensions: [product],
      indicators: [amount, units, cost],
      left: 24,
      top: 112,
      width: 660,
      height: 500,
      settings: tableLook,
    }),
  ],
};

/** What people look at on the road: it has half a year with it, and filters without the server. */
const keyFigures: Dashboard = {
  key: 14,
  name: 'Key figures',
  width: 768,
  height: 480, // room for the lists of the filters
  refillsInPlace: true,
  worksOffline: true,
  components: [
    heading({ text: 'Key figures', left: 24, top: 16, link: { dashboard: 12, name: 'Sales overview' } }),
    periodFilter({ left: 24, top: 72 }),
    dimensionFilter({ number: 1, dimension: region, narrows: [2], left: 220, top: 72, width: 224 }),
    dimensionFilter({ number: 2, dimension: product, narrowedBy: [region], left: 460, top: 72, width: 224 }),
    valueCell({ number: 1, indicator: amount, left: 24, top: 128 }),
    valueCell({ number: 2, indicator: units, left: 268, top: 128 }),
    valueCell({ number: 3, indicator: cost, left: 512, top: 128 }),
  ],
};

export const dashboards: readonly [Dashboard, ...Dashboard[]] = [
  salesOverview,
  productDetail,
  keyFigures,
  profit,
  ...sideBySideDashboards,
  ...tableDashboards,
  ...seenAsDashboards,
  ...chartDashboards,
  ...chosenRowDashboards,
];

export function dashboardWith(key: number): Dashboard | undefined {
  return dashboards.find((dashboard) => dashboard.key === key);
}
