/** Where a click on a value was: comments and tasks belong to a place in a table or to a value cell. */

export interface ClickedPlace {
  element: Element | null;
  /** Empty outside of tables, and in the only table of an analysis. */
  tableId: string;
  /** Empty where a value has neither comments nor tasks: in a chart, a gauge, a map … */
  cellId: string;
}

const VALUE_CELL = 'XCELLP';

export function placeOf(target: EventTarget | null | undefined): ClickedPlace {
  if (!(target instanceof Element)) return { element: null, tableId: '', cellId: '' };
  // The server's value cells name the cell in their table.
  const named = target.closest('table')?.querySelector('td[IDx]');
  const element = named ?? target.closest('td, [sLinkers]') ?? target;
  const valueCell = [element.id, named?.getAttribute('IDx') ?? ''].find((id) => id.startsWith(VALUE_CELL));
  if (valueCell) return { element, tableId: '', cellId: valueCell };
  const [tableId = '', cellId = ''] = element.id.split('_XWId_');
  return { element, tableId: cellId && tableId, cellId };
}

/** The part of the place that tasks are kept by: of a table's value without its date. */
export function taskOwner(cellId: string): string {
  return cellId.split(cellId.startsWith(VALUE_CELL) ? '_' : '_XWF_', 1)[0] ?? '';
}
