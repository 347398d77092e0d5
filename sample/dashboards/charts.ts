/** Dashboards that show the business in pictures. */
import * as codes from '../../src/webclient/table/model/codes';
import { amount, cost, customerGroup, product, region, units } from '../business/cube';
import { alone, amber, blue, teal } from './chartLook';
import { chronologicalTable } from './components/chronologicalTable';
import { pictureChart } from './components/pictureChart';
import { table } from './components/table';
import { across, type Box, type Component, type Dashboard, onWindow } from './dashboard';
import { whole } from './pageColumns';
import { tableLook } from './tableLook';
import { asCards, below, belowCards, cards, controls, controlsInApp, place, tableDashboard } from './tables';

const settings = { ...tableLook, bShowAlarms: false };

const upper = { top: 110, height: 280 };
const lower = { top: 406, height: 210, reachesDown: true };

const monthsBefore = {
  ...amount,
  column: { nMask: codes.NFM_GraphTrend, nPreviousPeriods: 12, sName: 'Twelve months before', bShowPeriodTitle: false },
};
const costOfAmount = {
  ...cost,
  column: {
    nMask: codes.NFM_Bullet,
    sName: 'Cost of amount',
    bShowPeriodTitle: false,
    metaChart: '2,F,15985386|3,V,15426341',
  },
};

