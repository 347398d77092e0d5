import { descriptionMarkup } from '../../common/markup';
import { getMultLanFrase } from '../../common/values/translatedNames';
import { getLevelsFilter, removeFilterDims } from '../../data/filterText/dimensions';
import { divisorOf } from '../calculation/divisor';
import { NFT_Dimension, NFT_Row_Indicator } from '../model/codes';
import type { cJovrelTableColumn } from '../model/column';
import type { RowId } from '../model/ids';
import type { cJovrelTableRow } from '../model/row';
import type { cJovrelTable } from '../model/table';
import { columnsOf } from '../model/table/columns';
import { rowsToRead } from './answer';
import { valueWriter } from './cells';
import { addDefinedGridRow, definedGridRow, indexDefinedRows } from './definedGridRows';
import { answersFor, contentOf } from './definedRowData';
import { definedRowLooks, memberLook } from './looks';
import { MemberRows } from './memberRows';

/** Chronological tables: their rows are defined, and most of their columns are periods. */
export const definedRows = {
  /** Makes a grid row for each defined row, and for each member of the dimensions below it. */
  _setcellsofflineTC(this: cJovrelTable): void {
    for (const row of this.aRowsIDs.flatMap((id) => this.aRows[id] ?? [])) {
      if (row.nType !== NFT_Dimension) addDefinedGridRow(this, row);
      for (let level = 1; level <= Math.max(1, row.nNumDims); level++) fillRow(this, row, level);
    }
    indexDefinedRows(this);
  },

  /** Writes a defined row's name and values; of a dimension, those of all members on its last level. */
  _FillDataRow(this: cJovrelTable, row: cJovrelTableRow): void {
    fillRow(this, row, Math.max(1, row.nNumDims));
  },

  /** What the row and all above it are filtered by: by themselves, and as the whole table is. */
  _getFilterRow(this: cJovrelTable, id: RowId): string {
    const rows: cJovrelTableRow[] = [];
    for (let row = this.aRows[id]; row; row = this.aRows[row.nParentId]) rows.push(row);
    const own = rows.map(({ sFilter }) => sFilter).filter(Boolean);
    return [...new Set([...own, filterOfTable(this, rows, own.join())])].filter(Boolean).join(' AND ');
  },
};

/** Without the dimensions that the rows filter themselves or ignore. Rows of another cube don't know them. */
function filterOfTable({ sFilter, nCubeKey }: cJovrelTable, rows: readonly cJovrelTableRow[], own: string): string {
  if (rows.some((row) => row.nCubeKey !== -1 && row.nCubeKey !== nCubeKey)) return '';
  const left = [getLevelsFilter(nCubeKey, own)[0], ...rows.map(({ sIgnoreDims }) => sIgnoreDims)];
  return removeFilterDims(left.join(), nCubeKey, sFilter);
}

function fillRow(table: cJovrelTable, row: cJovrelTableRow, level: number): void {
  const names = columnsOf(table).find(({ nType }) => nType === NFT_Row_Indicator);
  row.nPreLoadedLevel = row.nNumDims > 0 ? level : -1;
  writeName(table, row, names);
  const content = contentOf(table, row, level);
  if (!content || (!names && content.dimensions.length > 0)) return;
  const rows = new MemberRows(table, row, content, names);
  const looks = definedRowLooks(table);
  for (const answer of answersFor(table, row, content, names)) {
    const values = answer.values.map((source) => {
      return { ...source, write: valueWriter(table, looks, source, divisorOf(table, source.column, row)) };
    });
    for (const { Data: cells } of rowsToRead(table, answer)) {
      const gridRow = rows.rowFor(answer.members.flatMap(({ cell }) => cells[cell] ?? []));
      for (const { column, write } of values) {
        const cell = gridRow?.Col[column.nColumn];
        if (cell) write(cell, cells);
      }
    }
  }
  rows.finish();
}

/** Members bring their names with the data. */
function writeName(table: cJovrelTable, { nId, sName }: cJovrelTableRow, names: cJovrelTableColumn | undefined): void {
  const cell = names && definedGridRow(table, nId)?.Col[names.nColumn];
  if (!cell) return;
  cell.look = memberLook(table);
  cell.Text = descriptionMarkup(table._getDateRowName(getMultLanFrase(sName), nId));
}
