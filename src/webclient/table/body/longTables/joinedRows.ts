/** Rows that share cells: the first of them has the cell, which reaches over the others. */
type Row = HTMLTableRowElement;

export interface JoinedRows {
  /** By the place of a row, its cells that reach over others. */
  readonly cells: ReadonlyMap<number, readonly HTMLTableCellElement[]>;
  /** For each row the nearest one above that has a cell in it; -1 where none does. */
  readonly heads: Int32Array;
}

export function joinedRows(rows: readonly (Row | undefined)[]): JoinedRows {
  const cells = new Map<number, HTMLTableCellElement[]>();
  const section = rows[0]?.parentElement;
  let place = 0;
  for (const cell of section?.querySelectorAll<HTMLTableCellElement>(':scope > tr > td[rowspan]') ?? []) {
    while (rows[place] !== cell.parentElement) place++;
    const known = cells.get(place);
    if (known) known.push(cell);
    else cells.set(place, [cell]);
  }
  return { cells, heads: headsOf(rows.length, cells) };
}

function headsOf(count: number, cells: JoinedRows['cells']): Int32Array {
  const heads = new Int32Array(count);
  const open: { place: number; end: number }[] = []; // each within the one before
  for (let place = 0; place < count; place++) {
    while ((open.at(-1)?.end ?? count) <= place) open.pop();
    heads[place] = open.at(-1)?.place ?? -1;
    const reach = Math.max(1, ...(cells.get(place) ?? []).map(reachOf));
    if (reach > 1) open.push({ place, end: place + reach });
  }
  return heads;
}

/** The browser counts only displayed rows; `places` are theirs, in order. */
export function fitCells({ cells }: JoinedRows, places: readonly number[]): void {
  places.forEach((place, index) => {
    for (const cell of cells.get(place) ?? []) {
      const end = place + reachOf(cell);
      const behind = places.findIndex((other, at) => at > index && other >= end);
      cell.dataset.rows ??= String(cell.rowSpan);
      cell.rowSpan = (behind < 0 ? places.length : behind) - index;
    }
  });
}

/** For a table that displays all its rows. */
export function restoreCells(table: HTMLTableElement): void {
  for (const cell of table.querySelectorAll<HTMLTableCellElement>('td[data-rows]')) cell.rowSpan = reachOf(cell);
}

/** Over how many rows a cell reaches when all are displayed. */
function reachOf(cell: HTMLTableCellElement): number {
  return Number(cell.dataset.rows ?? cell.rowSpan);
}
