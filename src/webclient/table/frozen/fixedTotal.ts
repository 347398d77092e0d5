import { GetElementWithId } from '../../common/elements';
import { tableWithId } from '../model/tablesOfPage';

/** The total stays at the bottom of the box while the rows above it scroll. */
export function setFixedTotalRow(tableId: string): void {
  const table = tableWithId(tableId);
  if (!table?.bFixedTotal || !table.bShowTotal || table.bShowRowTotalAbove) return;
  for (const copy of ['', '_FreezeDims']) {
    GetElementWithId(`BT${tableId}${copy}`)?.querySelector(':scope > tr[bTotal="1"]')?.classList.add('fixedTotal');
  }
}
