import { amount, cost, customerGroup, product, region, target, units } from '../business/cube';
import { savedDesigns } from '../designer/design';
import { forReaders } from '../designer/forReaders';
import { barsAndBanners } from './barsAndBanners';
import { alone, blue, teal } from './chartLook';
import { chartDashboards } from './charts';
import { chosenRowDashboards } from './chosenRows';
import { barsBeside } from './components/barsBeside';
import { dimensionFilter } from './components/dimensionFilter';
import { heading } from './components/heading';
import { periodFilter } from './components/periodFilter';
import { table } from './components/table';
import { tableBar } from './components/tableBar';
import { valueCell } from './components/valueCell';
import { valueWithComments } from './components/valueWithComments';
import { across, type Box, type Component, type Dashboard, onWindow } from './dashboard';
import { gaugesAndBars } from './gaugesAndBars';
import { linkedDashboard } from './linked';
import { maps } from './maps';
import { markerMaps } from './markerMaps';
import { multiDimensionViews } from './multiDimensionViews';
import { nearPlace } from './nearPlace';
import { half, whole } from './pageColumns';
import { profit } from './profit';
import { reportInFrame } from './reportInFrame';
import { rowsThatFilterDashboards } from './rowsThatFilter';
import { salesOverview } from './salesOverview';
import { seenAsDashboards } from './seenAs';
import { sideBySideDashboards } from './sideBySide';
import { tableLook } from './tableLook';
import { below, controls, tableDashboards } from './tables';
import { choosingDashboards } from './tablesWithChoices';
import { targets } from './targets';
import { trends } from './trends';

/** The same business by product; its filters work in place. */
const productDetail: Dashboard = {
  key: 13,
  name: 'Product detail',
  ...onWindow,
  refillsInPlace: true,
  components: [
    heading({ text: 'Product detail', left: 24, top: 16, link: { dashboard: 14, name: 'Key figures' } }),
    periodFilter({ left: 24, top: 64 }),
    dimensionFilter({ number: 1, dimension: region, narrows: [2], left: 212, top: 64, width: 152 }),
    dimensionFilter({ number: 2, dimension: product, narrowedBy: [region], left: 372, top: 64, width: 152 }),
    dimensionFilter({ number: 3, dimension: customerGroup, left: 532, top: 64, width: 188 }),
    tableBar({ table: 1, left: 624, top: 18 }), // in sight beside the explorer, too
    valueCell({ number: 1, indicator: amount, ...across(7, 2.5), top: 110 }),
    valueCell({ number: 2, indicator: units, ...across(9.5, 2.5), top: 110 }),
    customerGroups('Who buys', { ...across(7, 5), top: 206, height: 410, reachesDown: true }),
    products({ ...across(0, 7), ...below }),
  ],
  inColumns: {
    columnHeights: [480, 536],
    components: [
      heading({ text: 'Product detail', left: whole.left, top: 12, link: { dashboard: 14, name: 'Key figures' } }),
      periodFilter(half(0, 48)),
      dimensionFilter({ number: 1, dimension: region, narrows: [2], ...half(1, 48) }),
      dimensionFilter({ number: 2, dimension: product, narrowedBy: [region], ...half(0, 96) }),
      dimensionFilter({ number: 3, dimension: customerGroup, ...half(1, 96) }),
      valueCell({ number: 1, indicator: amount, ...half(0, 144) }),
      valueCell({ number: 2, indicator: units, ...half(1, 144) }),
      customerGroups('Who buys', { ...whole, top: 244, height: 228 }),
      products({ ...whole, top: 12, height: 518, column: 1 }, [amount, target, units]),
    ],
  },
};

