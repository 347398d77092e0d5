/** What the details of a group tell of each other. A group is what one subtotal, or else the total, stands for. */
import { numberMarkup } from '../../../common/masks/numberMarkup';
import { isEmptyCell, storedNumber } from '../../grid/readingCells';
import * as codes from '../../model/codes';
import type { cJovrelTableColumn } from '../../model/column';
import type { cJovrelTable } from '../../model/table';
import { detailLevel } from '../../model/table/columns';
import { countsAsShown } from '../groupTotals';
import { type ColumnCell, cellsOf, isHiddenSubtotal, show, showsValue, totalCellsOf } from './columnCells';
import { summedCells } from './summedCells';

/** Ranks and counts. */
const writeWhole = numberMarkup('#,##0');

export const groupStatistics = {
  /** Shows the average, maximum or minimum of each group, or ranks or counts its rows. */
  _SeeAsMisc(this: cJovrelTable, column: cJovrelTableColumn): void {
    const { nMask } = column;
    if (nMask === codes.NFM_Count) countRows(this, column);
    else if (nMask === codes.NFM_RankingDesc || nMask === codes.NFM_RankingAsc) rankRows(this, column);
    else if (nMask === codes.NFM_Average) showFigure(this, column, groupsOf(this, column), average);
    else showFigure(this, column, groupsOf(this, column), (cells) => extreme(cells, nMask === codes.NFM_Maximum));
  },

  _SeeAsMedian(this: cJovrelTable, column: cJovrelTableColumn): void {
    showFigure(this, column, groupsOf(this, column, true), median);
  },

  /** Shows how far the values of each group spread; also that they don't, where the table hides zeros. */
  _SeeAsDesvEst(this: cJovrelTable, column: cJovrelTableColumn): void {
    showFigure(this, column, groupsOf(this, column, false), standardDeviation, false);
  },
};

/** The row of hidden members stands in the last group. Hidden members count as long as no subtotal leaves them out. */
function groupsOf(
  table: cJovrelTable,
  column: cJovrelTableColumn,
  withHidden = !showsSubtotals(table),
): ColumnCell[][] {
  const details = detailLevel(table);
  const groups: ColumnCell[][] = [[]];
  for (const one of cellsOf(table, column)) {
    const { row } = one;
    if (row.bOthers || row.nLevel === details) {
      if (withHidden || countsAsShown(row)) groups.at(-1)?.push(one);
    } else if (row.nLevel < details && !isHiddenSubtotal(row, details)) groups.push([]);
  }
  return groups;
}

function showsSubtotals(table: cJovrelTable): boolean {
  return table.bShowRowSubtotal && !table.bTDRowInd && detailLevel(table) > 1;
}

/** Shows in all rows of a group what its members have in common; nothing when they have no such figure. */
function showFigure(
  table: cJovrelTable,
  column: cJovrelTableColumn,
  groups: readonly ColumnCell[][],
  figure: (members: readonly ColumnCell[]) => number | undefined,
  mayHideZero = true,
): void {
  const { nColumn, sFormat } = column;
  const details = detailLevel(table);
  for (const group of groups) {
    const value = figure(group.filter(({ row }) => !row.bOthers));
    const rows = group.map(({ index }) => index);
    if (value === undefined) for (const { cell } of group) show(cell, null, '');
    else table._setMaskValues(nColumn, rows, value, sFormat, details, table.Table, mayHideZero);
  }
  table._SetTotalsTable(column);
}

/** Members without a value count too. */
function average(members: readonly ColumnCell[]): number | undefined {
  const total = members.reduce((sum, { cell }) => sum + storedNumber(cell), 0);
  return members.length === 0 ? undefined : total / members.length;
}

function extreme(members: readonly ColumnCell[], isMaximum: boolean): number | undefined {
  const values = members.filter(({ cell }) => !isEmptyCell(cell)).map(({ cell }) => storedNumber(cell));
  if (values.length === 0) return undefined;
  return values.reduce((one, other) => (isMaximum ? Math.max(one, other) : Math.min(one, other)));
}

function median(members: readonly ColumnCell[]): number | undefined {
  const values = members.map(({ cell }) => storedNumber(cell)).sort((one, other) => one - other);
  const [lower, upper] = [values[Math.ceil(values.length / 2) - 1], values[Math.floor(values.length / 2)]];
  return lower === undefined || upper === undefined ? undefined : (lower + upper) / 2;
}

/** Of a sample; a single value does not spread. */
function standardDeviation(members: readonly ColumnCell[]): number | undefined {
  const mean = average(members);
  if (mean === undefined) return undefined;
  const squares = members.reduce((total, { cell }) => total + (storedNumber(cell) - mean) ** 2, 0);
  return Math.sqrt(squares / Math.max(1, members.length - 1));
}

/** Equal values have ranks of their own, the upper row first. Totals have none. */
function rankRows(table: cJovrelTable, column: cJovrelTableColumn): void {
  const direction = column.nMask === codes.NFM_RankingAsc ? 1 : -1;
  for (const { cell } of totalCellsOf(table, column)) show(cell, 0, '');
  for (const group of groupsOf(table, column)) {
    number(
      table,
      group.sort((one, other) => (storedNumber(one.cell) - storedNumber(other.cell)) * direction),
    );
  }
}

/** Numbers the members of each group. Totals show how many there are. */
function countRows(table: cJovrelTable, column: cJovrelTableColumn): void {
  for (const group of groupsOf(table, column, true)) number(table, group);
  for (const { row, cell, isDetail, sum } of summedCells(table, column, (one) => Number(counts(table, one)))) {
    if (isDetail) continue;
    show(cell, sum, sum === 0 ? '' : writeWhole(sum));
    if (row.nLevel === 0) column.nTotalMask = sum;
  }
}

/** Only members with a value have a number. */
function number(table: cJovrelTable, cells: readonly ColumnCell[]): void {
  let last = 0;
  for (const one of cells) {
    const place = counts(table, one) ? ++last : 0;
    show(one.cell, place, place === 0 ? '' : writeWhole(place));
  }
}

function counts(table: cJovrelTable, { row, cell }: ColumnCell): boolean {
  return !row.bOthers && showsValue(table, cell);
}
