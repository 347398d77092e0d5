import { isAnalysis } from '../../common/pageKind';
import { completeColumns } from '../filling/columnsFromData';
import { forgetLastFilling } from '../filling/forgetLastFilling';
import { NFM_Bullet, NFM_Gauge, NFM_GraphTrend, NFT_Calculated } from '../model/codes';
import type { cJovrelTable } from '../model/table';
import { columnsOf } from '../model/table/columns';
import { MAX_ROWS } from './grid';
import { storedNumber } from './readingCells';
import type { RowFields, ServerRow } from './serverCells';

/** Tables whose cells the server has worked out: its page hands them over once the table is restored. */
export const serverRows = {
  /** The rows, the header first. They end at the first one that is missing or empty. */
  _setcells(this: cJovrelTable, rows: ServerRow[] | null): void {
    this.aBITblRows = rows;
    if (!rows) return;
    forgetLastFilling(this);
    const dimensions = this._countDimensions(true, true);
    const end = rows.findIndex((row) => !row?.length);
    const filled = end < 0 ? rows : rows.slice(0, end);
    this.filled.hasMoreRows = filled.length > MAX_ROWS;
    filled.slice(0, MAX_ROWS).forEach((values, row) => {
      const fields: RowFields = values;
      this.Table._set_rows(row + 1);
      this.Table.cells[row]?._construct(...fields);
      this.Table._setcols_jsondata(row, values[12] ?? [], dimensions);
    });
    this._prepareCellsData();
  },

  /** Counts the new rows and prepares what the server leaves to the page. */
  _prepareCellsData(this: cJovrelTable): void {
    completeColumns(this);
    this.filled.nCountNormalRows = this.Table.nrows - this.nFirstDataRow;
    this.filled.bAppliedTotal = true; // the server's rows have it
    if (this.bIndRows) {
      this._TCChangePivoteDate();
      this._setClonePivoteDate(false);
    } else {
      for (const column of columnsOf(this)) {
        const hasChart = [NFM_GraphTrend, NFM_Gauge, NFM_Bullet].includes(column.nMask);
        if (hasChart && !column._IsDimensionDesc(true) && column.nType !== NFT_Calculated) this._SetTrendData(column);
      }
      takeTotals(this);
    }
    if (isAnalysis()) this._setShowZeros(true);
  },

  /** Gives the headers of columns their own colours. */
  _setHeaders(this: cJovrelTable): void {
    for (const column of columnsOf(this)) {
      if (!column.Colors || column._IsDimensionDesc(true)) continue;
      this._setColors(0, column.nColumn, column.Colors.Header, true, this.Table, false, true);
    }
  },
};

/** Where the page doesn't tell the total of a column, the total row does, whatever its values are seen as. */
function takeTotals(table: cJovrelTable): void {
  const total = table.Table.cells.find(({ nLevel, bOthers }) => nLevel === 0 && !bOthers);
  for (const column of columnsOf(table)) {
    if (!column._IsDimensionDesc(true)) column.nTotal ||= storedNumber(total?.Col[column.nColumn]);
  }
}
