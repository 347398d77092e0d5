/** A dashboard for each way in which tables show the business. */
import { amount, cost, customerGroup, product, region, units } from '../business/cube';
import { half, whole } from './columns';
import { chronologicalTable } from './components/chronologicalTable';
import { dimensionFilter } from './components/dimensionFilter';
import { heading } from './components/heading';
import { periodFilter } from './components/periodFilter';
import { table } from './components/table';
import type { Component, Dashboard } from './dashboard';
import { tableLook } from './tableLook';

/** Where a table stands on a dashboard of its own. */
export const place = {
  ...{ left: 24, top: 112, width: 912, height: 504 },
  onPhone: { ...whole, top: 136, height: 640 },
};

export const tableDashboards: readonly Dashboard[] = [
  {
    ...tableDashboard(15, 'Regions and products', [
      table({
        number: 1,
        dimensions: [region, product],
        indicators: [amount, units, cost],
        settings: { ...tableLook, bShowRowSubtotal: true, bFixedTotal: 1 },
        ...place,
      }),
    ]),
    refillsInPlace: true,
    worksOffline: true,
  },
  tableDashboard(16, 'Sales by month', [
    table({
      number: 1,
      dimensions: [region, product],
      indicators: [amount],
      months: 12,
      minWidth: 72,
      settings: { ...tableLook, bShowColTotal: true, bShowAlarms: false },
      ...place,
    }),
  ]),
  {
    ...tableDashboard(17, 'Margin by month', [
      chronologicalTable({
        number: 1,
        months: 12,
        indicators: [amount, cost, units],
        members: region,
        calculations: [
          { name: 'Margin', formula: '{(1) Amount}-{(2) Cost}', format: '#,##0' },
          { name: 'Price', formula: '{(1) Amount}/{(3) Units}', format: '#,##0.00' },
        ],
        settings: { ...tableLook, bShowBorder: true, bWordWrap: false, bAdjustTable: true },
        ...place,
      }),
    ]),
    fitsPhones: false, // the table makes its block as wide as it is
  },
  tableDashboard(18, 'Regions as cards', [
    table({
      number: 1,
      dimensions: [region],
      indicators: [amount],
      settings: { ...tableLook, nTableVC: 1, bShowTotal: false, bShowGrid: false },
      ...place,
    }),
  ]),
  {
    ...tableDashboard(19, 'All sales', [
      table({
        number: 1,
        dimensions: [region, product, customerGroup],
        indicators: [amount, units, cost],
        settings: tableLook,
        ...place,
        height: 1600,
      }),
    ]),
    height: 1736,
  },
  {
    key: 62,
    name: 'Regions that open',
    width: 390,
    height: 780,
    refillsInPlace: true,
    components: [
      heading({ text: 'Regions that open', left: 12, top: 12, link: { dashboard: 15, name: 'All products' } }),
      periodFilter({ left: 12, top: 56 }),
      table({
        ...{ number: 1, left: 12, top: 96, width: 366, height: 672 },
        dimensions: [region, product],
        indicators: [amount, units],
        minWidth: 72,
        settings: { ...tableLook, sPreloadedDims: [region.key, product.key].join(), bShowAlarms: false },
      }),
    ],
  },
];

export function tableDashboard(key: number, name: string, tables: readonly Component[]): Dashboard {
  return {
    key,
    name,
    width: 960,
    height: 640,
    refillsInPlace: false,
    fitsPhones: tables.length === 1,
    components: [
      ...controls(name),
      dimensionFilter({ number: 2, dimension: customerGroup, left: 460, top: 72, width: 224, onPhone: half(0, 94) }),
      ...tables,
    ],
  };
}

/** What stands above the tables: the name, the period and the product. */
export function controls(name: string): Component[] {
  return [
    heading({
      text: name,
      left: 24,
      top: 16,
      onPhone: { left: whole.left, top: 12 },
      link: { dashboard: 12, name: 'Sales overview' },
    }),
    periodFilter({ left: 24, top: 72, onPhone: half(0, 56) }),
    dimensionFilter({ number: 1, dimension: product, left: 220, top: 72, width: 224, onPhone: half(1, 56) }),
  ];
}

/** The controls of a table's dashboard that stands in columns in the app and on phones. */
export function controlsInApp(name: string): Component[] {
  return [
    heading({ text: name, left: whole.left, top: 12, link: { dashboard: 12, name: 'Sales overview' } }),
    periodFilter(half(0, 56)),
    dimensionFilter({ number: 1, dimension: product, ...half(1, 56) }),
    dimensionFilter({ number: 2, dimension: customerGroup, ...whole, top: 94 }),
  ];
}
