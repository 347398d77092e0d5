import type { cJovrelTableColumn } from '../../model/column';
import type { cJovrelTable } from '../../model/table';
import { detailLevel } from '../../model/table/columns';
import { type ColumnCell, groupedCells } from './columnCells';

/** A cell, and what its row adds up to. */
export interface SummedCell extends ColumnCell {
  /** The level of the row. That of hidden members stands right below the total, like a group of its own. */
  level: number;
  /** It adds a value of its own. */
  isDetail: boolean;
  /** That value, or those of all details that the row stands for. */
  sum: number;
  /** The same of the subtotal or total that the row belongs to; the total belongs to itself. */
  groupSum: number;
}

/** The cells in the order in which every subtotal comes behind its details, and the total last. */
export function summedCells(
  table: cJovrelTable,
  column: cJovrelTableColumn,
  addedBy: (one: ColumnCell) => number,
): SummedCell[] {
  const details = detailLevel(table);
  const cells = groupedCells(table, column).filter(({ row }) => row.nLevel >= 0);
  if (table.bShowRowTotalAbove) cells.reverse();
  const open: number[] = Array(details).fill(0); // by level: the values since the last row of that level
  const summed = cells.map((one): SummedCell => {
    const { nLevel, bOthers } = one.row;
    const level = bOthers ? Math.min(1, details) : nLevel;
    const isDetail = bOthers || nLevel === details;
    const sum = isDetail ? addedBy(one) : (open[level] ?? 0);
    if (isDetail) for (let above = 0; above < level; above++) open[above] = (open[above] ?? 0) + sum;
    else open.fill(0, level);
    return { ...one, level, isDetail, sum, groupSum: sum };
  });
  const above: number[] = Array(details + 1).fill(sumOfDetails(summed)); // by level: the sum of the last row up to there
  for (const one of summed.toReversed()) {
    if (one.level > 0) one.groupSum = above[one.level - 1] ?? 0;
    if (!one.isDetail) above.fill(one.sum, one.level);
  }
  return summed;
}

export function sumOfDetails(cells: readonly SummedCell[]): number {
  return cells.reduce((total, { isDetail, sum }) => total + (isDetail ? sum : 0), 0);
}
