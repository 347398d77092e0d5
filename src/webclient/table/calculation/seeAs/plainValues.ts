import { numberMarkup } from '../../../common/masks/numberMarkup';
import { storedNumber } from '../../grid/readingCells';
import { setMaskValue } from '../../grid/writingCells';
import type { cJovrelTableColumn } from '../../model/column';
import type { cJovrelTable } from '../../model/table';
import { rowsBelowHeader } from '../detailRows';

export const plainValues = {
  /** Shows the values themselves. What an empty cell or a zero shows stays: the filling knows whether zeros are shown. */
  _SeeAsNone(this: cJovrelTable, column: cJovrelTableColumn): void {
    const write = numberMarkup(column.sFormat);
    for (const { Col } of rowsBelowHeader(this)) {
      const cell = Col[column.nColumn];
      const value = storedNumber(cell);
      if (!cell || value === 0) continue;
      cell._showNumber(value, write);
      setMaskValue(cell, 0, false);
      cell.Alignment = 2;
    }
  },
};
