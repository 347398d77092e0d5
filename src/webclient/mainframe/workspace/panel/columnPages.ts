/** Columns and rows of tables have property pages of their own. */
import { page } from '../../../../page';
import '../../../common/texts/table';
import { getMultLanFrase, inOneLine } from '../../../common/values/translatedNames';
import {
  NFT_Calculated,
  NFT_Dimension,
  NFT_Indicator,
  NFT_Indicator_Column,
  NFT_Row_Indicator,
} from '../../../table/model/codes';
import type { cJovrelTableColumn } from '../../../table/model/column';
import type { cJovrelTable } from '../../../table/model/table';
import { tableWithId } from '../../../table/model/tablesOfPage';
import type { PropertiesPage } from './componentPages';
import { designer } from './designerValues';
import type { ColumnInfo } from './subject';

const PIVOT_PAGES: Partial<Record<number, string>> = {
  [NFT_Indicator]: 'edittdcolwiz.php',
  [NFT_Dimension]: 'edittdcolDwiz.php',
  [NFT_Calculated]: 'edittdcolCwiz.php',
  [NFT_Indicator_Column]: 'edittdcolwiz.php',
};

/** Rows have negated types. */
const CHRONOLOGICAL_PAGES: Partial<Record<number, string>> = {
  [NFT_Indicator]: 'edittccolwiz.php',
  [NFT_Dimension]: 'edittccolDwiz.php',
  [NFT_Calculated]: 'edittccolCwiz.php',
  [NFT_Row_Indicator]: 'edittccolRIwiz.php',
  [NFT_Indicator_Column]: 'edittccolwiz.php',
  [-NFT_Calculated]: 'edittcrowCwiz.php',
  [-NFT_Indicator]: 'edittcrowwiz.php',
};

/** What differs from the table's own page: nothing where that shows. */
export function pivotColumnPage(info: ColumnInfo, cube: unknown): Partial<PropertiesPage> {
  const [type, id, tableId, query] = info;
  const name = PIVOT_PAGES[Number(type)];
  if (name === undefined || query === undefined) return {};
  const table = tableWithId(String(tableId), designer());
  const isIndicator = Number(type) === NFT_Indicator;
  const levels = isIndicator ? `&lvls=${table?._getLevels().join() ?? ''}` : '';
  const cubeOfColumn = Number(type) === NFT_Indicator_Column ? -1 : cube;
  const column = columnOf(table, id);
  return {
    address: `${name}?Cube=${cubeOfColumn}&${query}${levels}`,
    ...(column && { title: titleOf(shownName(column)) }),
  };
}

/** `title`: the table's. These pages know the indicators of the table instead of its cube. */
export function chronologicalColumnPage(info: ColumnInfo, title: string): Partial<PropertiesPage> {
  const [type, id, tableId, query] = info;
  const name = CHRONOLOGICAL_PAGES[Number(type)];
  if (name === undefined || query === undefined) return {};
  const table = tableWithId(String(tableId), designer());
  const isRow = Number(type) < 0;
  const indicators = [0, ...(isRow || !table ? [] : topIndicators(table))].join();
  const address = `${name}?Inds=${indicators}&${query}`;
  if (isRow) {
    const row = Number(type) === -NFT_Indicator ? table?.aRows[Number(id)] : undefined;
    return { address, ...(row && { title: `${title} - ${page.ML[637]}: ${shownName(row)}` }) };
  }
  const column = columnOf(table, id);
  return { address, ...(column && { title: titleOf(`${shownName(column)} ${column.periodTitle}`) }) };
}

function columnOf(table: cJovrelTable | undefined, id: unknown): cJovrelTableColumn | undefined {
  return table?.aColumns[id as keyof typeof table.aColumns];
}

function shownName({ sName }: { sName: string }): string {
  return inOneLine(getMultLanFrase(sName));
}

function titleOf(column: string): string {
  return `${page.ML[276]} - ${column}`.trimEnd();
}

/** The keys of the indicators that the table is made of, in their order. */
function topIndicators({ aRowsIDs, aRows }: cJovrelTable): number[] {
  return aRowsIDs.flatMap((id) => {
    const { nType, nParentId = 0, nKey = 0 } = aRows[id] ?? {};
    return nType === NFT_Indicator && nParentId <= 0 && nKey > 0 ? [nKey] : [];
  });
}
