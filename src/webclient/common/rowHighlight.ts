/**
 * Rows of painted tables answer to the pointer: the row under it takes a colour, and in a table that drives a chart
 * or gauge the row last clicked keeps it.
 */
import { page } from '../../page';
import { addActions } from './actions/table';

interface Highlight {
  readonly row: HTMLTableRowElement;
  /** For each cell its own background, and the one it was given as the browser writes it. */
  readonly cells: readonly { cell: HTMLElement; own: string; given: string }[];
}
interface RowColour {
  colorSelectedRow?: string | number;
}
/** The page's tables: on a stage by id, on the analysis page its only one. */
export type TableColours = RowColour & { [tableId: string]: RowColour | undefined };

declare module '../../page' {
  interface PageState {
    /** The colour of selected rows; the server's page may set another. */
    nColorSelectedRow: string;
  }
}
/** What a table's definition holds while nobody has chosen a colour for it. */
const DEFAULT_COLOUR = '#D7E8F9';
page.nColorSelectedRow ??= DEFAULT_COLOUR;

/** A finger only taps: its browser tells of a pointer that comes onto the row and never leaves. */
const hovering = matchMedia('(hover: hover)');

let hovered: Highlight | null = null;
const marked = new Map<string, Highlight>();

addActions({ SetSelectedRow, UnSetSelectedRow });

/** The pointer came onto a row. Tables of a stage give their id. */
export function SetSelectedRow(element: Element | null, tableId?: string): void {
  const row = hovering.matches ? rowOf(element) : null;
  if (!row || hovered?.row.isConnected || isSameTableRow(row)) return;
  hovered = highlight(row, colourOfTable(tableId));
}

/** The pointer left a row, or with no element: the highlighted row is gone. */
export function UnSetSelectedRow(element: Element | null): void {
  if (element && !rowOf(element)) return;
  if (element && hovered) restore(hovered);
  hovered = null;
}

/** Marks the row of a click until another row of its table is clicked. */
export function markSelectedRow(element: Element | null, tableId: string): void {
  const row = rowOf(element);
  if (!row || isSameTableRow(row)) return;
  const before = marked.get(tableId);
  if (before) restore(before);
  if (hovered?.row === row) UnSetSelectedRow(row);
  marked.set(tableId, highlight(row, page.nColorSelectedRow));
}

/** Whether this row is the marked one of its table. */
export function isSameTableRow(row: Element): boolean {
  const tableId = row.closest('table')?.id.slice('Table'.length) ?? '';
  const other = marked.get(tableId)?.row;
  return Boolean(other?.isConnected) && ['trNoF', 'trLevel'].every((name) => haveSameValue(name, row, other));
}

function haveSameValue(name: string, row: Element, other: Element | undefined): boolean {
  const value = row.getAttribute(name);
  return Boolean(value) && value === other?.getAttribute(name);
}

function rowOf(element: Element | null): HTMLTableRowElement | null {
  return element?.closest('tr') ?? null;
}

function colourOfTable(tableId: string | undefined): string {
  const { oEASJovrelTable: tables } = window as { oEASJovrelTable?: TableColours };
  const colour = String((tableId ? tables?.[tableId] : tables)?.colorSelectedRow ?? '');
  return ['', '-1', DEFAULT_COLOUR].includes(colour) ? page.nColorSelectedRow : colour;
}

function highlight(row: HTMLTableRowElement, colour: string): Highlight {
  const cells = Array.from(row.cells, (cell) => {
    const own = cell.style.backgroundColor;
    cell.style.backgroundColor = colour;
    return { cell, own, given: cell.style.backgroundColor };
  });
  return { row, cells };
}

/** Cells that took another colour meanwhile keep it. */
function restore({ cells }: Highlight): void {
  for (const { cell, own, given } of cells) if (cell.style.backgroundColor === given) cell.style.backgroundColor = own;
}
