import type { cBIFLXCell } from '../grid/cell';
import { storedNumber } from '../grid/readingCells';
import type { cBIFLXRow } from '../grid/row';
import { NFM_Comparative, NFM_Icon, NFT_Calculated, NFT_Dimension, NFT_Indicator } from '../model/codes';
import type { cJovrelTableColumn } from '../model/column';
import type { cJovrelTable } from '../model/table';
import { columnsOf, showsHiddenColumns } from '../model/table/columns';
import { noteDefinedRows } from '../model/table/definedRows';
import { rowsBelowHeader } from './detailRows';
import { branchesOf, rowsOf } from './rowOrder/branches';
import { placeRows } from './rowOrder/placing';

/** Rows in which no column has a value. */
export const emptyRows = {
  /**
   * A dynamic table loses them when it has been filled. A chronological table that is asked to hides them, or shows them as
   * blank lines behind those with values.
   */
  _RemoveRowsEmpty(this: cJovrelTable, firstRow?: number): void {
    if (this.bIndRows) {
      if (!this.bHideEmptyRows) return;
      noteDefinedRows(this);
      hideDefinedRows(this);
    } else if (firstRow !== undefined || this.nPivots === 0 || !this.bTDRowInd) {
      removeRows(this, firstRow ?? this.nFirstDataRow);
    }
  },
};

function removeRows(table: cJovrelTable, firstRow: number): void {
  const columns = valueColumns(table);
  if (columns.every(({ nType }) => nType === NFT_Calculated)) return; // these have no values yet
  const isKept = (row: cBIFLXRow) => !row.bVisible || columns.some((column) => showsValue(row, column));
  placeRows(
    table,
    rowsBelowHeader(table).filter((row, at) => table.nFirstDataRow + at < firstRow || isKept(row)),
  );
}

function valueColumns(table: cJovrelTable): cJovrelTableColumn[] {
  return columnsOf(table).filter((column) => !column._IsDimensionDesc(true));
}

/** Some columns show pictures, whatever the value; the row of hidden members has no texts yet. */
function showsValue({ Col, bOthers }: cBIFLXRow, { nColumn, nMask, nTypeVar }: cJovrelTableColumn): boolean {
  const cell = Col[nColumn];
  if (nMask === NFM_Comparative && hasEarlierValue(cell)) return true;
  const showsPicture = nMask === NFM_Icon || (nMask === NFM_Comparative && nTypeVar !== 3);
  const shown = (bOthers || showsPicture ? cell?.KeyValue : cell?.Text) ?? '';
  return shown !== '' && shown !== 0;
}

/** A comparison shows also what has come to nothing. */
function hasEarlierValue(cell: cBIFLXCell | undefined): boolean {
  const [earlier] = cell?.aTrendDates.values() ?? [];
  return Number(earlier?.Value ?? 0) !== 0;
}

function hideDefinedRows(table: cJovrelTable): void {
  if (!table.bShowZeros) hideMembers(table);
  const { branches, loose } = branchesOf(rowsBelowHeader(table), 0, true);
  const empty = findEmpty(table);
  for (const row of empty) row.bVisible = table.bShowHiddenRowsAtLast;
  if (!table.bShowHiddenRowsAtLast) return;
  const full = branches.filter(({ head }) => head.bVisible && !empty.has(head));
  const last = full.at(-1 - table.nPosHiddenRowsAtLast);
  if (!last) return;
  const end = branches.indexOf(last) + 1;
  const above = branches.slice(0, end);
  const below = branches.slice(end);
  const moved = above.filter(({ head }) => empty.has(head)).reverse();
  const kept = above.filter(({ head }) => !empty.has(head));
  placeRows(
    table,
    rowsOf({ branches: [...kept, ...moved, ...below], loose }, true, (rows) => rows),
  );
}

/** Members below an indicator. Their rows show when they have more than zeros. */
function hideMembers(table: cJovrelTable): void {
  const columns = valueColumns(table);
  for (const row of rowsBelowHeader(table)) {
    if (table.aRows[row.nRowId]?.nType !== NFT_Dimension) continue;
    if (!columns.some(({ nColumn }) => storedNumber(row.Col[nColumn]) !== 0)) row.bVisible = false;
  }
}

/** The shown rows of indicators and calculations without a value. A zero is one, unless it was calculated. */
function findEmpty(table: cJovrelTable): Set<cBIFLXRow> {
  const columns = valueColumns(table).filter((column) => column._Visible(showsHiddenColumns(table)));
  const empty = new Set<cBIFLXRow>();
  table.Table.cells.forEach((row, at) => {
    const defined = table.aRows[row.nRowId];
    if (!defined || row.nLevel !== 0 || !row.bVisible) return;
    const isCalculated = defined.nType === NFT_Calculated;
    if (!isCalculated && defined.nType !== NFT_Indicator) return;
    const hasData = columns.some((column) => table._HaveDataCell(table.Table, column, at, true, true, !isCalculated));
    if (!hasData) empty.add(row);
    defined.bHiddenAtLast = !hasData && table.bShowHiddenRowsAtLast;
  });
  return empty;
}
