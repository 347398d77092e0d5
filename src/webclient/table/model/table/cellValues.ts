import { numberMarkup } from '../../../common/masks/numberMarkup';
import type { cBIFLXTable } from '../../grid/grid';
import { NFM_Comparative, NFM_Icon, NFT_Calculated } from '../codes';
import type { cJovrelTableColumn } from '../column';
import { keysIn } from '../keyList';
import type { cJovrelTable } from '../table';

/** Reading and writing the values in the cells of the table's grid. */
export const cellValues = {
  /** The value as stored, or what it is seen as. */
  _GetCelldValue(
    this: cJovrelTable,
    row: number,
    column: number,
    seenAs = false,
    _table = 0,
    absent: number | string = 0,
  ): number | string {
    return seenAs ? (this.Table._get_MaskValue(row, column) ?? 0) : this.Table._get_KeyValue(row, column, absent);
  },

  /** Whether a cell shows something, or has a stored value. A zero is one, unless it is to count as empty. */
  _HaveDataCell(
    this: cJovrelTable,
    grid: cBIFLXTable,
    column: cJovrelTableColumn,
    row: number,
    stored = false,
    zeroIsEmpty = false,
    onlyCalculated = true,
  ): boolean {
    if (!stored && !showsNoText(column, Boolean(this.bIndRows)))
      return grid._get_Textmatrix(row, column.nColumn) !== '';
    const value = grid._get_KeyValue(row, column.nColumn);
    const isZero = Number.parseFloat(String(value)) === 0;
    if (isZero && zeroIsEmpty && (!onlyCalculated || column.nType === NFT_Calculated)) return false;
    return value !== '';
  },

  /** Shows one value in several rows, ",3,4". Totals and subtotals are bold. */
  _setMaskValues(
    this: cJovrelTable,
    column: number,
    rows: string,
    value: number,
    mask: string,
    dimensions: number,
    grid: cBIFLXTable,
    mayHideZero = true,
  ): void {
    const text = value === 0 && mayHideZero && !this.bShowZeros ? '' : numberMarkup(mask)(value);
    for (const row of keysIn(rows).map(Number)) {
      grid._set_MaskValue(row, column, value);
      grid._set_Textmatrix(row, column, text);
      if (grid._get_RowLevel(row) < dimensions && !grid._is_row_others(row)) grid._set_FontBold(row, column, true);
    }
  },
};

/** Such cells show a picture, which says nothing of their data. */
function showsNoText({ nMask, nTypeVar }: cJovrelTableColumn, isChronological: boolean): boolean {
  return nMask === NFM_Icon || (nMask === NFM_Comparative && (nTypeVar !== 3 || isChronological));
}
