/** Arrow keys lead from cell to cell of a table. The Tab key leads to the cell that had the focus last, and no other. */
type Cell = HTMLTableCellElement;
type Grid = HTMLTableElement;

export const GRID = 'table[role="grid"]';
const CONTROL = '[data-onclick], [onclick], a[href], button, input';

/** By table, the cell that the Tab key leads to. */
const tabStops = new WeakMap<Grid, Cell>();

export function tabStopOf(grid: Grid | undefined): Cell | undefined {
  return grid && tabStops.get(grid);
}

/** A table begins with the cell that its markup chose, else with the first one in which there is something to do. */
export function giveTabStop(grid: Grid): void {
  if (tabStops.get(grid)?.isConnected) return;
  const chosen = grid.querySelector<Cell>(':is(td, th)[tabindex="0"]');
  const cell = chosen ?? grid.querySelector(CONTROL)?.closest<Cell>('td, th');
  if (cell) moveTabStop(grid, cell);
}

/** After rows or columns were hidden, the Tab key leads to the next cell that shows. */
export function leaveHiddenCell(grid: Grid): void {
  const left = tabStops.get(grid);
  if (!left?.isConnected || isDisplayed(left) || !isDisplayed(grid)) return;
  const rows = Array.from(grid.rows);
  const place = rows.indexOf(left.parentElement as HTMLTableRowElement);
  for (const { cells } of [...rows.slice(place), ...rows.slice(0, place).reverse()]) {
    const cell = Array.from(cells).find(isDisplayed);
    if (cell) {
      moveTabStop(grid, cell);
      return;
    }
  }
}

export function moveInGrid(event: KeyboardEvent): void {
  const cell = event.target as Cell;
  const grid = cell.closest<Grid>(GRID);
  if (!grid || !cell.matches('td, th') || event.altKey || event.metaKey || event.defaultPrevented) return;
  const next = event.ctrlKey ? cellAtEnd(event.key, grid, cell) : cellTowards(event.key, grid, cell);
  if (next === undefined) return;
  event.preventDefault();
  if (next && event.ctrlKey) focusAtEnd(grid, next);
  else if (next) focusCell(grid, next);
}

/** `null` at the edge of the table, `undefined` for a key that doesn't move. */
function cellTowards(key: string, grid: Grid, cell: Cell): Cell | null | undefined {
  const siblings = () => Array.from(cell.parentElement?.children ?? []).filter(isDisplayed) as Cell[];
  const place = (step: number) => siblings()[siblings().indexOf(cell) + step] ?? null;
  if (key === 'ArrowRight') return place(1);
  if (key === 'ArrowLeft') return place(-1) ?? cellReachingBeside(grid, cell);
  if (key === 'Home') return siblings()[0];
  if (key === 'End') return siblings().at(-1);
  const page = grid.parentElement?.clientHeight ?? 0;
  const distance = { ArrowDown: 1, ArrowUp: -1, PageDown: page, PageUp: -page }[key];
  return distance === undefined ? undefined : cellInColumn(grid, cell, distance);
}

/** The next cell above or below or, with a distance in pixels, the last one that is no farther away. */
function cellInColumn(grid: Grid, cell: Cell, distance: number): Cell | null {
  const { left, width, top } = cell.getBoundingClientRect();
  const middle = left + width / 2;
  const direction = Math.sign(distance);
  const { rows } = grid;
  let found: Cell | null = null;
  for (let at = (cell.parentElement as HTMLTableRowElement).rowIndex + direction; rows[at]; at += direction) {
    const next = Array.from(rows[at]?.cells ?? []).find((each) => {
      const box = each.getBoundingClientRect();
      return box.left <= middle && middle < box.right;
    });
    if (!next && waitsForView(rows[at], cell)) break;
    if (!next) continue; // hidden, or a cell from above reaches over this row
    if (found && Math.abs(next.getBoundingClientRect().top - top) > Math.abs(distance)) break;
    found = next;
    if (Math.abs(distance) === 1) break;
  }
  return found;
}

/** The row has a cell in this column, but is too far from the view to be displayed. */
function waitsForView(row: HTMLTableRowElement | undefined, cell: Cell): boolean {
  if (!row || !isNotHidden(row) || isDisplayed(row)) return false;
  return Array.from(row.cells).some((each) => each.getAttribute('colid') === cell.getAttribute('colid'));
}

/** The row's first cell has at its left one that began rows above. */
function cellReachingBeside(grid: Grid, cell: Cell): Cell | null {
  const { left } = cell.getBoundingClientRect();
  for (let at = (cell.parentElement as HTMLTableRowElement).rowIndex - 1; at >= 0; at--) {
    const cells = Array.from(grid.rows[at]?.cells ?? []).filter(isDisplayed);
    const beside = cells.findLast((each) => each.getBoundingClientRect().right <= left + 1);
    if (beside) return beside.rowSpan > 1 ? beside : null;
  }
  return null;
}

/** With Ctrl, Home and End lead to the first and the last row that isn't hidden. */
function cellAtEnd(key: string, { tBodies: [body] }: Grid, { cellIndex }: Cell): Cell | null | undefined {
  if (key !== 'Home' && key !== 'End') return undefined;
  const rows = Array.from(body?.rows ?? []);
  const row = key === 'Home' ? rows.find(isNotHidden) : rows.findLast(isNotHidden);
  const cells = Array.from(row?.cells ?? []);
  return cells.slice(0, cellIndex + 1).findLast(isNotHidden) ?? cells.find(isNotHidden) ?? null;
}

/** Also what waits for the view, and so isn't displayed yet. */
function isNotHidden({ style }: HTMLElement): boolean {
  return style.display !== 'none';
}

function focusCell(grid: Grid, cell: Cell): void {
  moveTabStop(grid, cell);
  cell.focus({ preventScroll: true });
  cell.scrollIntoView({ block: 'nearest', inline: 'nearest' });
}

/** Of a long table only what is near the view is displayed: it scrolls there first. */
function focusAtEnd(grid: Grid, cell: Cell): void {
  moveTabStop(grid, cell);
  const box = grid.parentElement;
  const before = box?.scrollTop;
  box?.scrollTo({ top: cell.parentElement?.previousElementSibling ? box.scrollHeight : 0 });
  if (box?.scrollTop === before) focusCell(grid, cell);
  else box?.addEventListener('scroll', () => focusCell(grid, cell), { once: true });
}

export function moveTabStop(grid: Grid, cell: Cell): void {
  tabStops.get(grid)?.removeAttribute('tabindex');
  cell.tabIndex = 0;
  tabStops.set(grid, cell);
}

function isDisplayed(element: Element): boolean {
  return element.getClientRects().length > 0;
}
