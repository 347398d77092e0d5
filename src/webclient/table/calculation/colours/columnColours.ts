import type { cBIFLXCell } from '../../grid/cell';
import { cBIFLXTable } from '../../grid/grid';
import { isEmptyCell } from '../../grid/readingCells';
import { type cBIFLXRow, RANGE_LEVEL } from '../../grid/row';
import * as codes from '../../model/codes';
import type { cJovrelTableColumn } from '../../model/column';
import type { cJovrelTable } from '../../model/table';
import { columnsOf, detailLevel } from '../../model/table/columns';
import { groupsMembers } from '../../model/tablesOfPage';
import { isDetail } from './striping';

/** Colours of single columns, laid over those of the rows. */
export const columnColours = {
  /**
   * Between two calls every dimension but the last has the table's colours as its own, so that a member that stands for
   * several rows has one stripe. `dimensions` is how many there are; the second call, with `isSet` off, takes them away.
   */
  _SetTemporalColorsCol(this: cJovrelTable, dimensions: number, isSet = true): void {
    const columns = columnsOf(this);
    if (!isSet) {
      const coloured = columns.filter((column) => column.bTempColor);
      for (const column of coloured) Object.assign(column, { Colors: null, bTempColor: false, bPautado: false });
      return;
    }
    if (this.bIndRows) return;
    const last = dimensions - Number(!this.bTDRowInd);
    for (const column of columns.filter((one) => one._IsDimensionDesc()).slice(0, last)) {
      if (column.Colors) continue;
      Object.assign(column, { Colors: coloursOf(this), bTempColor: true, bPautado: this.bPautado });
    }
  },

  _SetColorsCol(this: cJovrelTable): void {
    for (const column of columnsOf(this)) {
      if (column.nColumn === -1 || !column.Colors) continue;
      if (column._IsDimensionDesc()) colourMembers(this, column, column.Colors);
      else colourValues(this, column, column.Colors);
    }
  },

  /** Gives one cell the look of a format. Without a grid there is none. */
  _setColors(
    this: cJovrelTable,
    row: number,
    column: number,
    format: cBIFLXCell,
    takesBackColor = true,
    grid?: cBIFLXTable,
    isBold = false,
    takesForeColor = false,
    isStriped = false,
  ): void {
    grid?._set_cell_OldStyle(row, column, format, takesBackColor, isBold, takesForeColor, isStriped);
  },
};

function coloursOf({ Table, ColorPautado, sImagePautado }: cJovrelTable): cBIFLXTable {
  const { Header, Body, Subtotal, Total } = Table;
  const colours = Object.assign(new cBIFLXTable(), { Header, Data: Body, Subtotal, Total });
  Object.assign(colours.Guidelines, { BackColor: ColorPautado, Picture: sImagePautado });
  return colours;
}

type Part = 'Data' | 'Guidelines' | 'Subtotal' | 'Total';

/** Which of the column's formats a row takes; none where the stripe of the whole row stands. */
function partOf(row: cBIFLXRow, details: number, isStriped: boolean, ownStripes: boolean, stripes: boolean) {
  if (!isDetail(row, details)) return row.nLevel === 0 && !row.bOthers ? 'Total' : 'Subtotal';
  if (!isStriped || !(ownStripes || stripes)) return 'Data';
  return ownStripes ? 'Guidelines' : undefined;
}

/** Rows below each other that show one member look like one cell. */
function colourMembers(table: cJovrelTable, column: cJovrelTableColumn, colours: cBIFLXTable): void {
  const { ForeColor, FontName, FontSize } = colours.Data;
  const formats = withAlignment(colours, 0);
  Object.assign(formats.Guidelines, { ForeColor, FontName, FontSize });
  const isGrouped = groupsMembers(table) && (table.sTableFilterMD === '' || table.bEAS);
  const details = detailLevel(table);
  const { nColumn, bPautado } = column;
  const grid = table.Table;
  let isStriped = true;
  for (let at = 1; at < grid.nrows; at++) {
    const row = grid._get_row(at);
    if (!row?.bVisible || row.nLevel === RANGE_LEVEL) continue;
    isStriped = !isDetail(row, details) || !isStriped;
    const part = partOf(row, details, isStriped, bPautado, table.bPautado);
    const first = at;
    const text = grid._get_Textmatrix(first, nColumn);
    while (isGrouped && at + 1 < grid.nrows && grid._get_Textmatrix(at + 1, nColumn) === text) at++;
    if (!part) continue;
    for (let merged = first; merged <= at; merged++) {
      const isBold = isSum(part) || grid._get_FontBold(merged, nColumn);
      grid._set_cell_OldStyle(merged, nColumn, formats[part], true, isBold, true, part === 'Guidelines');
    }
  }
}

/** Alarms that show keep their colours. */
function colourValues(table: cJovrelTable, column: cJovrelTableColumn, ofColumn: cBIFLXTable): void {
  const { nColumn, nMask, nTypeVar, bPautado } = column;
  const ofSums = coloursOfSums(column);
  const isComparison = nMask === codes.NFM_Comparative && nTypeVar !== 3;
  const isCentred = isComparison || nMask === codes.NFM_Icon;
  const formats = withAlignment(ofSums ?? ofColumn, isCentred ? 1 : undefined);
  const showsAlarmColours = table.bShowAlarms && table.bShowColorAlarm && !table.bPautado && !bPautado;
  const details = detailLevel(table);
  let isStriped = true;
  for (const [at, row] of table.Table.cells.entries()) {
    const cell = row.Col[nColumn];
    if (at === 0 || !cell || !row.bVisible || row.nLevel === RANGE_LEVEL) continue;
    if (table.nPivots > 0 && row.nLevel === details && !bPautado && isEmptyCell(cell)) continue;
    isStriped = !isDetail(row, details) || !isStriped;
    const part = partOf(row, details, isStriped, bPautado, table.bPautado);
    if (!part) continue;
    const hasAlarm = cell.Alarms !== '';
    const keepsBack = (hasAlarm && cell.Alarms !== '-1' && showsAlarmColours) || (isSum(part) && isComparison);
    const keepsFore = hasAlarm && table.bShowAlarms;
    const isBold = isSum(part) || cell.FontBold || ofSums !== undefined;
    const format = formats[part];
    table.Table._set_cell_OldStyle(at, nColumn, format, !keepsBack, isBold, !keepsFore, part === 'Guidelines');
  }
}

function isSum(part: Part): boolean {
  return part === 'Subtotal' || part === 'Total';
}

/** Of a pivot clone with subtotals or totals, where these have colours of their own. */
function coloursOfSums(column: cJovrelTableColumn): cBIFLXTable | undefined {
  const { nOriginalId, sPivotKey, SubTotPColors, bUseSubTotPColor, TotPColors, bUseTotPColor } = column;
  if (nOriginalId === -1) return undefined;
  if (sPivotKey.includes(codes.NFColPivoteTotal) && SubTotPColors && bUseSubTotPColor) return SubTotPColors;
  return sPivotKey.includes(codes.NFColTotal) && TotPColors && bUseTotPColor ? TotPColors : undefined;
}

/** Copies, so that the formats keep their own alignment. */
function withAlignment(colours: cBIFLXTable, alignment?: number): Record<Part, cBIFLXCell> {
  const copy = (format: cBIFLXCell) =>
    Object.assign(format.copy(), alignment === undefined ? {} : { Alignment: alignment });
  const { Data, Guidelines, Subtotal, Total } = colours;
  return { Data: copy(Data), Guidelines: copy(Guidelines), Subtotal: copy(Subtotal), Total: copy(Total) };
}