export const chartDashboards: readonly Dashboard[] = [
  {
    ...tableDashboard(
      50,
      'Sales in pictures',
      pictures({
        table: { ...across(0, 3), ...below, onTablet: { ...across(0, 4.5), ...below } },
        regions: { ...across(3, 9), ...upper, onTablet: { ...across(4.5, 7.5), ...upper } },
        customerGroups: { ...across(3, 4), ...lower, onTablet: { ...across(4.5, 3.75), ...lower } },
        months: { ...across(7, 5), ...lower, onTablet: { ...across(8.25, 3.75), ...lower } },
      }),
    ),
    inColumns: {
      columnHeights: [706, 772],
      components: [
        ...controlsInApp('Sales in pictures'),
        ...pictures({
          table: { ...whole, top: 268, height: 504, column: 1 },
          regions: { ...whole, top: 144, height: 298 },
          customerGroups: { ...whole, top: 450, height: 256 },
          months: { ...whole, top: 0, height: 256, column: 1 },
        }),
      ],
    },
  },
  {
    ...tableDashboard(53, 'Choosing in charts', [
      table({
        number: 1,
        ...alone,
        dimensions: [product],
        indicators: [amount, cost],
        settings,
        chart: {
          ...across(0, 6),
          ...below,
          onTablet: { ...across(0, 12), top: 110, height: 290 },
          onPhone: { ...whole, top: 144, height: 500 },
          kind: 'barSide',
          title: 'Products, by their numbers',
          numbers: 'bottom',
          legend: 'bottom',
          comparesSeries: true,
          series: [{ colour: blue }, { colour: teal }],
        },
      }),
      table({
        number: 2,
        ...alone,
        dimensions: [region],
        indicators: [amount],
        settings,
        chart: {
          ...across(6, 6),
          top: 110,
          height: 220,
          reachesDown: 386,
          onTablet: { ...across(0, 12), top: 416, height: 250 },
          onPhone: { ...whole, top: 656, height: 260 },
          kind: 'barSide',
          title: 'Drag over regions to select them',
          selectsRows: true,
          series: [{ colour: amber }],
        },
      }),
      chronologicalTable({
        number: 3,
        ...alone,
        months: 26,
        indicators: [amount, cost],
        chart: {
          ...across(6, 6),
          top: 346,
          height: 370,
          standsLow: true,
          onTablet: { ...across(0, 12), top: 682, height: 300 },
          onPhone: { ...whole, top: 928, height: 320 },
          kind: 'barSide',
          title: 'Choose months in the small chart',
          hasOverview: true,
          legend: 'bottom',
          series: [{ colour: blue }, { colour: teal }],
        },
      }),
    ]),
    fitsPhones: true,
  },
  {
    ...tableDashboard(54, 'Charts with sliders', [
      chronologicalTable({
        number: 1,
        ...alone,
        months: 12,
        monthsToChoose: 24,
        indicators: [amount, cost],
        chart: {
          ...across(0, 12),
          top: 110,
          height: 250,
          onPhone: { ...whole, top: 144, height: 240 },
          kind: 'lineCurve',
          legend: 'top', // the slider lies across the lower edge
          series: [{ colour: blue }, { colour: teal }],
        },
      }),
      table({
        number: 1,
        ...alone,
        dimensions: [region],
        indicators: [amount],
        settings: { ...settings, bZoomScrollChart: true, nZoomStep: 5 },
        chart: {
          ...across(0, 6),
          top: 392,
          height: 250,
          reachesDown: 16,
          onTablet: { ...across(0, 12), top: 392, height: 250 },
          onPhone: { ...whole, top: 428, height: 260 },
          kind: 'barSide',
          title: 'Some regions at a time',
          series: [{ colour: amber, hasLabels: true }],
        },
      }),
      table({
        number: 2,
        ...across(6, 3),
        top: 392,
        height: 250,
        reachesDown: true,
        onTablet: { ...across(0, 6), top: 674, height: 330 },
        onPhone: { ...whole, top: 720, height: 332 },
        dimensions: [customerGroup],
        indicators: [amount, cost],
        settings: { ...settings, bSyncToCompsWithJS: true },
        chart: {
          ...across(9, 3),
          top: 392,
          height: 250,
          reachesDown: true,
          onTablet: { ...across(6, 6), top: 674, height: 330 },
          onPhone: { ...whole, top: 1064, height: 300 },
          kind: 'barSide',
          title: 'The chosen row',
          legend: 'bottom',
          series: [{ colour: blue }, { colour: teal }],
        },
      }),
    ]),
    asksFreely: true,
    fitsPhones: true,
  },
  {
    key: 55,
    name: 'Charts that the server draws',
    ...onWindow,
    refillsInPlace: false,
    fitsPhones: true,
    components: [
      ...controls('Charts that the server draws').slice(0, 2),
      pictureChart({
        number: 1,
        title: 'A click on a row shows it',
        left: 24,
        top: 120,
        onPhone: { left: whole.left, top: 104 },
        table: {
          left: 24,
          top: 470,
          width: 520,
          onTablet: { left: 580, top: 160, width: 676, stretch: 1 },
          onPhone: { ...whole, top: 344 },
        },
      }),
      pictureChart({
        number: 2,
        title: 'A bar shows its best products',
        left: 640,
        shift: 0.5,
        top: 120,
        onTablet: { left: 24, top: 480 },
        onPhone: { left: whole.left, top: 620 },
      }),
    ],
  },
  tableDashboard(51, 'Trends by product', [trends(true)], [trends(false)]),
  {
    ...tableDashboard(52, 'Regions and their trends', [
      table({
        number: 1,
        ...cards,
        dimensions: [region],
        indicators: [amount, { ...monthsBefore, column: { ...monthsBefore.column, bPlottedOriginal: false } }],
        comparedMonths: 12,
        settings: { ...settings, ...asCards(116), bShowTotal: false, bShowGrid: false },
        chart: {
          ...belowCards,
          kind: 'barSide',
          title: 'Amount by region',
          series: [{ colour: blue }],
        },
      }),
    ]),
    followsTable: 'DTD1_CHART',
  },
];

/** Where the amount comes from and, if there is room, what of it the cost takes. */
function trends(hasRoom: boolean): Component {
  return table({
    number: 1,
    dimensions: [product],
    indicators: hasRoom ? [amount, cost, monthsBefore, costOfAmount] : [amount, monthsBefore],
    comparedMonths: 12,
    settings,
    ...place,
  });
}

function pictures(places: Readonly<Record<'table' | 'regions' | 'customerGroups' | 'months', Box>>): Component[] {
  return [
    table({
      number: 1,
      ...places.table,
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
      number: 2,
      ...alone,
      dimensions: [customerGroup],
      indicators: [units],
      settings,
      chart: {
        ...places.customerGroups,
        kind: 'gantt',
        title: 'Units by customer group',
        series: [{ colour: amber, hasLabels: true }],
      },
    }),
    chronologicalTable({
      number: 3,
      ...alone,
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
