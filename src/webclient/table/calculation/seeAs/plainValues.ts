import { numberMarkup } from '../../../common/masks/numberMarkup';
import { storedNumber } from '../../grid/readingCells';
import { setMaskValue } from '../../grid/writingCells';
import { NFM_None, SHARE_MASKS } from '../../model/codes';
import type { cJovrelTableColumn } from '../../model/column';
import type { cJovrelTable } from '../../model/table';
import { rowsBelowHeader } from '../detailRows';
import { cellsOf } from './columnCells';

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

  /** Writes the column's values, or what they are seen as, in its format: people have chosen another one. */
  _applyFormatCell(this: cJovrelTable, column: cJovrelTableColumn): void {
    const write = numberMarkup(SHARE_MASKS.includes(column.nMask) ? this.PorcFormat : column.sFormat);
    for (const { cell } of cellsOf(this, column)) {
      cell.Text = write(column.nMask === NFM_None ? storedNumber(cell) : (cell.MaskValue ?? 0));
    }
  },
};
