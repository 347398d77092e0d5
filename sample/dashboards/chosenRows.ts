/** Dashboards whose tables pick, group and mark rows by what they have sold. */
import * as codes from '../../src/webclient/table/model/codes';
import { amount, cost, customerGroup, product, region, units } from '../business/cube';
import { table } from './components/table';
import { conditionalFormat } from './conditionalFormat';
import type { Dashboard } from './dashboard';
import { tableLook } from './tableLook';
import { place, tableDashboard } from './tables';

const settings = { ...tableLook, bShowAlarms: false };

export const chosenRowDashboards: readonly Dashboard[] = [
  tableDashboard(30, 'Products that make 80 %', [
    table({
      number: 1,
      dimensions: [product],
      indicators: [
        { ...amount, column: { nVisibility: codes.NFV_80_20, bShowOthers: true } },
        { ...amount, column: { nMask: codes.NFM_Porcentage } },
        units,
      ],
      settings: { ...settings, nIdOrder: 2, bOrderDesc: true },
      ...place,
    }),
  ]),
  tableDashboard(31, 'Regions by sales', [
    table({
      number: 1,
      dimensions: [region],
      indicators: [amount, units, cost],
      settings: {
        ...settings,
        sRanges: ['2', '20000_40000', '1', 'FEF3F2_FFFAEB_ECFDF3', 'B42318_B54708_067647'].join('_XWSep_'),
      },
      ...place,
    }),
  ]),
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
              conditionalFormat('High', '{(4) Cost} > {(3) Amount} * 0.64', 'B42318', 'FEF3F2'),
              conditionalFormat('Low', '{(4) Cost} < {(3) Amount} * 0.635', '067647', 'ECFDF3'),
            ].join('_XWSep_'),
          },
        },
      ],
      settings: { ...settings, bShowRowSubtotal: true, bPautado: true, ColorPautado: 'F9FAFB' },
      ...place,
    }),
  ]),
  tableDashboard(33, 'Best regions first', [
    table({
      number: 1,
      dimensions: [region, product],
      indicators: [amount, units, cost],
      calculations: [
        { name: 'Price', formula: '{(3) Amount} / {(4) Units}', format: '#,##0.00' },
        { name: 'Margin', formula: '({(3) Amount} - {(5) Cost}) / {(3) Amount}', format: '0.0%' },
      ],
      settings: { ...settings, bShowRowSubtotal: true, nIdOrder: 3, bOrderDesc: true, nSortBySubtotals: 1 },
      ...place,
    }),
  ]),
];
