import { page } from '../../../page';
import '../../common/texts/table';
import { NFT_Dimension, NFT_Indicator } from '../model/codes';
import { keysIn } from '../model/keyList';
import type { cJovrelTableRow } from '../model/row';
import type { cJovrelTable } from '../model/table';
import { type Group, isInGroup } from './valuedColumns';

export const definedRows = {
  /** The key of the last indicator; -1 without one. */
  firstindicator(table: cJovrelTable): number {
    return indicatorRows(table).at(-1)?.nKey ?? -1;
  },

  /** What the indicators of a group need: the cube of the first, their keys, and the first shift of a period. */
  sUniqueRowsInds(table: cJovrelTable, group?: Group): [cube: number, keys: string, shift: string] {
    const rows = indicatorRows(table).filter((row) => row.nParentId === -1 && isInGroup(row, group));
    const shifted = rows.find(({ sMovePeriodKey, sMovePeriods }) => sMovePeriodKey !== '' && sMovePeriods !== '');
    return [
      rows[0]?.nCubeKey ?? -1,
      [...new Set(rows.map(({ nKey }) => nKey))].join(),
      shifted ? `${shifted.sMovePeriodKey};${shifted.sMovePeriods}` : '',
    ];
  },

  /** The keys of the dimensions below the indicators of a group. */
  sUniqueRowsDims(table: cJovrelTable, group?: Group): string {
    const indicators = indicatorRows(table).filter((row) => isInGroup(row, group));
    const ids = new Set(indicators.flatMap(({ nId }) => keysIn(table._GetRowAndSons(nId)).map(Number)));
    const rows = [...ids].flatMap((id) => table.aRows[id] ?? []).filter(({ nType }) => nType === NFT_Dimension);
    return [...new Set(rows.map(({ nKey }) => nKey))].join();
  },

  /** What the formula of a calculated row may refer to, below its title. */
  calrow(table: cJovrelTable): [rows: string[]] {
    const rows = indicatorRows(table).filter(({ nLevel }) => nLevel === 0);
    return [[page.ML[398], ...rows.map(({ nId, sName }) => `{(${nId}) ${sName}}`)]];
  },
};

function indicatorRows({ aRowsIDs, aRows }: cJovrelTable): cJovrelTableRow[] {
  return aRowsIDs.flatMap((id) => aRows[id] ?? []).filter(({ nType }) => nType === NFT_Indicator);
}
