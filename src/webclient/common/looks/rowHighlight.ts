/**
 * Rows of painted tables answer to the pointer: the row under it takes a colour, and in a table that drives a chart
 * or gauge the row last clicked keeps it.
 */
import { page } from '../../../page';
import { addActions } from '../actions/allowedCalls';

interface RowColour {
  colorSelectedRow?: string | number;
}
/** The page's tables: on a stage by id, on the analysis page its only one. */
export type TableColours = RowColour & { [tableId: string]: RowColour | undefined };

declare module '../../../page' {
  interface PageState {
    /** The colour of selected rows; the server's page may set another. */
    nColorSelectedRow: string;
    /** How many rows the pointer has coloured: one at most. */
    nselectedcount: 0 | 1;
    /** The backgrounds of its cells before that, and the one that each was given, as the browser writes it. */
    aRowsBCKG: string[];
    aRowsBCKGSelRow: string[];
    /** By table, the row that was clicked last, and the backgrounds that its cells had. */
    aMarkedRowsTable: Record<string, HTMLTableRowElement | undefined>;
    aRowsBCKGMarked: Record<string, string[] | undefined>;
  }
}
/** What a table's definition holds while nobody has chosen a colour for it. */
const DEFAULT_COLOUR = '#D7E8F9';
page.nColorSelectedRow ??= DEFAULT_COLOUR;
page.nselectedcount ??= 0;
page.aRowsBCKG ??= [];
page.aRowsBCKGSelRow ??= [];
page.aMarkedRowsTable ??= {};
page.aRowsBCKGMarked ??= {};

/** A finger only taps: its browser tells of a pointer that comes onto the row and never leaves. */
const hovering = matchMedia('(hover: hover)');

let hovered: HTMLTableRowElement | null = null;

addActions({ SetSelectedRow, UnSetSelectedRow });

/** The pointer came onto a row. Tables of a stage give their id. */
export function SetSelectedRow(element: Element | null, tableId?: string): void {
  const row = hovering.matches ? rowOf(element) : null;
  if (!row || hovered?.isConnected || isSameTableRow(row)) return;
  hovered = row;
  page.nselectedcount = 1;
  page.aRowsBCKG = backgroundsOf(row);
  colour(row, colourOfTable(tableId));
  page.aRowsBCKGSelRow = backgroundsOf(row);
}

/** The pointer left a row, or with no element: the highlighted row is gone. */
export function UnSetSelectedRow(element: Element | null): void {
  if (element && !rowOf(element)) return;
  if (element && hovered) restore(hovered, page.aRowsBCKG, page.aRowsBCKGSelRow);
  hovered = null;
  Object.assign(page, { nselectedcount: 0, aRowsBCKG: [], aRowsBCKGSelRow: [] });
}

/** Marks the row of a click until another row of its table is clicked. */
export function markSelectedRow(element: Element | null, tableId: string): void {
  const row = rowOf(element);
  if (!row || isSameTableRow(row)) return;
  const before = page.aMarkedRowsTable[tableId];
  if (before) restore(before, page.aRowsBCKGMarked[tableId]);
  if (hovered === row) UnSetSelectedRow(row);
  page.aMarkedRowsTable[tableId] = row;
  page.aRowsBCKGMarked[tableId] = backgroundsOf(row);
  colour(row, page.nColorSelectedRow);
}

/** Whether this row is the marked one of its table. */
export function isSameTableRow(row: Element): boolean {
  const tableId = row.closest('table')?.id.slice('Table'.length) ?? '';
  const other = page.aMarkedRowsTable[tableId];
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

function backgroundsOf({ cells }: HTMLTableRowElement): string[] {
  return Array.from(cells, ({ style }) => style.backgroundColor);
}

function colour({ cells }: HTMLTableRowElement, background: string): void {
  for (const { style } of cells) style.backgroundColor = background;
}

/** Cells that took another colour than the given one meanwhile keep it. */
function restore({ cells }: HTMLTableRowElement, own: readonly string[] = [], given?: readonly string[]): void {
  Array.from(cells).forEach(({ style }, place) => {
    if (!given || style.backgroundColor === given[place]) style.backgroundColor = own[place] ?? '';
  });
}
