/** A dashboard for the start of the month: people type what they expect, and see at once who gets there. */
import { amount, region, target } from '../business/cube';
import { table } from './components/table';
import { typedTableBar } from './components/typedTableBar';
import { typedNote, typedTarget } from './components/typedValue';
import { across, type Dashboard } from './dashboard';
import { half, whole } from './pageColumns';
import { tableLook } from './tableLook';
import { tableDashboard } from './tables';

/** There is room for the buttons over them. */
const place = { top: 238, height: 378, reachesDown: true };

/**
 * The last two properties must follow the spread: tableDashboard sets fitsPhones only for a single
 * table, and here it gets four components. In the second table region is column 1, so the formula
 * finds the amount at 2 and the target at 3. The target is invisible but has to stay among the
 * indicators, as the formula divides by it: 50 of 200 shows as 25%. On phones the second table
 * starts 16 below the first: 292 + 576 + 16 = 884.
 */
export const targets: Dashboard = {
  ...tableDashboard(65, 'Targets', [
    typedTarget({ number: 5, ...across(0, 4), top: 110, onPhone: half(0, 144) }),
    typedNote({ number: 6, ...across(4, 8), top: 110, onPhone: half(1, 144) }),
    typedTableBar({
      table: 1,
      hint: 'Type the target of each region, then save',
      ...across(0, 4),
      top: 196,
      height: 40,
      onPhone: { ...whole, top: 244 },
    }),
    table({
      number: 1,
      dimensions: [region],
      indicators: [target],
      settings: { ...tableLook, bCapturable: true, bShowZeros: true, bShowTotal: false, bShowAlarms: false },
      ...across(0, 4),
      ...place,
      onPhone: { ...whole, top: 292, height: 576 },
    }),
    table({
      number: 2,
      dimensions: [region],
      indicators: [amount, { ...target, column: { bVisible: false } }],
      calculations: [{ name: 'Of the target', formula: '{(2) Amount} / {(3) Target}', format: '0%' }],
      settings: tableLook,
      ...across(4, 8),
      ...place,
      onPhone: { ...whole, top: 884, height: 584 },
    }),
  ]),
  fitsPhones: true,
  followsTable: 'DTD2',
};
