/** Rows that stand under others: members under a defined row, details under their subtotal. */
import type { cBIFLXRow } from '../../grid/row';

export interface Branch {
  head: cBIFLXRow;
  rows: cBIFLXRow[];
}

/** Every row of the level with the deeper rows that it heads, from above or from below. `loose` rows have no head. */
export function branchesOf(
  rows: readonly cBIFLXRow[],
  level: number,
  headsAbove: boolean,
): { branches: Branch[]; loose: cBIFLXRow[] } {
  const branches: Branch[] = [];
  let loose: cBIFLXRow[] = [];
  for (const row of rows) {
    if (row.nLevel !== level) (headsAbove ? (branches.at(-1)?.rows ?? loose) : loose).push(row);
    else if (headsAbove) branches.push({ head: row, rows: [] });
    else {
      branches.push({ head: row, rows: loose });
      loose = [];
    }
  }
  return { branches, loose };
}

/** The rows in order again, with what stands under each head as `inner` gives it. */
export function rowsOf(
  { branches, loose }: ReturnType<typeof branchesOf>,
  headsAbove: boolean,
  inner: (rows: cBIFLXRow[]) => cBIFLXRow[],
): cBIFLXRow[] {
  if (headsAbove) return [...inner(loose), ...branches.flatMap(({ head, rows }) => [head, ...inner(rows)])];
  return [...branches.flatMap(({ head, rows }) => [...inner(rows), head]), ...inner(loose)];
}
