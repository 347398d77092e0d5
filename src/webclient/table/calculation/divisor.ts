/** Tables may show the values of some indicators in thousands, millions … */
import { numberMarkup } from '../../common/masks/numberMarkup';
import type { AlarmTarget } from '../../data/resultSet/cell';
import type { cBIFLXCell } from '../grid/cell';
import { isEmptyCell, storedNumber } from '../grid/readingCells';
import { NFT_Indicator } from '../model/codes';
import type { cJovrelTableColumn } from '../model/column';
import type { cJovrelTableRow } from '../model/row';
import type { cJovrelTable } from '../model/table';
import { columnsById } from '../model/table/columns';
import { rowsBelowHeader } from './detailRows';
import { alarmTargets } from './seeAs/alarmValues';

export const divisor = {
  /**
   * Divides the values that the server has sent. They are divided from what they came as, so the divisor can change again.
   * The recalculation that follows writes the texts of a dynamic table.
   */
  _applyDivisor(this: cJovrelTable): void {
    this.nDivisor ||= 1;
    this.filled.divisor = this.nDivisor;
    const rows = rowsBelowHeader(this);
    for (const column of columnsById(this)) {
      for (const { Col, nRowId, nLevel, bOthers } of rows) {
        const cell = Col[column.nColumn];
        const defined = this.bIndRows ? this.aRows[nRowId] : undefined;
        if (!cell || !isDivisible(column, defined)) continue;
        divide(cell, this.nDivisor);
        if (isEmptyCell(cell)) continue;
        if (defined) cell.Text = numberMarkup(defined.sFormat)(storedNumber(cell));
        else if (nLevel === 0 && !bOthers) column.nTotal = storedNumber(cell);
      }
    }
  },
};

/** Whether the table's values are in its units. Those that the server has sent come undivided. */
export function isDivided({ filled, nDivisor }: cJovrelTable): boolean {
  return filled.divisor === nDivisor;
}

/** By what the table divides the column's values, in a chronological table those of one row. */
export function divisorOf(table: cJovrelTable, column: cJovrelTableColumn, row?: cJovrelTableRow): number {
  return isDivisible(column, row) ? table.nDivisor || 1 : 1;
}

export function isDivisible({ nType, nKey, is_divisor }: cJovrelTableColumn, row?: cJovrelTableRow): boolean {
  return nType === NFT_Indicator && ((nKey > 0 && is_divisor) || Boolean(row?.is_divisor));
}

/** Its alarms still compare like with like. What is missing stays missing. */
export function divide(cell: cBIFLXCell, divisor: number): void {
  const divided = (value: number | string) => (value === '' ? value : Number(value) / divisor);
  cell.KeyValue = divided(cell.OrKeyValue);
  for (const period of cell.aTrendDates.values()) period.Value = divided(period.OrigValue);
  cell.aAlarms &&= alarmTargets(cell).map(([key, target, operator, undivided]): AlarmTarget => {
    const isDivided = target !== null && undivided !== null;
    return [key, isDivided ? undivided / divisor : target, operator, undivided];
  });
}
