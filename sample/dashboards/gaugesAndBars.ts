/** What tells a figure at a glance. */
import * as codes from '../../src/webclient/table/model/codes';
import { amount, cost, region, target } from '../business/cube';
import { gauge } from './components/gauge';
import { table } from './components/table';
import { valuesInChart } from './components/valuesInChart';
import { across, type Dashboard } from './dashboard';
import { whole } from './pageColumns';
import { tableLook } from './tableLook';
import { tableDashboard } from './tables';

const BLUE = '2563EB';
const DARK = '101828';
const GREY = '667085';

export const gaugesAndBars: Dashboard = {
  ...tableDashboard(68, 'Gauges and bars', [
    gauge({
      number: 1,
      name: 'Amount and target',
      angle: 180,
      size: 320,
      needles: [
        { indicator: amount, colour: BLUE },
        { indicator: target, colour: DARK },
      ],
      ...across(0, 4),
      top: 110,
      height: 216,
      onTablet: { ...across(0, 6), top: 110 },
      onPhone: { ...whole, top: 144, height: 216 },
    }),
    gauge({
      number: 2,
      name: 'Cost, of the amount',
      angle: 270,
      size: 196,
      inPercent: true,
      needles: [
        { indicator: amount, colour: GREY },
        { indicator: cost, colour: BLUE },
      ],
      ...across(4, 4),
      top: 110,
      height: 216,
      onTablet: { ...across(6, 6), top: 110 },
      onPhone: { ...whole, top: 368, height: 216 },
    }),
    ...valuesInChart({
      values: [
        { number: 1, indicator: amount, colour: BLUE },
        { number: 2, indicator: cost, colour: GREY },
      ],
      ...across(8, 4),
      top: 110,
      height: 216,
      onTablet: { ...across(0, 12), top: 342 },
      onPhone: { ...whole, top: 592, height: 216 },
    }),
    table({
      number: 1,
      dimensions: [region],
      indicators: [
        amount,
        target,
        { ...amount, column: { nMask: codes.NFM_Gauge, sName: 'On the way', bShowPeriodTitle: false } },
      ],
      settings: { ...tableLook, bShowAlarms: false, bShowTotal: false },
      ...across(0, 12),
      top: 342,
      height: 320,
      reachesDown: true,
      onTablet: { ...across(0, 12), top: 574, height: 480, reachesDown: true },
      onPhone: { ...whole, top: 816, height: 600 },
    }),
  ]),
  fitsPhones: true,
};
