import { totalsOf } from '../calculation/totals/columnTotals';
import { countsAsShown } from '../calculation/totals/groupTotals';
import { subtotalsOf } from '../calculation/totals/subtotalRows';
import type { cBIFLXTable } from '../grid/grid';
import { storedNumber } from '../grid/readingCells';
import type { cJovrelTableColumn } from '../model/column';
import type { cJovrelTable } from '../model/table';
import { Tally } from '../model/tally';

/**
 * Totals for pages that walk over the rows themselves, once for each level, so that every total comes behind its details.
 * Each step takes what the one before it gave. `details` is the level of the details.
 */
export const totalsRowByRow = {
  /** Collects a column's values, or writes a total or subtotal of them. Gives them, and the sum of all that show. */
  _setTotalsValues(
    this: cJovrelTable,
    at: number,
    grid: cBIFLXTable,
    details: number,
    values: number[],
    column: cJovrelTableColumn,
    level: number,
    shown = 0,
  ): [values: number[], shown: number] {
    const row = grid.cells[at];
    if (!row) return [values, shown];
    const { valueIn, write } = totalsOf(this, column);
    if (row.nLevel === details || row.bOthers) {
      const counts = countsAsShown(row) && (!row.bOthers || level === 0);
      const value = counts ? valueIn(row) : undefined;
      if (value === undefined) return [values, shown];
      return [[...values, value], shown + storedNumber(row.Col[column.nColumn])];
    }
    if (row.nLevel !== level) return [values, shown];
    write(row, Tally.of(values), shown);
    return [[], shown];
  },

  /** The same for subtotals alone, which then hold their values as if the data had given them. */
  _setSubtotalValues(
    this: cJovrelTable,
    at: number,
    grid: cBIFLXTable,
    details: number,
    values: number[],
    _table: number,
    column: cJovrelTableColumn,
    level: number,
  ): number[] {
    const row = grid.cells[at];
    const { valueIn, write } = subtotalsOf(this, column);
    if (row?.nLevel === details) {
      const value = countsAsShown(row) ? valueIn(row) : undefined;
      return value === undefined ? values : [...values, value];
    }
    if (row?.nLevel !== level) return values;
    write(row, Tally.of(values));
    return [];
  },

  /** Hides and marks a subtotal below which no detail shows. Gives whether none has shown yet, the marks, and if there are any. */
  _process_HideSubt_Rows(
    this: cJovrelTable,
    at: number,
    grid: cBIFLXTable,
    level: number,
    isEmpty: boolean,
    details: number,
    marks: boolean[],
    hasMarks: boolean,
  ): [isEmpty: boolean, marks: boolean[], hasMarks: boolean] {
    const row = grid.cells[at];
    if (row?.nLevel === details && countsAsShown(row)) return [false, marks, hasMarks];
    if (row?.nLevel !== level) return [isEmpty, marks, hasMarks];
    if (!isEmpty || row.bSubtotalDown) return [true, marks, hasMarks];
    row.bVisible = false;
    return [true, Object.assign([...marks], { [at]: true }), true];
  },
};
