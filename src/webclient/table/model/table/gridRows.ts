import type { cJovrelTable } from '../table';

/** Where the rows of the grid are, and what they do. */
export const gridRows = {
  /** The first row between totals. */
  _getFirstDataRow(this: cJovrelTable): number {
    return this.nFirstDataRow + Number(this.bShowRowTotalAbove && this.filled.bAppliedTotal);
  },

  /** The last one; the row of hidden members stands behind it. */
  _getLastDataRow(this: cJovrelTable): number {
    const hasTotalBelow = this.filled.bAppliedTotal && !this.bShowRowTotalAbove;
    return this.Table.nrows - 1 - Number(hasTotalBelow) - Number(this.filled.bAppliedOthers);
  },

  /** What a click on a cell does. */
  _get_cell_eas(this: cJovrelTable, row: number, column: number): string | undefined {
    return this.Table.cells[row]?.Col[column]?.EAS;
  },
};
