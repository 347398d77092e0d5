/** Dashboards that show the business in pictures. */
import * as codes from '../../src/webclient/table/model/codes';
import { amount, cost, product, region, units } from '../business/cube';
import { table } from './components/table';
import type { Dashboard } from './dashboard';
import { tableLook } from './tableLook';
import { place, tableDashboard } from './tables';

const [blue, teal, amber] = ['2563EB', '0D9488', 'F59E0B'];

export const chartDashboards: readonly Dashboard[] = [
  {
    ...tableDashboard(50, 'Sales in pictures', [
      table({
        number: 1,
        dimensions: [region],
        indicators: [amount, cost],
        settings: { ...tableLook, bShowAlarms: false },
        ...{ left: 24, top: 112, width: 380, height: 504 },
        chart: {
          ...{ left: 428, top: 112, width: 508, height: 244 },
          kind: 'barSide',
          title: 'Amount and cost',
          legend: 'bottom',
          series: [{ colour: blue }, { colour: teal }],
        },
      }),
      table({
        number: 2,
        dimensions: [product],
        indicators: [units],
        settings: tableLook,
        isHidden: true,
        ...{ left: 428, top: 372, width: 508, height: 244 },
        chart: {
          ...{ left: 428, top: 372, width: 508, height: 244 },
          kind: 'ganttSide',
          title: 'Units by product',
          series: [{ colour: amber }],
        },
      }),
    ]),
    refillsInPlace: true,
    worksOffline: true,
  },
  tableDashboard(51, 'Trends by product', [
    table({
      number: 1,
      dimensions: [product],
      indicators: [amount, { ...amount, column: { nMask: codes.NFM_GraphTrend, sName: 'Last year' } }, units],
      comparedMonths: 12,
      settings: { ...tableLook, bShowAlarms: false },
      ...place,
    }),
  ]),
];
