import type { Slices } from '../../common/doInSlices';
import { NFM_None, NFT_Calculated } from '../model/codes';
import type { cJovrelTable } from '../model/table';
import { columnsById, columnsOf } from '../model/table/columns';
import { subtotals } from './pass';
import { fillWithPivotSums } from './pivotSums';

/** Makes the rows that sum up a group, from the smallest groups to the largest. */
export function* fillingSubtotals(table: cJovrelTable): Slices {
  const dimensions = table.countRealDimensions();
  if (table.filled.nCountNormalRows === 0 || dimensions < 2 || table.bTDRowInd) return;
  table._order(); // the rows of each group stand together
  const describing = columnsOf(table).filter((column) => column._IsDimensionDesc());
  for (let level = dimensions - 1; level > 0; level--) {
    yield;
    const isVisible = table.bShowRowSubtotal && describing[level - 1]?.bShowRowSubtotal !== false;
    if (isVisible || table.sMAP_ID) fillWithPivotSums(table, subtotals(level, isVisible));
  }
  yield;
  calculateSubtotals(table);
  table.filled.bAppliedSubTotal = true;
  table._HideSubtotalWithoutDetail();
  yield;
  table._SetSubtotalTypes();
}

function calculateSubtotals(table: cJovrelTable): void {
  for (const column of columnsById(table)) {
    if (column._IsDimensionDesc(true)) continue;
    if (column.nType === NFT_Calculated) {
      table._FillCalculated(column);
      table._FillCalculated(column, false, true);
    }
    if (column.nMask !== NFM_None) table._SetSeeAS(column);
  }
}
