/** A dashboard for the start of the month: people type what they expect, and see at once who gets there. */
import { amount, region, target } from '../business/cube';
import { whole } from './columns';
import { table } from './components/table';
import { across, type Dashboard } from './dashboard';
import { tableLook } from './tableLook';
import { tableDashboard } from './tables';

/** There is room for the buttons over them. */
const place = { top: 144, height: 472, reachesDown: true };

export const targets: Dashboard = {
  ...tableDashboard(64, 'Targets', [
    table({
      number: 1,
      dimensions: [region],
      indicators: [target],
      settings: { ...tableLook, bCapturable: true, bShowTotal: false, bShowAlarms: false },
      ...{ ...across(0, 4), ...place },
      onPhone: { ...whole, top: 136, height: 584 },
    }),
    table({
      number: 2,
      dimensions: [region],
      indicators: [amount, target],
      settings: tableLook,
      ...{ ...across(4, 8), ...place },
      onPhone: { ...whole, top: 736, height: 584 },
    }),
  ]),
  fitsPhones: true,
};
