/** Dashboards that show the business in pictures. */
import * as codes from '../../src/webclient/table/model/codes';
import { amount, cost, customerGroup, product, region, units } from '../business/cube';
import { whole } from './columns';
import { chronologicalTable } from './components/chronologicalTable';
import { table } from './components/table';
import type { Box, Component, Dashboard } from './dashboard';
import { tableLook } from './tableLook';
import { controlsInApp, place, tableDashboard } from './tables';

export const [blue, teal, amber] = ['2563EB', '0D9488', 'F59E0B'];
const settings = { ...tableLook, bShowAlarms: false };
/** A chart without its table. */
export const alone = { isHidden: true, left: 0, top: 0, width: 0, height: 0 };

export const chartDashboards: readonly Dashboard[] = [
  {
    ...tableDashboard(
      50,
      'Sales in pictures',
      pictures({
        table: { left: 24, top: 112, width: 250, height: 504 },
        regions: { left: 290, top: 104, width: 654, height: 256 },
        customerGroups: { left: 290, top: 368, width: 320, height: 256 },
        months: { left: 624, top: 368, width: 320, height: 256 },
      }),
    ),
    refillsInPlace: true,
    inColumns: {
      columnHeights: [656, 772],
      components: [
        ...controlsInApp('Sales in pictures'),
        ...pictures({
          table: { ...whole, top: 268, height: 504, column: 1 },
          regions: { ...whole, top: 136, height: 256 },
          customerGroups: { ...whole, top: 400, height: 256 },
          months: { ...whole, top: 0, height: 256, column: 1 },
        }),
      ],
    },
  },
  tableDashboard(53, 'Choosing in charts', [
    table({
      ...{ number: 1, ...alone },
      dimensions: [product],
      indicators: [amount, cost],
      chart: {
        ...{ left: 24, top: 104, width: 456, height: 260 },
        kind: 'barSide',
        title: 'Products, by their numbers',
        numbers: 'bottom',
        comparesSeries: true,
        series: [{ colour: blue }, { colour: teal }],
      },
    }),
    table({
      ...{ number: 2, ...alone },
      dimensions: [region],
      indicators: [amount],
      chart: {
        ...{ left: 496, top: 104, width: 448, height: 260 },
        kind: 'barSide',
        title: 'Drag over regions to select them',
        selectsRows: true,
        series: [{ colour: amber }],
      },
    }),
    chronologicalTable({
      ...{ number: 3, ...alone },
      months: 26,
      indicators: [amount, cost],
      chart: {
        ...{ left: 24, top: 376, width: 920, height: 256 },
        kind: 'barSide',
        title: 'Drag over the small chart to choose the months',
        hasOverview: true,
        series: [{ colour: blue }, { colour: teal }],
      },
    }),
  ]),
  tableDashboard(51, 'Trends by product', [
    table({
      number: 1,
      dimensions: [product],
      indicators: [
        amount,
        cost,
        { ...amount, column: { nMask: codes.NFM_GraphTrend, sName: 'Last year' } },
        {
          ...cost,
          column: { nMask: codes.NFM_Bullet, sName: 'Cost of amount', metaChart: '2,F,15985386|3,V,15426341' },
        },
      ],
      comparedMonths: 12,
      settings,
      ...place,
    }),
  ]),
  {
    ...tableDashboard(52, 'Regions and their trends', [
      table({
        ...{ number: 1, left: 24, top: 112, width: 500, height: 504 },
        dimensions: [region],
        indicators: [
          amount,
          { ...amount, column: { nMask: codes.NFM_GraphTrend, sName: 'Last year', bPlottedOriginal: false } },
        ],
        comparedMonths: 12,
        settings: { ...settings, nTableVC: 1, bShowTotal: false, bShowGrid: false },
        chart: {
          ...{ left: 540, top: 112, width: 400, height: 280 },
          kind: 'barSide',
          title: 'Amount',
          series: [{ colour: blue }],
        },
      }),
    ]),
    fitsPhones: false,
  },
];

function pictures(places: Readonly<Record<'table' | 'regions' | 'customerGroups' | 'months', Box>>): Component[] {
  return [
    table({
      ...{ number: 1, ...places.table },
      dimensions: [region],
      indicators: [amount, cost],
      settings,
      chart: {
        ...places.regions,
        kind: 'barSide',
        title: 'Amount and cost by region',
        legend: 'bottom',
        series: [{ colour: blue }, { colour: teal }],
      },
    }),
    table({
      ...{ number: 2, ...alone },
      dimensions: [customerGroup],
      indicators: [units],
      chart: {
        ...places.customerGroups,
        kind: 'gantt',
        title: 'Units by customer group',
        series: [{ colour: amber, hasLabels: true }],
      },
    }),
    chronologicalTable({
      ...{ number: 3, ...alone },
      months: 12,
      indicators: [amount, cost],
      chart: {
        ...places.months,
        kind: 'lineCurve',
        title: 'The last twelve months',
        legend: 'bottom',
        series: [{ colour: blue }, { colour: teal }],
      },
    }),
  ];
}
