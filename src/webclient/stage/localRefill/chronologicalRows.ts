/** A table with indicators as rows: each of them has a filter, and may leave dimensions alone. */
import { NFT_Indicator } from '../../table/model/codes';
import type { cJovrelTable } from '../../table/model/table';
import { type Choice, choiceIn, merge } from './choiceInFilters';

const CUBE_OF_TABLE = -1;

/** Whether a row took the choice. */
export function filterRows(table: cJovrelTable, choice: Choice): boolean {
  let isChanged = false;
  for (const id of table.aRowsIDs) {
    const row = table.aRows[id];
    if (row?.nType !== NFT_Indicator) continue;
    const own = choiceIn(row.nCubeKey === CUBE_OF_TABLE ? table.nCubeKey : row.nCubeKey, choice);
    const ignored = row.sIgnoreDims.split(',').filter(Boolean);
    if (!own || own.levels.split(',').some((level) => ignored.includes(level))) continue;
    row.sFilter = merge({ filter: row.sFilter, levels: '' }, own).filter;
    isChanged = true;
  }
  return isChanged;
}
