import type { cJovrelTable } from '../../model/table';

/** Of the rows with pivots, in pixels. */
const PIVOT_ROW_HEIGHT = 16;

/** Begins a row of the header. `height`: without pivots, on a stage. */
export function rowTag({ nPivots, bEAS }: cJovrelTable, height: number): string {
  if (nPivots > 0) return bEAS ? `<tr style="height:${PIVOT_ROW_HEIGHT}px">` : `<tr height=${PIVOT_ROW_HEIGHT}px>`;
  return bEAS ? '<tr>' : `<tr height=${height}px>`;
}
