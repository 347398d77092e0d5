/** What the values of an indicator are beside each other, in the columns of the pivot members. */
import { numberMarkup } from '../../../common/masks/numberMarkup';
import type { cBIFLXCell } from '../../grid/cell';
import { storedNumber } from '../../grid/readingCells';
import type { cBIFLXRow } from '../../grid/row';
import { NFM_Row_Ranking_Ascending } from '../../model/codes';
import type { cJovrelTableColumn } from '../../model/column';
import type { cJovrelTable } from '../../model/table';
import { columnsById } from '../../model/table/columns';
import { isPivotTotal } from '../formulas/referencedColumns';
import { cellsOf, shareOf, show, showsValue, totalCellsOf } from './columnCells';

/** Without pivots there is nothing beside a value, and it shows as it is. */
export const withinRow = {
  /** Shows the rank of each value among those of its row. */
  _SeeAsRowRank(this: cJovrelTable, column: cJovrelTableColumn, onlyTotals = false): void {
    if (standsAlone(this, column)) showValues(this, column, onlyTotals);
    const direction = column.nMask === NFM_Row_Ranking_Ascending ? 1 : -1;
    const write = numberMarkup(column.sFormat);
    for (const { members, totals } of rowsOfClones(this, column, onlyTotals)) {
      for (const cell of totals) showValue(this, cell, write);
      members.sort((one, other) => (storedNumber(one) - storedNumber(other)) * direction);
      for (const [index, cell] of members.entries()) show(cell, index + 1, String(index + 1));
    }
  },

  /** Shows each value as a share of the members of its row. Totals over members are measured by them too. */
  _SeeAsRowPerc(this: cJovrelTable, column: cJovrelTableColumn, onlyTotals = false): void {
    if (standsAlone(this, column)) showValues(this, column, onlyTotals);
    const write = numberMarkup(this.PorcFormat);
    for (const { members, totals } of rowsOfClones(this, column, onlyTotals)) {
      const sum = members.reduce((total, cell) => total + storedNumber(cell), 0);
      for (const cell of [...members, ...totals]) {
        const share = shareOf(storedNumber(cell), sum);
        show(cell, share, share === 0 && !this.bShowZeros ? '' : write(share));
      }
    }
  },
};

/** Whether the table has no clones of the column. */
function standsAlone({ bIndRows, nPivots }: cJovrelTable, { nOriginalId }: cJovrelTableColumn): boolean {
  return !bIndRows && nPivots === 0 && nOriginalId === -1;
}

function showValues(table: cJovrelTable, column: cJovrelTableColumn, onlyTotals: boolean): void {
  const write = numberMarkup(column.sFormat);
  for (const { cell } of (onlyTotals ? totalCellsOf : cellsOf)(table, column)) showValue(table, cell, write);
}

function showValue(table: cJovrelTable, cell: cBIFLXCell, write: (value: number) => string): void {
  const value = storedNumber(cell);
  show(cell, value, showsValue(table, cell) ? write(value) : '');
}

interface RowOfClones {
  members: cBIFLXCell[];
  totals: cBIFLXCell[];
}

/** Whether the columns to the right that belong to the same indicator are still to come. Then they may have no values. */
export function hasClonesBehind(table: cJovrelTable, { nOriginalId, nId }: cJovrelTableColumn): boolean {
  return nOriginalId !== -1 && columnsById(table).findLast((one) => one.nOriginalId === nOriginalId)?.nId !== nId;
}

/** The rows of an indicator's pivot clones, from left to right, for the indicator or any of them. */
function rowsOfClones(table: cJovrelTable, column: cJovrelTableColumn, onlyTotals: boolean): RowOfClones[] {
  const source = column.nOriginalId === -1 ? column.nId : column.nOriginalId;
  const clones = columnsById(table).filter(({ nOriginalId }) => nOriginalId === source);
  clones.sort((one, other) => one.nColumn - other.nColumn);
  const members = clones.filter((clone) => !isPivotTotal(clone));
  const totals = clones.filter(isPivotTotal);
  const cells = onlyTotals ? totalCellsOf(table, column) : cellsOf(table, column);
  return cells.map(({ row }) => ({ members: cellsIn(row, members), totals: cellsIn(row, totals) }));
}

function cellsIn(row: cBIFLXRow, columns: readonly cJovrelTableColumn[]): cBIFLXCell[] {
  return columns.flatMap(({ nColumn }) => row.Col[nColumn] ?? []);
}
