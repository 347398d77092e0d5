/** Pivots: for every combination of members the table gets a copy of each column that holds values. */
import { descriptionMarkup } from '../../common/markup';
import { GetFormatDate } from '../../common/masks/periodDates';
import type { cBIFLXTable } from '../grid/grid';
import { cJovrelTableColumn } from '../model/column';
import { tableKind } from '../model/column/headerNames';
import { NO_TOTALS } from '../model/column/noTotals';
import type { ColumnId } from '../model/ids';
import { keysIn } from '../model/keyList';
import type { cJovrelTable } from '../model/table';

/** What a clone stands for. */
export interface PivotMembers {
  /** Their keys, joined by tabs. */
  key: string;
  /** Of a period the period itself. */
  descriptions: string[] | string;
}

export function cloneId({ nId }: cJovrelTableColumn, { key }: PivotMembers): ColumnId {
  return `${nId}\t${key}`;
}

/** What the data say of the source doesn't hold for its clones. */
const NO_VALUES = { ...NO_TOTALS, bVisibleByData: true };

/** Makes a clone, with its column in the grid. It has yet to get its header and its place among the columns. */
export function makeClone(
  table: cJovrelTable,
  source: cJovrelTableColumn,
  members: PivotMembers,
  nPivots: number,
): cJovrelTableColumn {
  const grid = table.Table;
  const clone = Object.assign(new cJovrelTableColumn(), ownValues(source), NO_VALUES, {
    nId: cloneId(source, members),
    nOriginalId: Number(source.nId),
    nOriginalColumn: source.nColumn,
    nColumn: grid.ncols,
    nPivots,
    sPivotKey: members.key,
    aPivotDesc: members.descriptions,
    bPivoteDate: false,
    bVisiblePivot: true,
    bSubtotalPiv: Boolean(table.bIndRows) && source.bShowPivotSubtotals && nPivots < keysIn(source.sPivots).length,
  });
  grid._set_cols(grid.ncols + 1);
  table.aColumns[clone.nId] = clone;
  if (source.nOriginalId === -1) source.bVisiblePivot = false;
  return clone;
}

export function periodOf({ sFormatDate }: cJovrelTableColumn, period: string) {
  return {
    dFechaIni: period,
    dFechaFin: period,
    periodTitle: sFormatDate ? GetFormatDate(period, sFormatDate) : period,
  };
}

/** Lists and maps are the clone's own; colours and conditional formats are the very ones of the source. */
export function ownValues(source: cJovrelTableColumn): Partial<cJovrelTableColumn> {
  return Object.fromEntries(Object.entries(source).map(([name, value]) => [name, ownValue(value)]));
}

function ownValue(value: unknown): unknown {
  if (value instanceof Map) return new Map(value);
  if (Array.isArray(value)) return [...value];
  return value?.constructor === Object ? { ...value } : value;
}

export function writeHeader(table: cJovrelTable, clone: cJovrelTableColumn): void {
  const grid = table.Table;
  grid._set_Textmatrix(0, clone.nColumn, descriptionMarkup(clone._getName(true, false, '', tableKind(table, clone))));
  colourHeader(table, clone, clone.bSubtotalPiv ? (clone.SubTotPColors ?? clone.Colors) : clone.Colors);
}

/** The colours of a column don't say whether its header is bold: that goes for all of the table's. */
export function colourHeader(
  { Table: grid }: cJovrelTable,
  { nColumn }: cJovrelTableColumn,
  colours: cBIFLXTable | null,
): void {
  if (colours) grid._set_cell_OldStyle(0, nColumn, colours.Header, true, false, true);
  const { FontBold, FontItalic, FontUnderline } = grid.Header;
  if (FontBold) grid._set_FontBold(0, nColumn, true);
  if (FontItalic) grid._set_FontItalic(0, nColumn, true);
  if (FontUnderline) grid._set_cell_FontUnderline(0, nColumn, true);
}
