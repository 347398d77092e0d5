/** Where a click on a value was: comments and tasks belong to a place in a table or to a value cell. */

export interface ClickedPlace {
  element: Element | null;
  /** Empty outside of tables, and in the only table of an analysis. */
  tableId: string;
  /** Empty where a value has neither comments nor tasks: in a chart, a gauge, a map … */
  cellId: string;
}

export function placeOf(target: EventTarget | null | undefined): ClickedPlace {
  if (!(target instanceof Element)) return { element: null, tableId: '', cellId: '' };
  // The server's value cells name the cell in their table.
  const named = target.closest('table')?.querySelector('td[IDx]');
  const element = named ?? target.closest('td, [sLinkers]') ?? target;
  const valueCell = [element.id, named?.getAttribute('IDx') ?? ''].find(isValueCell);
  if (valueCell) return { element, tableId: '', cellId: valueCell };
  const [tableId = '', cellId = ''] = element.id.split('_XWId_');
  return { element, tableId: cellId && tableId, cellId };
}

/** The ids around an element by which the kind of the clicked thing is told. */
export function surroundingsOf(element: Element | null): { ev_id_DChart: string; ev_id_Div: string } {
  if (!element) return { ev_id_DChart: 'MapReg', ev_id_Div: '' };
  const valueCell = element.getAttribute('IDx') ?? '';
  if (element.id === '' || element.id.startsWith('CELL')) {
    if (!valueCell.includes('XCELLP')) return { ev_id_DChart: 'CHART', ev_id_Div: '' };
    return { ev_id_DChart: '', ev_id_Div: element.id.includes('_VId') ? valueCell : '' };
  }
  const [, grandparent, , , fifth] = ancestorsOf(element);
  return { ev_id_DChart: grandparent?.id ?? '', ev_id_Div: fifth?.id ?? 'banner_marquee_' };
}

function ancestorsOf({ parentElement }: Element): Element[] {
  return parentElement ? [parentElement, ...ancestorsOf(parentElement)] : [];
}

export function isValueCell(cellId: string): boolean {
  return cellId.startsWith('XCELLP');
}

/** The part of the place that comments and tasks are kept by: of a table's value without its date. */
export function ownerIn(cellId: string): string {
  return cellId.split(isValueCell(cellId) ? '_' : '_XWF_', 1)[0] ?? '';
}
