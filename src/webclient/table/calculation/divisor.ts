import { numberMarkup } from '../../common/masks/numberMarkup';
import type { AlarmTarget } from '../../data/resultSet/cell';
import type { cBIFLXCell } from '../grid/cell';
import { isEmptyCell, storedNumber } from '../grid/readingCells';
import { NFT_Indicator } from '../model/codes';
import type { cJovrelTable } from '../model/table';
import { columnsById } from '../model/table/columns';
import { rowsBelowHeader } from './detailRows';
import { alarmTargets } from './seeAs/alarmValues';

export const divisor = {
  /**
   * Shows the values of some indicators in thousands, millions … They are divided from what they were filled with, so the
   * divisor can change again. The recalculation that follows writes the texts of a dynamic table.
   */
  _applyDivisor(this: cJovrelTable): void {
    this.nDivisor ||= 1;
    const rows = rowsBelowHeader(this);
    for (const column of columnsById(this)) {
      if (column.nType !== NFT_Indicator) continue;
      const isDivided = column.nKey > 0 && column.is_divisor;
      const { undividedTotal } = column; // the total row may count only the rows that show
      if (isDivided && undividedTotal !== undefined) column.nTotal = undividedTotal / this.nDivisor;
      for (const { Col, nRowId, nLevel, bOthers } of rows) {
        const cell = Col[column.nColumn];
        const defined = this.bIndRows ? this.aRows[nRowId] : undefined;
        if (!cell || !(isDivided || defined?.is_divisor)) continue;
        divide(cell, this.nDivisor);
        if (isEmptyCell(cell)) continue;
        if (defined) cell.Text = numberMarkup(defined.sFormat)(storedNumber(cell));
        else if (nLevel === 0 && !bOthers && undividedTotal === undefined) column.nTotal = storedNumber(cell);
      }
    }
  },
};

/** Its alarms still compare like with like. What is missing stays missing. */
function divide(cell: cBIFLXCell, divisor: number): void {
  const divided = (value: number | string) => (value === '' ? value : Number(value) / divisor);
  cell.KeyValue = divided(cell.OrKeyValue);
  for (const period of cell.aTrendDates.values()) period.Value = divided(period.OrigValue);
  cell.aAlarms &&= alarmTargets(cell).map(([key, target, operator, undivided]): AlarmTarget => {
    const isDivided = target !== null && undivided !== null;
    return [key, isDivided ? undivided / divisor : target, operator, undivided];
  });
}
