/** What a value of a table is filtered by: all that leads the server from the whole cube to this one value. */
import { getDimFName } from '../../data/filterText/dimensions';
import { rowsOfRange } from '../../table/calculation/ranges/rowsOfRange';
import { definedGridRow } from '../../table/filling/definedGridRows';
import { filterFor } from '../../table/filling/question';
import { type cBIFLXRow, RANGE_LEVEL } from '../../table/grid/row';
import { NFColPivoteTotal, NFColTotal, NFT_Dimension, NFT_Row_Indicator } from '../../table/model/codes';
import type { cJovrelTableColumn } from '../../table/model/column';
import type { cJovrelTable } from '../../table/model/table';
import { columnsOf } from '../../table/model/table/columns';

export function filterOfCell(table: cJovrelTable, row: cBIFLXRow, column: cJovrelTableColumn): string {
  const ofRow = table.bIndRows ? definedRowTerms(table, row) : [filterFor(table, column), ...memberTerms(table, row)];
  const terms = new Set([...ofRow, column.sFilter, ...pivotTerms(table, column)]);
  return [...terms].filter(Boolean).join(' AND ');
}

/** The row for others stands for all that the table doesn't show, the sum of a range for the rows of the range. */
function memberTerms(table: cJovrelTable, row: cBIFLXRow): string[] {
  const { bOthers, nLevel, sMD } = row;
  if (nLevel === RANGE_LEVEL) return anyRow(rowsOfRange(table, row).map((member) => memberTerms(table, member)));
  if (bOthers) return table.filled.sWhereWithVisibility ? [`[EXCEPT] ${table.filled.sWhereWithVisibility}`] : [];
  const [, ...members] = sMD.split('_XWSep_');
  return columnsOf(table)
    .filter(({ nType }) => nType === NFT_Dimension)
    .flatMap(({ nKey }, level) => term(table, nKey, members[level]));
}

/** Members of several dimensions are combined as in their rows. */
function anyRow(rows: readonly string[][]): string[] {
  const combinations = rows.filter((terms) => terms.length > 0).map((terms) => terms.join(' AND '));
  if (combinations.length === 0) return [];
  return [rows.some((terms) => terms.length > 1) ? `((${combinations.join(') OR (')}))` : combinations.join(' OR ')];
}

/** A chronological table has members in rows too. Each has its term as its key, and stands below those it belongs to. */
function definedRowTerms(table: cJovrelTable, { nRowId, sMD }: cBIFLXRow): string[] {
  const names = columnsOf(table).find(({ nType }) => nType === NFT_Row_Indicator);
  const [, , ...members] = sMD.split('_XWSep_');
  const terms = members.map((_, level) => {
    const row = definedGridRow(table, nRowId, members.slice(0, level + 1));
    return String(row?.Col[names?.nColumn ?? -1]?.KeyValue ?? '');
  });
  return [table._getFilterRow(nRowId), ...terms];
}

/** Of a column for members of the pivots. Its totals stand for all of them. */
function pivotTerms(table: cJovrelTable, { sPivotKey }: cJovrelTableColumn): string[] {
  const members = sPivotKey.split('\t').map((key) => (key === NFColTotal || key === NFColPivoteTotal ? '' : key));
  return table.sPivots.split(',').flatMap((dimension, level) => term(table, dimension, members[level]));
}

function term({ nCubeKey }: cJovrelTable, dimension: number | string, member = ''): string[] {
  const name = member && getDimFName(nCubeKey, dimension);
  return name ? [`${name}.[${member}]`] : [];
}
