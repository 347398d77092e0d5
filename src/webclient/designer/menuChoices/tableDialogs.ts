/** Dialogs for a table as a whole: the orders of its rows and columns, its ranges, its periods and its colours. */

import { AdvOrder, ColsOrder } from '../../menus/columnDialogs/order';
import { OrdColDPiv, OrdColPiv } from '../../menus/columnDialogs/pivotOrder';
import { PivotDate } from '../../menus/columnDialogs/pivotPeriods';
import { Ranges } from '../../menus/columnDialogs/ranges';
import { colAction } from '../../menus/columnMenus/columnActions';
import { aimAt } from '../../stage/tableCommands/target';
import { type Choice, tableOf } from './changeComponent';
import { aimMenusAt } from './tables';

const ask =
  (open: () => void): Choice =>
  (component) => {
    aimMenusAt(component);
    aimAt(tableOf(component));
    open();
  };

export const tableDialogs: Readonly<Record<string, Choice>> = {
  AdvOrder: ask(() => AdvOrder()),
  ColsOrder: ask(() => ColsOrder('ColsOrder')),
  Colors: ask(() => colAction('Colors')),
  OrdColDPiv: ask(OrdColDPiv),
  OrdColPiv: ask(OrdColPiv),
  'PDD,': ask(PivotDate),
  Ranges: ask(Ranges),
  RowsOrder: ask(() => ColsOrder('RowsOrder')),
};
