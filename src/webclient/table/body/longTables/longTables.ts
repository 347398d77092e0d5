/** The long tables of this page, each with the rows that are displayed. */
import { GetElementWithId } from '../../../common/elements';
import { displayAllRows, RowsInView } from './rowsInView';
import { displayForWholePage } from './wholePage';

const views = new WeakMap<HTMLTableElement, RowsInView>();

/** `addRows` adds rows that are still missing in front of the last one, up to one of those behind the first or all. */
export function keepRowsInView(
  tables: readonly HTMLTableElement[],
  count: number,
  addRows: (end?: number) => void = () => {},
): void {
  const [table] = tables;
  if (!table) return;
  const view = new RowsInView(tables, count, addRows);
  views.set(table, view);
  const whileThere = new AbortController();
  const follow = () => {
    if (table.isConnected) view.follow();
    else whileThere.abort();
  };
  document.addEventListener('scroll', follow, { capture: true, passive: true, signal: whileThere.signal });
  window.addEventListener('resize', follow, { signal: whileThere.signal });
  const size = new ResizeObserver(() => requestAnimationFrame(follow)); // also when the table first shows
  size.observe(table);
  displayForWholePage(table, view, whileThere.signal);
  whileThere.signal.addEventListener('abort', () => size.disconnect());
}

/** The painted table with this id. Whoever changes its cells finds all of them. */
export function completeTable(id: string): HTMLElement | null {
  const table = GetElementWithId(id);
  if (table instanceof HTMLTableElement) views.get(table)?.complete();
  return table;
}

/** Whether rows of the painted table with this id are still on their way into the page. */
export function awaitsRows(id: string): boolean {
  const table = GetElementWithId(id);
  return table instanceof HTMLTableElement && views.get(table)?.awaitsRows() === true;
}

/** The painted table with this id, for a page where nobody brings rows into view: of a long one, a copy. */
export function tableWithAllRows(id: string): HTMLElement | null {
  const table = completeTable(id);
  if (!table?.classList.contains('longTable')) return table;
  const copy = table.cloneNode(true) as HTMLTableElement;
  displayAllRows(copy);
  return copy;
}

/** The markup of this page, for another one where nobody brings rows into view. */
export function markupWithAllRows(): string {
  for (const { id } of document.querySelectorAll('table.longTable')) completeTable(id);
  const copy = document.documentElement.cloneNode(true) as HTMLElement;
  copy.querySelectorAll<HTMLTableElement>('table.longTable').forEach(displayAllRows);
  return copy.innerHTML;
}

/** After rows were hidden or shown, or the tables with these ids were copied from elsewhere. */
export function refreshRowsInView(ids: readonly string[]): void {
  const [table, ...others] = ids.map(GetElementWithId).filter((each) => each instanceof HTMLTableElement);
  if (!table?.classList.contains('longTable')) return;
  const view = views.get(table);
  if (view) view.refresh();
  else keepRowsInView([table, ...others], table.tBodies[0]?.rows.length ?? 0);
}
