import type { cJovrelTable } from '../model/table';
import type { Pass } from './pass';
import { fillData, fillDataAlone } from './resultPass';

function fill(table: cJovrelTable, pass: Pass): void {
  fillData(table, pass);
  fillDataAlone(table, pass);
}

/** Fills the columns that sum up pivots, from the smallest groups to the largest. */
export function fillPivotSums(table: cJovrelTable, pass: Pass): void {
  if (table.nPivots === 0) return;
  const deepest = table.bShowColSubtotal ? table.nPivots - 1 : 0;
  const last = table.bShowColTotal ? 0 : 1;
  for (let pivots = deepest; pivots >= last; pivots--) fill(table, { ...pass, pivots });
}

export function fillWithPivotSums(table: cJovrelTable, pass: Pass): void {
  fill(table, pass);
  fillPivotSums(table, pass);
}
