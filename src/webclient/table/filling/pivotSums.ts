import { hasRowRule } from '../calculation/rowRule';
import { NFColTotal } from '../model/codes';
import type { cJovrelTableColumn } from '../model/column';
import type { cJovrelTable } from '../model/table';
import { columnsOf } from '../model/table/columns';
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
  const last = table.bShowColTotal || table.filled.hasRowSums ? 0 : 1;
  for (let pivots = deepest; pivots >= last; pivots--) fill(table, { ...pass, pivots });
}

export function fillWithPivotSums(table: cJovrelTable, pass: Pass): void {
  fill(table, pass);
  fillPivotSums(table, pass);
}

/** A rule for a column with pivots picks the rows by what they come to in all of these, also where no column shows that. */
export function addRowSums(table: cJovrelTable): void {
  table.filled.hasRowSums = table.nPivots > 0 && !table.bShowColTotal && columnsOf(table).some(goesByRowSums);
}

function goesByRowSums(column: cJovrelTableColumn): boolean {
  return hasRowRule(column) || Object.keys(column.aPivColsVis).some((clone) => clone.includes(NFColTotal));
}

/** The rows are picked. */
export function dropRowSums(table: cJovrelTable): void {
  if (!table.filled.hasRowSums) return;
  table.filled.hasRowSums = false;
  for (const { nId, sPivotKey } of columnsOf(table)) if (sPivotKey.includes(NFColTotal)) delete table.aColumns[nId];
  table.aCoslIDs = table.aCoslIDs.filter((id) => table.aColumns[id]);
  table.Table._set_cols(1 + Math.max(...columnsOf(table).map(({ nColumn }) => nColumn)));
}
