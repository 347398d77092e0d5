/** What only scripts of the server's pages call, by name. */
import { provideMeasuring } from '../grid/textWidths';
import { fillingSteps } from './fillingSteps';
import { groupRow } from './groupRow';
import { rangeRows } from './rangeRows';
import { renamedColumn } from './renamedColumn';
import { rowsAndColumns } from './rowsAndColumns';
import { totalsRowByRow } from './totalsRowByRow';
import { values } from './values';

export const forServerPages = {
  _checkspancolwidth: provideMeasuring,
  ...fillingSteps,
  ...groupRow,
  ...rangeRows,
  ...renamedColumn,
  ...rowsAndColumns,
  ...totalsRowByRow,
  ...values,
};
