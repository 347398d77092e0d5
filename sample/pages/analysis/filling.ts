/** The client asks the page for the rows once it has the definition of its table. */
import { type Finished, script } from '../../server/markup';
import type { Shown } from './rows';

/** `isOwn`: from then on the client carries out by itself what it can, as if it had filled the table from data. */
export function filledBy({ rows, totalRow, earlier }: Shown, isOwn = false): Finished {
  return script`function StartSetCells() {
  oEASJovrelTable._setcells(${rows});
  for (const [id, aTrendData] of Object.entries(${earlier}))
    oEASJovrelTable._SetTrendData(Object.assign(oEASJovrelTable.aColumns[id], { aTrendData }));
  for (const column of Object.values(oEASJovrelTable.aColumns))
    column.bVisible = (oEASJovrelTable.aColumns[column.nOriginalId] ?? column).bVisible; // pivot columns hide with theirs
  oEASJovrelTable.nTotalRow = ${totalRow};
  oEASJovrelTable._refresh(); // order, see-as and hidden columns
  if (oEASJovrelTable.sRanges) {
    oEASJovrelTable._SeeRanges();
    oEASJovrelTable._refresh(); // the order within each range
  }
  oEASJovrelTable.nDataFromGJD = 1; // the client paints it
  oEASJovrelTable.bStartSetCells = ${isOwn ? 2 : 0};
}`;
}
