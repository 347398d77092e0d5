/** Values as shares of what they belong to, and sums that run on from row to row. */
import { numberMarkup } from '../../../common/masks/numberMarkup';
import { storedNumber } from '../../grid/readingCells';
import * as codes from '../../model/codes';
import type { cJovrelTableColumn } from '../../model/column';
import type { cJovrelTable } from '../../model/table';
import { countsAsShown } from '../totals/groupTotals';
import { type ColumnCell, cellsOf, shareOf, show, showsValue } from './columnCells';
import { type SummedCell, summedCells, sumOfDetails } from './summedCells';

export const sumsAndShares = {
  /**
   * Shows the share of each value in the total or in its group, or how far the sum of the values has come. The rows of a
   * chronological table are different indicators, which have no sum; for their shares see `_SeeAsTC`.
   */
  _SeeAsAcum(this: cJovrelTable, column: cJovrelTableColumn, nMask: number = column.nMask): void {
    if (this.bIndRows) return;
    if (nMask === codes.NFM_Porcentage) showSharesOfTotal(this, column);
    else if (nMask === codes.NFM_PorcentageSup) showSharesOfGroup(this, column);
    else if (nMask === codes.NFM_Acumulated || nMask === codes.NFM_AcumulatedSup)
      showRunningSums(this, column, nMask === codes.NFM_AcumulatedSup);
    else showRunningShares(this, column, nMask === codes.NFM_AcumulatedPorcSup);
  },
};

function showSharesOfTotal(table: cJovrelTable, column: cJovrelTableColumn): void {
  const write = numberMarkup(table.PorcFormat);
  const cells = summedCells(table, column, valuesOf(table, column));
  const total = totalToShare(table, column, cells);
  for (const { cell, sum } of cells) {
    const share = shareOf(sum, total);
    show(cell, share, showsValue(table, cell) ? write(share) : '');
  }
}

/**
 * The total of the data, if they tell it: it may know more than the rows. Not that of a calculation, nor where totals follow
 * the rows.
 */
function totalToShare(table: cJovrelTable, column: cJovrelTableColumn, cells: readonly SummedCell[]): number {
  if (table.filled.bHaveColVisibility && followsRows(table, column))
    return sumOfDetails(cells.filter(({ row }) => countsAsShown(row)));
  return (column.nType !== codes.NFT_Calculated && column.nTotal) || sumOfDetails(cells);
}

/** A group is its own whole, unless it is to show what it is of the total. Rows that none sums up are no group yet. */
function showSharesOfGroup(table: cJovrelTable, column: cJovrelTableColumn): void {
  const write = numberMarkup(table.PorcFormat);
  const cells = summedCells(table, column, valuesOf(table, column));
  const whole = sumOfDetails(cells);
  const grouped = cells.slice(0, cells.findLastIndex(({ isDetail }) => !isDetail) + 1);
  for (const { cell, level, isDetail, sum, groupSum } of grouped) {
    const isPartOfTotal = level > 0 && table.bShowPercSup;
    const ofTotals = isPartOfTotal ? shareOf(storedNumber(cell), whole) : 1;
    const share = isDetail ? shareOf(sum, groupSum) : ofTotals;
    show(cell, share, isDetail && !showsValue(table, cell) ? '' : write(share));
  }
}

/** A calculated total below the rows is no sum and stays. */
function showRunningSums(table: cJovrelTable, column: cJovrelTableColumn, isInGroup: boolean): void {
  const write = numberMarkup(column.sFormat);
  const keepsTotal = column.nType === codes.NFT_Calculated && !table.bShowRowTotalAbove;
  const leavesOutHidden = table.filled.bHaveColVisibility && followsRows(table, column);
  const cells = summedCells(table, column, valuesOf(table, column, leavesOutHidden));
  const sums = runningSums(cells, isInGroup);
  cells.forEach(({ cell, level, isDetail }, index) => {
    const sum = sums[index] ?? 0;
    if (isDetail || level > 0 || !keepsTotal) show(cell, sum, write(sum));
  });
}

/** What a rule hides is missing in the shares of the rows, so that these tell how much of the whole shows. */
function showRunningShares(table: cJovrelTable, column: cJovrelTableColumn, isInGroup: boolean): void {
  const write = numberMarkup(table.PorcFormat);
  const sums = runningSums(
    summedCells(table, column, valuesOf(table, column, table.filled.bHaveColVisibility)),
    isInGroup,
  );
  const cells = summedCells(table, column, valuesOf(table, column));
  const whole = sumOfDetails(cells);
  cells.forEach(({ cell, level, isDetail, groupSum }, index) => {
    const sum = sums[index] ?? 0;
    const isWhole = !isDetail && level === 0 && !followsRows(table, column);
    const share = shareOf(isWhole ? whole : sum, isInGroup ? groupSum : whole);
    show(cell, sum, write(share));
    cell.MaskValueToChart = share; // rules and ranges go on with the sum
  });
}

/** How far the sum has come with each cell. Within groups it starts anew behind every row of a higher level. */
function runningSums(cells: readonly SummedCell[], startsAnew: boolean): number[] {
  const sums: number[] = []; // by level
  let total = 0;
  return cells.map(({ level, isDetail, sum }) => {
    if (isDetail) total += sum;
    sums.length = level + 1;
    sums[level] = (sums[level] ?? 0) + sum;
    return startsAnew ? (sums[level] ?? 0) : total;
  });
}

/** What each detail adds. Where a row gathers the hidden ones, it stands for them. */
function valuesOf(
  table: cJovrelTable,
  column: cJovrelTableColumn,
  leavesOutHidden = false,
): (one: ColumnCell) => number {
  const leavesOut = leavesOutHidden || cellsOf(table, column).some(({ row }) => row.bOthers);
  return ({ row, cell }) => (leavesOut && !countsAsShown(row) ? 0 : storedNumber(cell));
}

function followsRows(table: cJovrelTable, column: cJovrelTableColumn): boolean {
  return table.bShowTotalVis || column.bShowTotalVis;
}