/** What people look at on the road: it has half a year with it, and filters without the server. */
const keyFigures: Dashboard = {
  key: 14,
  name: 'Key figures',
  ...onWindow,
  refillsInPlace: true,
  worksOffline: true,
  components: [
    heading({ text: 'Key figures', left: 24, top: 16, link: { dashboard: 12, name: 'Sales overview' } }),
    periodFilter({ left: 24, top: 64 }),
    dimensionFilter({ number: 1, dimension: region, narrows: [2], left: 218, top: 64, width: 224 }),
    dimensionFilter({ number: 2, dimension: product, narrowedBy: [region], left: 458, top: 64, width: 224 }),
    valueCell({ number: 1, indicator: amount, ...across(0, 4), top: 110 }),
    valueCell({ number: 2, indicator: units, ...across(4, 4), top: 110 }),
    valueCell({ number: 3, indicator: cost, leadsTo: 40, ...across(8, 4), top: 110 }),
    regions({ ...across(0, 12), top: 206, height: 410, reachesDown: true }),
  ],
  inColumns: {
    columnHeights: [340, 544],
    components: [
      heading({ text: 'Key figures', left: whole.left, top: 12, link: { dashboard: 12, name: 'Sales overview' } }),
      periodFilter(half(0, 48)),
      dimensionFilter({ number: 1, dimension: region, narrows: [2], ...half(1, 48) }),
      dimensionFilter({ number: 2, dimension: product, narrowedBy: [region], ...whole, top: 96 }),
      valueCell({ number: 1, indicator: amount, ...whole, top: 144 }),
      valueCell({ number: 2, indicator: units, ...half(0, 244) }),
      valueCell({ number: 3, indicator: cost, ...half(1, 244) }),
      regions({ ...whole, top: 12, height: 520, column: 1 }, 'gantt'),
    ],
  },
};

/** People write about a value, and others read it beside the value. */
const whatPeopleSay: Dashboard = {
  key: 63,
  name: 'What people say',
  ...onWindow,
  refillsInPlace: false,
  fitsPhones: true,
  components: [
    ...controls('What people say', { dashboard: 15, name: 'Regions and products' }).slice(0, 2),
    valueWithComments({
      number: 1,
      indicator: amount,
      ...across(0, 12),
      top: 110,
      height: 140,
      onPhone: { ...whole, top: 96, height: 200 },
    }),
    barsBeside(region, amount, {
      ...across(0, 12),
      top: 266,
      height: 350,
      reachesDown: true,
      onPhone: { ...whole, top: 304, height: 440 },
    }),
  ],
};

interface Group {
  name: string;
  dashboards: readonly Dashboard[];
}

const fixedGroups: readonly Group[] = [
  { name: 'Sales', dashboards: [salesOverview, productDetail, keyFigures, profit, reportInFrame, linkedDashboard] },
  { name: 'Filters', dashboards: [...sideBySideDashboards, ...rowsThatFilterDashboards, ...choosingDashboards] },
  { name: 'Tables', dashboards: [...tableDashboards, ...chosenRowDashboards, whatPeopleSay, targets] },
  { name: 'Comparisons', dashboards: [...seenAsDashboards, trends] },
  { name: 'Charts', dashboards: [...chartDashboards, gaugesAndBars, barsAndBanners, multiDimensionViews] },
  { name: 'Maps', dashboards: [maps, markerMaps, nearPlace] },
  { name: 'My dashboards', dashboards: [] },
];

/** As they stand in the explorer. What people have designed follows the others of its group. */
export function groups(): Group[] {
  return fixedGroups.map(({ name, dashboards }, index) => {
    const designed = savedDesigns().filter(({ group }) => group === index + 1);
    return { name, dashboards: [...dashboards, ...designed.map(forReaders)] };
  });
}

export function dashboards(): Dashboard[] {
  return groups().flatMap(({ dashboards }) => dashboards);
}

/** A chart of what each customer group buys. The table behind it has the number 2. */
function customerGroups(title: string, place: Box): Component {
  return table({
    number: 2,
    ...alone,
    dimensions: [customerGroup],
    indicators: [amount],
    settings: { ...tableLook, bShowAlarms: false },
    chart: { ...place, kind: 'gantt', title, series: [{ colour: blue, hasLabels: true }] },
  });
}

/** Red and green amounts have their target beside them. */
function products(place: Box, indicators = [amount, target, units, cost]): Component {
  return table({ number: 1, dimensions: [product], indicators, ...place, settings: tableLook });
}

function regions(place: Box, kind = 'barSide'): Component {
  return table({
    number: 1,
    ...alone,
    dimensions: [region],
    indicators: [amount, cost],
    settings: { ...tableLook, bShowAlarms: false },
    chart: {
      ...place,
      kind,
      title: 'Amount and cost by region',
      legend: 'bottom',
      series: [{ colour: blue }, { colour: teal }],
    },
  });
}

export function dashboardWith(key: number): Dashboard | undefined {
  return dashboards().find((dashboard) => dashboard.key === key);
}
