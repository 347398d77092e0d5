import { compararAsc, compararDesc, type KeyedValue } from '../../common/comparators/comparators';
import { judgedRows } from '../calculation/visibility/emptyColumns';
import type { cBIFLXTable } from '../grid/grid';
import { isEmptyCell } from '../grid/readingCells';
import { NFT_Calculated, NFT_Scenario } from '../model/codes';
import type { cJovrelTable } from '../model/table';
import { columnsById, columnsOf, showsHiddenColumns } from '../model/table/columns';
import { rowPaths } from './rowPath';

/** Where rows and columns stand, and what they are. */
export const rowsAndColumns = {
  _IsSubTotal(this: cJovrelTable, hasLevels: boolean, row: number, dimensions: number): boolean {
    const level = this.Table._get_RowLevel(row);
    return hasLevels && level > 0 && level < dimensions;
  },

  _get_row_eas(this: cJovrelTable, row: number): string | undefined {
    return this.Table.cells[row]?.sEAS;
  },

  /** The members that a row stands for, as one text to sort and group rows by. For many rows there is `rowPaths`. */
  _get_DimensionDesc(
    this: cJovrelTable,
    row: number,
    dimensions?: number,
    separator?: string,
    separatorsBehind?: number,
    grid?: cBIFLXTable,
    datesByValue?: boolean,
    namesByRow?: boolean,
  ): string {
    const options = { dimensions, separator, separatorsBehind, datesByValue, namesByRow };
    return grid ? rowPaths(this, grid, options)(row) : '';
  },

  /** Sorts rows next to each other by the values that are given with their places. Equal ones keep their order. */
  _SortRows(
    this: cJovrelTable,
    first: number,
    count: number,
    values: readonly KeyedValue[],
    isDescending = false,
    grid?: cBIFLXTable,
  ): void {
    const { cells } = grid ?? this.Table;
    const sorted = values.toSorted(isDescending ? compararDesc : compararAsc);
    const rows = sorted.flatMap(([place]) => cells[Number(place)] ?? []);
    if (rows.length === count) cells.splice(first, count, ...rows);
  },

  /** Whether a link to a stage stands before the columns that describe the rows. */
  _HaveScenariesLeft(this: cJovrelTable): boolean {
    return columnsOf(this).find((column) => column._IsDimensionDesc(true))?.nType === NFT_Scenario;
  },

  /** Shows the columns as they are saved, without pivot clones. */
  _setoriginalColsIds(this: cJovrelTable): void {
    this.aCoslIDs = [...this.aColsIdsOriginal];
  },

  /** Finds the pivot clones without any value. A zero is one. */
  _hideEmptyPivCols(this: cJovrelTable): void {
    if (this.nPivots === 0) return;
    const rows = judgedRows(this);
    for (const column of columnsById(this)) {
      column.bVisibleByData = true;
      const mayHide = column.nOriginalId !== -1 && column.nType !== NFT_Calculated && !column._IsDimensionDesc();
      if (!mayHide || !column._Visible(showsHiddenColumns(this))) continue;
      column.bVisibleByData = rows.some(({ Col }) => !isEmptyCell(Col[column.nColumn]));
    }
  },
};
