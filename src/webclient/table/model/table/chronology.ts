import { numberMarkup } from '../../../common/masks/numberMarkup';
import { NFT_Calculated, NFT_Indicator, NFT_Row_Indicator } from '../codes';
import type { cJovrelTableColumn } from '../column';
import { writeDates } from '../column/dateTokens';
import type { RowId } from '../ids';
import type { cJovrelTableRow } from '../row';
import type { cJovrelTable } from '../table';
import { columnsOf } from './columns';

/** Tables with defined rows and periods in the columns. */
export const chronology = {
  /** Writes the dates of the table into the name of a row. A row whose periods are shifted has other dates. */
  _getDateRowName(this: cJovrelTable, name: string, row: RowId = -1): string {
    const shift = this.aRows[row]?.sMovePeriodKey ?? '';
    if (shift !== '') return name;
    this._calcFIFFTC();
    return writeDates(name, this.filled.aFIFFTC?.FI ?? '', this.filled.aFIFFTC?.FF ?? '');
  },

  /** From the earliest start of a column to the latest end. */
  _calcFIFFTC(this: cJovrelTable): void {
    if (this.filled.aFIFFTC) return;
    const columns = columnsOf(this).filter((column) => !column._IsDimensionDesc());
    const starts = columns.map(({ TempFI }) => TempFI).filter(Boolean);
    const ends = columns.map(({ TempFF }) => TempFF).filter(Boolean);
    this.filled.aFIFFTC = { FI: starts.sort()[0] ?? '', FF: ends.sort().at(-1) ?? '' };
  },

  /** Rows that are hidden at the end are emptied, and missing values are shown as zeros, when the table says so. */
  _setStrForUnavailableData(this: cJovrelTable): void {
    if (!this.bShowNulls && !(this.bHideEmptyRows && this.bShowHiddenRowsAtLast)) return;
    const grid = this.Table;
    const columns = columnsOf(this);
    for (const row of this.aRowsIDs.flatMap((id) => this.aRows[id] ?? [])) {
      const isShown = [NFT_Indicator, NFT_Calculated].includes(row.nType) && grid._is_RowVisible(row.nRow);
      if (row.nLevel !== 0 || !isShown) continue;
      for (const column of columns) {
        if (row.bHiddenAtLast) grid._set_Textmatrix(row.nRow, column.nColumn, '');
        else if (this.bShowNulls && !column._IsDimensionDesc(true) && !this._HaveDataCell(grid, column, row.nRow)) {
          grid._set_Textmatrix(row.nRow, column.nColumn, numberMarkup(maskOf(this, row, column))(0));
        }
      }
    }
  },

  /** Moves the names of the rows behind so many columns. */
  _moveColumnTC(this: cJovrelTable): void {
    const position = this.nPosColRowIndicatorTC;
    const names = columnsOf(this).find(({ nType }) => nType === NFT_Row_Indicator);
    if (position <= 0 || !names) return;
    const others = columnsOf(this).filter((column) => column !== names);
    this.aCoslIDs = others.toSpliced(position, 0, names).map(({ nId }) => nId);
  },

  /** Puts clones that the server sent behind the columns that they are made from. */
  _orderTCPivotsCols(this: cJovrelTable): void {
    const columns = columnsOf(this);
    const ordered = this.aColsIdsOriginal.flatMap((id) => {
      const source = this.aColumns[id];
      const isSplit = source?.bPivoteDate || source?.sPivots;
      return [id, ...(isSplit ? columns.filter(({ nOriginalId }) => nOriginalId === id).map(({ nId }) => nId) : [])];
    });
    this.aCoslIDs = [...new Set([...ordered, ...this.aCoslIDs])];
  },
};

function maskOf(table: cJovrelTable, row: cJovrelTableRow, column: cJovrelTableColumn): string {
  if (row.nType === NFT_Calculated) return table.bFillCalcRowsFirst ? column.sFormat : row.sFormat;
  const isOfColumn = column.nType === NFT_Indicator && column.nKey > 0 && column.nKey !== row.nKey;
  return column.sFormat || (isOfColumn ? column.indicatorFormat : row.sFormat);
}
