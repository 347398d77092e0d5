/** How far the month has come, and its figures as they scroll by. */
import { amount, cost, region, target, units } from '../business/cube';
import { banner } from './components/banner';
import { barsBeside } from './components/barsBeside';
import { progressBar } from './components/progressBar';
import { valueCell } from './components/valueCell';
import { across, type Dashboard } from './dashboard';
import { whole } from './pageColumns';
import { tableDashboard } from './tables';

const card = { top: 110, height: 82 };

export const barsAndBanners: Dashboard = {
  ...tableDashboard(67, 'Bars and banners', [
    banner({
      number: 1,
      indicators: [amount, target, units, cost],
      left: 698,
      top: 64,
      width: 558,
      height: 30,
      stretch: 1,
      onTablet: { ...across(0, 12), top: 114 },
      onPhone: { ...whole, top: 144, height: 36 },
    }),
    progressBar({
      number: 1,
      name: 'Amount, of the target',
      value: amount,
      whole: target,
      colour: '#93c5fd',
      ...across(0, 4),
      ...card,
      onTablet: { ...across(0, 6), top: 160 },
      onPhone: { ...whole, top: 188, height: 82 },
    }),
    progressBar({
      number: 2,
      name: 'Cost, of the amount',
      value: cost,
      whole: amount,
      colour: '#8fd9cf',
      saysAll: true,
      ...across(4, 4),
      ...card,
      onTablet: { ...across(6, 6), top: 160 },
      onPhone: { ...whole, top: 278, height: 82 },
    }),
    valueCell({
      number: 1,
      indicator: units,
      ...across(8, 4),
      top: card.top,
      onTablet: { ...across(0, 12), top: 258 },
      onPhone: { ...whole, top: 368 },
    }),
    barsBeside(region, amount, {
      ...across(0, 12),
      top: 208,
      height: 408,
      reachesDown: true,
      onTablet: { ...across(0, 12), top: 356, height: 408, reachesDown: true },
      onPhone: { ...whole, top: 462, height: 440 },
    }),
  ]),
  fitsPhones: true,
};
