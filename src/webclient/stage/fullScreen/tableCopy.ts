/** A table to look at: nothing in it reacts to a tap. */
import { GetElementWithId } from '../../common/elements';
import { completeTable } from '../../table/body/longTables/longTables';
import { uncoverColumns } from '../../table/frozen/rowsScrollBar';

/** What puts a block where the dashboard has it. */
const PLACE = ['position', 'left', 'top', 'margin', 'transform', 'width', 'height'];

/** The copy of a table's block. Ids in it end in "_fs", so that they don't answer for the table's own elements. */
export function copyOfTable(tableId: string): HTMLElement | undefined {
  completeTable(`Table${tableId}`);
  const copy = GetElementWithId(`D${tableId}`)?.cloneNode(true);
  if (!(copy instanceof HTMLElement)) return undefined;
  for (const element of [copy, ...copy.querySelectorAll<HTMLElement>('*')]) {
    if (element.id) element.id += '_fs';
    for (const name of element.getAttributeNames()) if (/^(?:data-)?on/.test(name)) element.removeAttribute(name);
  }
  const rows = copy.querySelector<HTMLElement>('[id^=DivScrollH]');
  rows?.style.removeProperty('clip-path'); // cut behind frozen columns
  if (rows) uncoverColumns(rows);
  copy.classList.add('enlargedTable');
  for (const property of PLACE) copy.style.removeProperty(property);
  return copy;
}
