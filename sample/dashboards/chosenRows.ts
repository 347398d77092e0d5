/** Dashboards whose tables pick, group and mark rows by what they have sold. */
import * as codes from '../../src/webclient/table/model/codes';
import { amount, cost, customerGroup, type Indicator, product, region, units } from '../business/cube';
import { blue } from './chartLook';
import { type Calculation, table } from './components/table';
import { conditionalFormat } from './conditionalFormat';
import { across, type Component, type Dashboard } from './dashboard';
import { whole } from './pageColumns';
import { tableLook } from './tableLook';
import { below, place, placeAbove, tableDashboard } from './tables';

const settings = { ...tableLook, bShowAlarms: false };

export const chosenRowDashboards: readonly Dashboard[] = [
  {
    ...tableDashboard(30, 'Products that make 80 %', [
      table({
        number: 1,
        dimensions: [product],
        indicators: [
          { ...amount, column: { nVisibility: codes.NFV_80_20, bShowOthers: true } },
          { ...amount, column: { nMask: codes.NFM_Porcentage, bPlottedOriginal: false } },
          { ...units, column: { bPlottedOriginal: false } },
        ],
        settings: { ...settings, nIdOrder: 2, bOrderDesc: true },
        ...placeAbove,
        ...across(0, 6),
        chart: {
          ...across(6, 6),
          ...below,
          onPhone: { ...whole, top: 792, height: 420 },
          kind: 'gantt',
          title: 'Amount by product',
          series: [{ colour: blue, hasLabels: true }],
        },
      }),
    ]),
    followsTable: 'DTD1_CHART',
  },
  tableDashboard(31, 'Regions by sales', [inRanges([amount, units, cost])], [inRanges([amount])]),
  tableDashboard(32, 'Margins at a glance', [
    table({
      number: 1,
      dimensions: [region, customerGroup],
      indicators: [
        amount,
        {
          ...cost,
          column: {
            bWDDynProp: true,
            sDynProp: [
              conditionalFormat('High', '{(4) Cost} > {(3) Amount} * 0.64', 'B54708', 'FFFAEB'),
              conditionalFormat('Low', '{(4) Cost} < {(3) Amount} * 0.635', '1D4ED8', 'E8EFFE'),
            ].join('_XWSep_'),
          },
        },
      ],
      calculations: [{ name: 'Cost of amount', formula: '{(4) Cost} / {(3) Amount}', format: '0.0%' }],
      settings: { ...settings, bShowRowSubtotal: true, bPautado: true, ColorPautado: 'F9FAFB' },
      ...place,
    }),
  ]),
  tableDashboard(
    33,
    'Best regions first',
    [
      bestFirst(
        [amount, units, cost],
        [
          { name: 'Price', formula: '{(3) Amount} / {(4) Units}', format: '#,##0.00' },
          { name: 'Margin', formula: '({(3) Amount} - {(5) Cost}) / {(3) Amount}', format: '0.0%' },
        ],
      ),
    ],
    [bestFirst([amount, units])],
  ),
];

function inRanges(indicators: readonly Indicator[]): Component {
  return table({
    number: 1,
    dimensions: [region],
    indicators,
    ...place,
    settings: {
      ...settings,
      sRanges: ['2', '20000_40000', '1', 'F4F7FB_E8EFFE_DBE6FE', '1D2939_1D2939_1D2939'].join('_XWSep_'),
    },
  });
}

function bestFirst(indicators: readonly Indicator[], calculations: readonly Calculation[] = []): Component {
  return table({
    number: 1,
    dimensions: [region, product],
    indicators,
    calculations,
    ...place,
    settings: { ...settings, bShowRowSubtotal: true, nIdOrder: 3, bOrderDesc: true, nSortBySubtotals: 1 },
  });
}
