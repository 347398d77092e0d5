import { amount, cost, customerGroup, product, region, units } from '../business/cube';
import { alone, blue, chartDashboards } from './charts';
import { choosingDashboards } from './choosing';
import { chosenRowDashboards } from './chosenRows';
import { half, whole } from './columns';
import { dimensionFilter } from './components/dimensionFilter';
import { heading } from './components/heading';
import { periodFilter } from './components/periodFilter';
import { table } from './components/table';
import { tableBar } from './components/tableBar';
import { valueCell } from './components/valueCell';
import { valueWithComments } from './components/valueWithComments';
import type { Box, Component, Dashboard } from './dashboard';
import { profit } from './profit';
import { rowsThatFilterDashboards } from './rowsThatFilter';
import { salesOverview } from './salesOverview';
import { seenAsDashboards } from './seenAs';
import { sideBySideDashboards } from './sideBySide';
import { tableLook } from './tableLook';
import { tableDashboards } from './tables';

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
    tableBar({ table: 1, left: 704, top: 72 }),
    valueCell({ number: 1, indicator: amount, left: 704, top: 112 }),
    valueCell({ number: 2, indicator: units, left: 704, top: 208 }),
    customerGroups('Who buys', { left: 696, top: 304, width: 248, height: 312 }),
    products({ left: 24, top: 112, width: 674, height: 500 }, 161),
  ],
  inColumns: {
    columnHeights: [472, 536],
    components: [
      heading({ text: 'Product detail', left: whole.left, top: 12, link: { dashboard: 14, name: 'Key figures' } }),
      periodFilter(half(0, 56)),
      dimensionFilter({ number: 1, dimension: region, narrows: [2], ...half(1, 56) }),
      dimensionFilter({ number: 2, dimension: product, narrowedBy: [region], ...whole, top: 94 }),
      valueCell({ number: 1, indicator: amount, ...half(0, 136) }),
      valueCell({ number: 2, indicator: units, ...half(1, 136) }),
      customerGroups('Who buys', { ...whole, top: 236, height: 228 }),
      products({ ...whole, top: 12, height: 518, column: 1 }, 61),
    ],
  },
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
  inColumns: {
    columnHeights: [136, 400], // room for the lists of the filters
    components: [
      heading({ text: 'Key figures', left: whole.left, top: 12, link: { dashboard: 12, name: 'Sales overview' } }),
      periodFilter(half(0, 56)),
      dimensionFilter({ number: 1, dimension: region, narrows: [2], ...half(1, 56) }),
      dimensionFilter({ number: 2, dimension: product, narrowedBy: [region], ...whole, top: 94 }),
      valueCell({ number: 1, indicator: amount, ...whole, top: 12, column: 1 }),
      valueCell({ number: 2, indicator: units, ...half(0, 112), column: 1 }),
      valueCell({ number: 3, indicator: cost, ...half(1, 112), column: 1 }),
    ],
  },
};

/** People write about a value, and others read it beside the value. */
const whatPeopleSay: Dashboard = {
  key: 63,
  name: 'What people say',
  width: 390,
  height: 400,
  refillsInPlace: false,
  components: [
    heading({ text: 'What people say', left: 12, top: 12, link: { dashboard: 15, name: 'All products' } }),
    periodFilter({ left: 12, top: 56 }),
    valueWithComments({ number: 1, indicator: amount, left: 12, top: 96 }),
  ],
};

interface Group {
  name: string;
  dashboards: readonly Dashboard[];
}

/** As they stand in the explorer. */
export const groups: readonly Group[] = [
  { name: 'Sales', dashboards: [salesOverview, productDetail, keyFigures, profit] },
  { name: 'Filters', dashboards: [...sideBySideDashboards, ...rowsThatFilterDashboards, ...choosingDashboards] },
  { name: 'Tables', dashboards: [...tableDashboards, ...chosenRowDashboards, whatPeopleSay] },
  { name: 'Comparisons', dashboards: seenAsDashboards },
  { name: 'Charts', dashboards: chartDashboards },
];

export const dashboards: readonly Dashboard[] = groups.flatMap(({ dashboards }) => dashboards);

/** A chart of what each customer group buys. The table behind it has the number 2. */
function customerGroups(title: string, place: Box): Component {
  return table({
    ...{ number: 2, ...alone },
    dimensions: [customerGroup],
    indicators: [amount],
    settings: { ...tableLook, bShowAlarms: false },
    chart: { ...place, kind: 'gantt', title, series: [{ colour: blue, hasLabels: true }] },
  });
}

function products(place: Box, minWidth: number): Component {
  const indicators = [amount, units, cost];
  return table({ number: 1, dimensions: [product], indicators, minWidth, ...place, settings: tableLook });
}

export function dashboardWith(key: number): Dashboard | undefined {
  return dashboards.find((dashboard) => dashboard.key === key);
}
