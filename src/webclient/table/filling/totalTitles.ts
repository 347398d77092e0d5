import { page } from '../../../page';
import { descriptionMarkup } from '../../common/markup';
import { getMultLanFrase } from '../../common/values/translatedNames';
import '../../common/texts/table';
import type { cBIFLXCell } from '../grid/cell';
import type { cBIFLXRow } from '../grid/row';
import { NFT_Dimension, NFT_None, NFT_Period } from '../model/codes';
import type { cJovrelTable } from '../model/table';
import { columnsOf, showsHiddenColumns } from '../model/table/columns';
import type { MemberSource } from './answer';
import type { Pass } from './pass';

/**
 * Writes into the member columns for which a row has no member: the first says what the row is. What stands in a
 * hidden column is said in the next one.
 */
export function titleWriter(
  table: cJovrelTable,
  pass: Pass,
  members: readonly MemberSource[],
): (row: cBIFLXRow) => void {
  const columns = columnsOf(table).filter(({ nType }) => nType === NFT_Dimension || nType === NFT_Period);
  const filled = new Set(members.map(({ column }) => column));
  const empty = columns.flatMap((column, at) => (filled.has(column) ? [] : { column, previous: columns[at - 1] }));
  const title = descriptionMarkup(titleOf(table, pass));
  const showsHidden = showsHiddenColumns(table);
  return ({ Col }) => {
    for (const [at, { column, previous }] of empty.entries()) {
      const cell = Col[column.nColumn];
      if (!cell) continue;
      const hidden = previous && !previous._Visible(showsHidden) ? Col[previous.nColumn] : undefined;
      setTitle(cell, hidden?.Text ?? (at === 0 ? title : ''), pass.rows !== 'others');
    }
  };
}

function titleOf({ sTotalTitle }: cJovrelTable, { rows }: Pass): string {
  return { details: '', subtotals: page.ML[106], total: sTotalTitle, others: page.ML[1069] }[rows] ?? '';
}

/** A table without members has a single row, which a column of its own names. */
export function titleOnlyRow(table: cJovrelTable): void {
  const column = hasOnlyTotals(table) ? columnsOf(table).find(({ nType }) => nType === NFT_None) : undefined;
  const cell = column && table.Table.cells[table.nFirstDataRow]?.Col[column.nColumn];
  if (!cell) return;
  const given = [table.sTotalDesc, table.sTotalTitle].find((text) => text.trim() !== '');
  const name = column.sName === '' ? page.ML[106] : getMultLanFrase(column.sName);
  setTitle(cell, descriptionMarkup(given ?? name ?? ''), given === undefined);
}

/** Whether no column shows members, so that there is nothing but totals. */
export function hasOnlyTotals(table: cJovrelTable): boolean {
  const kinds = columnsOf(table).map(({ nType }) => nType);
  return kinds.includes(NFT_None) && !kinds.includes(NFT_Dimension) && !kinds.includes(NFT_Period);
}

function setTitle(cell: cBIFLXCell, text: string, isBold: boolean): void {
  cell.Text = text;
  cell.KeyValue = '';
  cell.OrKeyValue = '';
  cell.SoloKeyValue = '';
  cell.FontBold = isBold;
  cell.Alignment = 0;
}
