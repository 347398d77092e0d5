import { numberMarkup } from '../../../common/masks/numberMarkup';
import { storedNumber } from '../../grid/readingCells';
import type { cBIFLXRow } from '../../grid/row';
import * as codes from '../../model/codes';
import type { cJovrelTableColumn } from '../../model/column';
import type { cJovrelTable } from '../../model/table';
import { columnsOf, detailLevel } from '../../model/table/columns';
import type { Tally } from '../../model/tally';
import { rowsBelowHeader } from '../detailRows';
import { divisorOf } from '../divisor';
import { placeRows } from '../rowOrder/placing';
import { mayCount } from './columnTotals';
import { totalGroups } from './groupTotals';

/** Subtotals of what these columns are seen as are no totals of their rows. */
const NO_TOTAL_OF_ROWS: readonly number[] = [
  codes.NFM_Porcentage,
  codes.NFM_PorcentageSup,
  codes.NFM_Acumulated,
  codes.NFM_AcumulatedSup,
  codes.NFM_AcumulatedPorc,
  codes.NFM_AcumulatedPorcSup,
  codes.NFM_Comparative,
  codes.NFM_Advance,
];

/** The subtotal rows of a table that was just filled. */
export const subtotalRows = {
  /** Takes away the subtotals of groups in which a visibility rule has hidden every row. */
  _HideSubtotalWithoutDetail(this: cJovrelTable): void {
    if (this.bTDRowInd) return;
    const empty = new Set<cBIFLXRow>();
    const count = () => 1;
    totalGroups(this, count, (row, values) => {
      if (row.nLevel > 0 && !row.bSubtotalDown && values.count === 0) empty.add(row);
    });
    if (empty.size > 0)
      placeRows(
        this,
        rowsBelowHeader(this).filter((row) => !empty.has(row)),
      );
  },

  /** Makes the subtotals an average, a maximum … of the rows that show, where the column says so. */
  _SetSubtotalTypes(this: cJovrelTable): void {
    for (const column of columnsOf(this)) if (isRecalculated(column)) recalculate(this, column);
  },

  /** Takes all subtotals away, so that they can be filled anew. */
  RemoveSubtotalRows(this: cJovrelTable): void {
    const details = detailLevel(this);
    placeRows(
      this,
      rowsBelowHeader(this).filter(({ nLevel }) => nLevel <= 0 || nLevel >= details),
    );
  },
};

/** What the data gave is right, also an average price, unless the column makes its totals of the rows that show. */
function isRecalculated(column: cJovrelTableColumn): boolean {
  const { nMask, nTotalType, nEstFuncType } = column;
  if (column._IsDimensionDesc(true) || nTotalType === codes.NFA_Sum || NO_TOTAL_OF_ROWS.includes(nMask)) return false;
  const isMovingExtreme = nMask === codes.NFM_Mobile_Minimum || nMask === codes.NFM_Mobile_Maximum;
  return !isMovingExtreme || nEstFuncType !== codes.NFS_Period;
}

function recalculate(table: cJovrelTable, column: cJovrelTableColumn): void {
  const { valueIn, write } = subtotalsOf(table, column);
  totalGroups(table, valueIn, (row, values) => {
    if (row.nLevel > 0) write(row, values);
  });
}

interface ColumnSubtotals {
  /** What a detail adds; nothing when it is left out. */
  valueIn(row: cBIFLXRow): number | undefined;
  write(row: cBIFLXRow, values: Tally): void;
}

export function subtotalsOf(table: cJovrelTable, column: cJovrelTableColumn): ColumnSubtotals {
  const { nColumn, nMask, nTotalType, sFormat } = column;
  const format = numberMarkup(sFormat);
  const divisor = divisorOf(table, column);
  return {
    valueIn({ Col }) {
      const cell = Col[nColumn];
      if (!mayCount(cell, column)) return undefined;
      return nMask === codes.NFM_None ? storedNumber(cell) : (cell?.MaskValue ?? 0);
    },
    write({ Col }, values) {
      const cell = Col[nColumn];
      if (!cell) return;
      const total = values.total(nTotalType);
      cell.KeyValue = total;
      cell.OrKeyValue = total * divisor;
      if (total !== 0 || table.bShowZeros) cell.Text = format(total);
    },
  };
}
