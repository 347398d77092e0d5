import { cJovrelTableColumn } from '../column';
import { getNextId } from '../nextIds';
import type { cJovrelTable } from '../table';

/** A column with a place of its own in the grid. It has yet to get one among the columns of the table. */
export function newColumn(table: cJovrelTable, values: Partial<cJovrelTableColumn>): cJovrelTableColumn {
  const { Table: grid } = table;
  const nColumn = grid.ncols;
  grid._set_cols(nColumn + 1);
  return Object.assign(new cJovrelTableColumn(), values, { nId: getNextId(table), nColumn, nOriginalId: -1 });
}

/** Gives the table these columns and no others, in their order. */
export function setColumns(table: cJovrelTable, columns: readonly cJovrelTableColumn[]): void {
  table.aColumns = Object.fromEntries(columns.map((column) => [column.nId, column]));
  table.aCoslIDs = columns.map(({ nId }) => nId);
  table.aColsIdsOriginal = columns.flatMap(({ nId, nOriginalId }) => (nOriginalId === -1 ? [nId] : []));
}
