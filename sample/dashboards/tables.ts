/** A dashboard for each way in which tables show the business. */
import { amount, cost, customerGroup, type Dimension, type Indicator, product, region, units } from '../business/cube';
import { barsBeside } from './components/barsBeside';
import { chronologicalTable } from './components/chronologicalTable';
import { dimensionFilter } from './components/dimensionFilter';
import { heading } from './components/heading';
import { periodFilter } from './components/periodFilter';
import { table } from './components/table';
import { across, type Component, type Dashboard, onWindow } from './dashboard';
import { half, whole } from './pageColumns';
import { tableLook } from './tableLook';

/** What stands below the controls goes down to the end of the window. */
export const below = { top: 110, height: 506, reachesDown: true };

/** With all regions in sight. */
export const asCards = (size: number) => ({ nTableVC: 1, sTableVCMD: `_____${size}` });

/** Where a table stands on a dashboard of its own. */
export const place = { ...across(0, 12), ...below, onPhone: { ...whole, top: 144, height: 632, reachesDown: true } };
/** On a phone, something stands below it. */
export const placeAbove = { ...place, onPhone: { ...whole, top: 144, height: 632 } };
/** On a phone below one row of controls. */
export const higherPlace = { ...place, onPhone: { ...whole, top: 96, height: 672, reachesDown: true } };

/** Two rows of cards, and the chart below them. A tablet has its chart beside them. */
export const cards = {
  ...placeAbove,
  top: 110,
  height: 290,
  reachesDown: false,
  onTablet: { ...across(0, 7), ...below },
};
export const belowCards = {
  ...across(0, 12),
  top: 408,
  height: 208,
  reachesDown: true,
  onTablet: { ...across(7, 5), ...below },
  onPhone: { ...whole, top: 792, height: 300 },
};

export const tableDashboards: readonly Dashboard[] = [
  {
    ...tableDashboard(
      15,
      'Regions and products',
      [regionsAndProducts([amount, units, cost])],
      [regionsAndProducts([amount, units])],
    ),
    worksOffline: true,
  },
  tableDashboard(16, 'Sales by month', [salesByMonth([region, product], 12)], [salesByMonth([region], 3)]),
  tableDashboard(17, 'Margin by month', [marginByMonth(12)], [marginByMonth(3)]),
  {
    ...tableDashboard(18, 'Regions as cards', [
      table({
        number: 1,
        dimensions: [region],
        indicators: [amount],
        settings: { ...tableLook, ...asCards(124), bShowTotal: false, bShowGrid: false, bShowAlarms: false },
        ...cards,
      }),
      barsBeside(customerGroup, amount, belowCards),
    ]),
    fitsPhones: true,
    followsTable: 'DTD9_CHART',
  },
  tableDashboard(
    19,
    'All sales',
    [allSales([region, product, customerGroup], [amount, units, cost])],
    [allSales([product, customerGroup], [amount, units])],
  ),
  {
    key: 62,
    name: 'Regions that open',
    ...onWindow,
    refillsInPlace: true,
    fitsPhones: true,
    components: [
      ...controls('Regions that open', { dashboard: 15, name: 'Regions and products' }).slice(0, 2),
      table({
        number: 1,
        ...higherPlace,
        dimensions: [region, product],
        indicators: [amount, units, cost],
        settings: {
          ...tableLook,
          sPreloadedDims: [region.key, product.key].join(),
          bShowAlarms: false,
          sShowHideCols: '4_5',
          nShowHideCons: 4, // units or cost
        },
      }),
    ],
  },
];

function regionsAndProducts(indicators: readonly Indicator[]): Component {
  return table({
    number: 1,
    dimensions: [region, product],
    indicators,
    ...place,
    settings: { ...tableLook, bShowRowSubtotal: true, bFixedTotal: 1, bShowAlarms: false },
  });
}

function salesByMonth(dimensions: readonly Dimension[], months: number): Component {
  return table({
    number: 1,
    dimensions,
    indicators: [amount],
    months,
    newestFirst: true,
    minWidth: 57, // so that a small laptop shows them all
    settings: { ...tableLook, bShowColTotal: true, bShowAlarms: false },
    ...place,
  });
}

function marginByMonth(months: number): Component {
  return chronologicalTable({
    number: 1,
    months,
    newestFirst: true,
    indicators: [amount, cost, units],
    members: region,
    calculations: [
      { name: 'Margin', formula: '{(1) Amount}-{(2) Cost}', format: '#,##0' },
      { name: 'Price', formula: '{(1) Amount}/{(3) Units}', format: '#,##0.00' },
    ],
    settings: { ...tableLook, bShowAlarms: false },
    ...place,
  });
}

function allSales(dimensions: readonly Dimension[], indicators: readonly Indicator[]): Component {
  return table({
    number: 1,
    dimensions,
    indicators,
    ...place,
    settings: { ...tableLook, bShowAlarms: false },
  });
}

/** On phones, other tables may stand in the place of these. */
export function tableDashboard(
  key: number,
  name: string,
  tables: readonly Component[],
  tablesOnPhone = tables,
): Dashboard {
  const filters = [
    ...controls(name),
    dimensionFilter({
      number: 2,
      dimension: customerGroup,
      left: 458,
      top: 64,
      width: 224,
      onPhone: { ...whole, top: 96 },
    }),
  ];
  return {
    key,
    name,
    ...onWindow,
    refillsInPlace: true,
    fitsPhones: tables.length === 1,
    components: [...filters, ...tables],
    componentsOnPhone: [...filters, ...tablesOnPhone],
  };
}

/** What stands above the tables: the name, the period and the product. */
export function controls(name: string, link = { dashboard: 12, name: 'Sales overview' }): Component[] {
  return [
    heading({ text: name, left: 24, top: 16, onPhone: { left: whole.left, top: 12 }, link }),
    periodFilter({ left: 24, top: 64, onPhone: half(0, 48) }),
    dimensionFilter({ number: 1, dimension: product, left: 218, top: 64, width: 224, onPhone: half(1, 48) }),
  ];
}

/** The controls of a table's dashboard that stands in columns in the app and on phones. */
export function controlsInApp(name: string): Component[] {
  return [
    heading({ text: name, left: whole.left, top: 12, link: { dashboard: 12, name: 'Sales overview' } }),
    periodFilter(half(0, 48)),
    dimensionFilter({ number: 1, dimension: product, ...half(1, 48) }),
    dimensionFilter({ number: 2, dimension: customerGroup, ...whole, top: 96 }),
  ];
}
