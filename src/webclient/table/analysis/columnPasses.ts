/** What the recalculation does column by column. */
import * as codes from '../model/codes';
import type { cJovrelTable } from '../model/table';
import { columnsById, columnsOf } from '../model/table/columns';
import { operandsOf } from './formulas/columnFormulas';
import { inOrderOfNeed } from './orderOfNeed';
import { detailSums } from './totals/totals';

/** What values are seen as in these columns depends on the rows above or on where a row stands. */
const FOLLOWS_ORDER: readonly number[] = [
  codes.NFM_Acumulated,
  codes.NFM_AcumulatedPorc,
  codes.NFM_AcumulatedSup,
  codes.NFM_AcumulatedPorcSup,
  codes.NFM_Count,
  codes.NFM_GraphTrend,
  codes.NFM_Gauge,
  codes.NFM_Bullet,
];

export function showMemberImages(table: cJovrelTable): void {
  for (const column of columnsById(table)) {
    const hasImages = column.nType === codes.NFT_Dimension && column.bShowColImages;
    if (hasImages && column._Visible(table.bForceColVisible)) table._SeeDimImage(column);
  }
}

/** Formulas may refer to what the details of a column add up to: the first recalculation has yet to find out. */
export function sumUpForFormulas(table: cJovrelTable): void {
  const refersToSums = table.bTDRowInd || columnsById(table).some(({ nTotalType }) => nTotalType === codes.NFA_Add);
  if (table.bIndRows || !refersToSums) return;
  for (const { column, all } of detailSums(table)) if (column.nType !== codes.NFT_Calculated) column.nSumTotal = all;
}

/** Every column's calculation, what its values are seen as, and its totals: first those that others refer to. */
export function calculateColumns(table: cJovrelTable): void {
  const columns = columnsById(table).filter((column) => !column._IsDimensionDesc(true));
  for (const column of inOrderOfNeed(columns, (one) => operandsOf(table, one))) {
    const isCalculated = column.nType === codes.NFT_Calculated;
    if (isCalculated) table._FillCalculated(column);
    if (!table.bIndRows || column.nMask !== codes.NFM_None) table._SetSeeAS(column);
    if (table.bIndRows) continue;
    table._SetTotalsTable(column);
    if (isCalculated) table._FillCalculated(column, true);
  }
}

/** The totals of calculated columns once more, when they follow the rows that a rule leaves. */
export function calculateTotals(table: cJovrelTable): void {
  for (const column of columnsOf(table)) {
    if (column.nType === codes.NFT_Calculated) table._FillCalculated(column, true);
  }
}

export function calculateWhatFollowsOrder(table: cJovrelTable): void {
  for (const column of columnsById(table)) {
    if (!column._IsDimensionDesc(true) && FOLLOWS_ORDER.includes(column.nMask)) table._SetSeeAS(column);
  }
}
