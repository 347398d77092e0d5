/** What the details of a group tell of each other. A group is what one subtotal, or else the total, stands for. */
import { numberMarkup } from '../../../common/masks/numberMarkup';
import type { cBIFLXTable } from '../../grid/grid';
import { isEmptyCell, storedNumber } from '../../grid/readingCells';
import * as codes from '../../model/codes';
import type { cJovrelTableColumn } from '../../model/column';
import { keysIn } from '../../model/keyList';
import type { cJovrelTable } from '../../model/table';
import { detailLevel, hasGroups } from '../../model/table/columns';
import { countsAsShown } from '../totals/groupTotals';
import {
  type ColumnCell,
  cellsOf,
  groupedCells,
  show,
  showsValue,
  showWithoutValue,
  totalCellsOf,
} from './columnCells';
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
    const { Table: grid, nFirstDataRow } = this;
    const details = detailLevel(this);
    for (const { row, cell } of cellsOf(this, column)) if (row.bOthers) showWithoutValue(cell, ''); // unless members show
    let group: SpreadGroup = [0, 0, 0, ''];
    for (let row = nFirstDataRow; row <= grid.nrows; row++) {
      group = this._processSeeAsDesvEstRows(
        0,
        grid,
        row,
        column.nColumn,
        details,
        column.sFormat,
        details,
        column,
        ...group,
      );
    }
  },

  /**
   * Takes a row into the group, or ends the group before it, and gives the group as it is then. Behind the last row the
   * last one ends, too.
   */
  _processSeeAsDesvEstRows(
    this: cJovrelTable,
    _table: number,
    grid: cBIFLXTable,
    row: number,
    place: number,
    level: number,
    mask: string,
    dimensions: number,
    column: cJovrelTableColumn,
    ...group: SpreadGroup
  ): SpreadGroup {
    const [count, squares, sum, rows] = group;
    const one = grid.cells[row];
    if (one && (!countsAsShown(one) || (!one.bOthers && one.nLevel > level))) return group;
    if (one?.bOthers) return count === 0 ? group : [count, squares, sum, `${rows},${row}`]; // a sum is no member
    if (one?.nLevel === level) {
      const value = Number(grid._get_KeyValue(row, place, 0));
      return [count + 1, squares + value ** 2, sum + value, `${rows},${row}`];
    }
    const members = keysIn(rows).filter((member) => !grid._is_row_others(Number(member)));
    const spread = standardDeviation(members.map((member) => Number(grid._get_KeyValue(Number(member), place, 0))));
    this._setMaskValues(place, rows, spread, mask, dimensions, grid, false);
    const head = this.bShowRowTotalAbove ? headAbove(grid, Number(members[0] ?? 0)) : row;
    if (grid.cells[head] && head > 0 && count > 0 && level === dimensions && column.nType !== codes.NFT_Calculated) {
      const isSum = column.nTotalType === codes.NFA_Sum || column.nTotalType === codes.NFA_Add;
      const total = isSum ? spread * count : spread;
      grid._set_MaskValue(head, place, total);
      grid._set_Textmatrix(head, place, numberMarkup(mask)(total));
    }
    return [0, 0, 0, ''];
  },
};

/** The shown row above that sums this one up; 0 for none. */
function headAbove({ cells }: cBIFLXTable, member: number): number {
  const level = cells[member]?.nLevel ?? 0;
  let above = member - 1;
  for (let row = cells[above]; row && !(row.nLevel < level && !row.bOthers && row.bVisible); row = cells[above])
    above--;
  return Math.max(0, above);
}

/** What is known of a group so far: how many members, the sum of their squares, their sum, and their rows, ",3,4". */
type SpreadGroup = [count: number, squares: number, sum: number, rows: string];

/** The row of hidden members stands in the last group. Hidden members count as long as no subtotal leaves them out. */
function groupsOf(
  table: cJovrelTable,
  column: cJovrelTableColumn,
  withHidden = !showsSubtotals(table),
): ColumnCell[][] {
  const details = detailLevel(table);
  const groups: ColumnCell[][] = [[]];
  for (const one of groupedCells(table, column)) {
    const { row } = one;
    if (row.bOthers || row.nLevel === details) {
      if (withHidden || countsAsShown(row)) groups.at(-1)?.push(one);
    } else if (row.nLevel < details) groups.push([]);
  }
  return groups;
}

function showsSubtotals(table: cJovrelTable): boolean {
  return hasGroups(table) && detailLevel(table) > 1;
}

/** Shows in all rows of a group what its members have in common; nothing when they have no such figure. */
function showFigure(
  table: cJovrelTable,
  column: cJovrelTableColumn,
  groups: readonly ColumnCell[][],
  figure: (members: readonly ColumnCell[]) => number | undefined,
): void {
  const { nColumn, sFormat } = column;
  const details = detailLevel(table);
  for (const group of groups) {
    const value = figure(group.filter(({ row }) => !row.bOthers));
    const rows = group.map(({ index }) => index).join();
    if (value === undefined) for (const { cell } of group) show(cell, null, '');
    else table._setMaskValues(nColumn, rows, value, sFormat, details, table.Table);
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
  const lower = values[Math.ceil(values.length / 2) - 1];
  const upper = values[Math.floor(values.length / 2)];
  return lower === undefined || upper === undefined ? undefined : (lower + upper) / 2;
}

/** Of a sample; a single value does not spread. */
function standardDeviation(values: readonly number[]): number {
  const mean = values.reduce((sum, value) => sum + value, 0) / values.length;
  const squares = values.reduce((total, value) => total + (value - mean) ** 2, 0); // the plain squares would round it away
  return Math.sqrt(squares / Math.max(1, values.length - 1));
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
