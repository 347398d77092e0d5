/** What the recalculation does column by column. */
import * as codes from '../model/codes';
import type { cJovrelTableColumn } from '../model/column';
import type { cJovrelTable } from '../model/table';
import { columnsById, columnsOf, columnsWithImages } from '../model/table/columns';
import { operandsOf } from './formulas/columnFormulas';
import { inOrderOfNeed } from './orderOfNeed';
import { detailSums } from './totals/columnTotals';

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
  for (const column of columnsWithImages(table)) table._SeeDimImage(column);
}

/**
 * Formulas may refer to what the details of a column add up to, or those that a rule leaves: the filling doesn't know. They
 * refer to hidden columns too, and so do the conditions of formats.
 */
export function sumUpForFormulas(table: cJovrelTable): void {
  const { bShowTotalVis } = table;
  const refersToSums =
    table.bTDRowInd ||
    columnsById(table).some(
      ({ nTotalType, aDynamicProps }) => nTotalType === codes.NFA_Add || aDynamicProps.length > 0,
    );
  if (table.bIndRows || !(bShowTotalVis || refersToSums)) return;
  const columns = columnsById(table).filter((column) => {
    return !column._IsDimensionDesc(true) && column.nType !== codes.NFT_Calculated;
  });
  for (const { column, all, shown } of detailSums(table, columns)) {
    column.nSumTotal = all;
    if (bShowTotalVis) Object.assign(column, { nTotalVis: shown, nTotalVisQuery: shown });
  }
}

/** Every column's calculation, what its values are seen as, and its totals: first those that others refer to. */
export function calculateColumns(table: cJovrelTable): void {
  const columns = columnsById(table).filter((column) => !column._IsDimensionDesc(true));
  for (const column of inOrderOfNeed(columns, (one) => operandsOf(table, one))) calculateColumn(table, column);
}

function calculateColumn(table: cJovrelTable, column: cJovrelTableColumn): void {
  const isCalculated = column.nType === codes.NFT_Calculated;
  if (isCalculated) table._FillCalculated(column);
  if (!table.bIndRows || column.nMask !== codes.NFM_None) table._SetSeeAS(column);
  if (table.bIndRows) return;
  table._SetTotalsTable(column);
  if (isCalculated) table._FillCalculated(column, true);
}

/** The totals of calculated columns once more, when they follow the rows that a rule leaves. */
export function calculateTotals(table: cJovrelTable): void {
  sumUpForFormulas(table);
  for (const column of columnsOf(table)) {
    if (column.nType === codes.NFT_Calculated) table._FillCalculated(column, true);
  }
}

/** What the order of the rows has changed, and the calculations that take values from it. */
export function calculateWhatFollowsOrder(table: cJovrelTable): void {
  const columns = columnsById(table).filter((column) => !column._IsDimensionDesc(true));
  const operands = new Map(columns.map((column) => [column, operandsOf(table, column)]));
  const changed = new Set<cJovrelTableColumn>();
  for (const column of inOrderOfNeed(columns, (one) => operands.get(one) ?? [])) {
    const takesChanged = !table.bIndRows && operands.get(column)?.some((operand) => changed.has(operand));
    const followsOrder = FOLLOWS_ORDER.includes(column.nMask);
    if (takesChanged) calculateColumn(table, column);
    if (followsOrder) table._SetSeeAS(column);
    if (takesChanged || followsOrder) changed.add(column);
  }
}
