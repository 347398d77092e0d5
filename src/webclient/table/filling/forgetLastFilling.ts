import { removeRangesColumn } from '../calculation/ranges/valueRanges';
import { Filled } from '../model/filled';
import type { cJovrelTable } from '../model/table';

/** Before a table gets new rows, from the data in the page or from the server. */
export function forgetLastFilling(table: cJovrelTable): void {
  removeRangesColumn(table);
  table.filled = new Filled();
  table.nFillings++;
}
