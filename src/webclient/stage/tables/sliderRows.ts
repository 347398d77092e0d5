import { GetElementWithId } from '../../common/elements';
import { completeTable } from '../../table/body/longTables/longTables';
import { setStageTableScroll } from '../../table/frozen/scrolling';

/** Leaves the rows with these numbers in the table: its chart shows no others. */
export function SHTableSlider(tableId: string, first: number | string, last: number | string): void {
  completeTable(`Table${tableId}`);
  // The server names the body of a table that it has painted differently.
  for (const body of [`BT${tableId}`, `BT${tableId}_FreezeDims`, `VQ${tableId}`]) {
    for (const row of GetElementWithId(body)?.querySelectorAll<HTMLElement>('[trNoF]') ?? []) {
      const number = Number(row.getAttribute('trNoF'));
      row.style.display = Number(first) <= number && number <= Number(last) ? 'table-row' : 'none';
    }
  }
  setStageTableScroll(tableId);
}
