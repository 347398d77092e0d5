import { numberMarkup } from '../../../common/masks/numberMarkup';
import { storedNumber } from '../../grid/readingCells';
import * as codes from '../../model/codes';
import type { cJovrelTableColumn } from '../../model/column';
import type { cJovrelTable } from '../../model/table';
import { cellsOf, showWithoutValue } from './columnCells';

/** What these show is written by the column's display mask, cell by cell. */
const MASKED_VALUES: readonly number[] = [
  codes.NFM_Average,
  codes.NFM_Maximum,
  codes.NFM_Minimum,
  codes.NFM_EstandarDev,
  codes.NFM_Median,
  codes.NFM_Acumulated,
  codes.NFM_AcumulatedSup,
];

/** What these show the column's display mask is part of, in their own way. Shares, ranks and images have no use for it. */
const MASKED_IN_PARTS: readonly number[] = [
  codes.NFM_Comparative,
  codes.NFM_Target,
  codes.NFM_Start,
  codes.NFM_Alarm,
  codes.NFM_Mobile_Minimum,
  codes.NFM_Mobile_Maximum,
  codes.NFM_Previous_Periods,
  codes.NFM_Mobile_Average,
  codes.NFM_Linear_Regresion,
  codes.NFM_KPI_Value,
  codes.NFM_KPI_Goal,
  codes.NFM_KPI_Weight,
  codes.NFM_Advance,
];

export const plainValues = {
  /** Shows the values themselves. What an empty cell or a zero shows stays: the filling knows whether zeros are shown. */
  _SeeAsNone(this: cJovrelTable, column: cJovrelTableColumn): void {
    const write = numberMarkup(column.sFormat);
    for (const { cell } of cellsOf(this, column)) {
      const value = storedNumber(cell);
      if (value === 0) continue;
      showWithoutValue(cell, write(value));
      cell.Alignment = 2;
    }
  },

  /** After the column got another display mask. */
  _applyFormatCell(this: cJovrelTable, column: cJovrelTableColumn): void {
    if (MASKED_IN_PARTS.includes(column.nMask)) this._SetSeeAS(column);
    const isPlain = column.nMask === codes.NFM_None;
    if (!isPlain && !MASKED_VALUES.includes(column.nMask)) return;
    const write = numberMarkup(column.sFormat);
    for (const { cell } of cellsOf(this, column)) {
      if (cell.Text !== '') cell.Text = write(isPlain ? storedNumber(cell) : (cell.MaskValue ?? 0));
    }
  },
};
