import { runClickOf } from '../../common/actions/painted';
import { GetElementWithId } from '../../common/elements';

const MOST_COPIES = 999;

/** Clicks the copy of a table that was made for this filter. The first argument is "TD1_" and a row. */
export function gotoTDRF(tableRow: string, filter: string): void {
  const [tableId] = tableRow.split('_', 1);
  for (let copy = 1; copy <= MOST_COPIES; copy++) {
    const itsFilter = GetElementWithId(`${tableId}_R${copy}_Filter`);
    if (!itsFilter) return;
    if (itsFilter.textContent !== filter) continue;
    const link = GetElementWithId(`${tableId}_R${copy}_RF`);
    if (link) runClickOf(link);
    return;
  }
}
