/** A table with indicators as rows: each of them has a filter, and may leave dimensions alone. */
import { sameKey } from '../../common/values/sameKey';
import { getLevelsFilter, removeFilterDims } from '../../data/filterText/dimensions';
import { NFT_Indicator } from '../../table/model/codes';
import type { cJovrelTableRow } from '../../table/model/row';
import type { cJovrelTable } from '../../table/model/table';
import { type Choice, choiceIn, merge } from './choiceInFilters';

const CUBE_OF_TABLE = -1;

/** Whether a row took the choice. */
export function filterRows(table: cJovrelTable, choice: Choice): boolean {
  let isChanged = false;
  for (const row of indicatorRows(table)) {
    const own = choiceIn(cubeOf(row, table), choice);
    const ignored = row.sIgnoreDims.split(',').filter(Boolean);
    if (!own || own.levels.split(',').some((level) => ignored.includes(level))) continue;
    row.sFilter = merge({ filter: row.sFilter, levels: '' }, own).filter;
    isChanged = true;
  }
  return isChanged;
}

/** A server may filter the table as a whole. Each row takes that over, but for the dimensions that it filters itself. */
export function takeFilterOfTable(table: cJovrelTable): void {
  const { nCubeKey, sFilter } = table;
  for (const row of indicatorRows(table)) {
    if (!sameKey(cubeOf(row, table), nCubeKey)) continue;
    const [filtered] = getLevelsFilter(nCubeKey, row.sFilter);
    const others = removeFilterDims(`${row.sIgnoreDims},${filtered}`, nCubeKey, sFilter);
    row.sFilter = [row.sFilter, others].filter(Boolean).join(' AND ');
  }
}

function indicatorRows({ aRowsIDs, aRows }: cJovrelTable): cJovrelTableRow[] {
  return aRowsIDs.flatMap((id) => aRows[id] ?? []).filter(({ nType }) => nType === NFT_Indicator);
}

function cubeOf({ nCubeKey }: cJovrelTableRow, table: cJovrelTable): number {
  return nCubeKey === CUBE_OF_TABLE ? table.nCubeKey : nCubeKey;
}
