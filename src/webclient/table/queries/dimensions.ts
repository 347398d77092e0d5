import { NFT_Dimension, NFT_Period } from '../model/codes';
import type { cJovrelTableColumn } from '../model/column';
import { keysIn } from '../model/keyList';
import type { cJovrelTable } from '../model/table';
import { columnsOf } from '../model/table/columns';

export const dimensions = {
  /** The keys of so many dimensions, then of so many pivots: ",4,7,12,". */
  sDims(table: cJovrelTable, most: number | string = 99, [mostPivots = 99]: readonly (number | string)[] = []): string {
    const columns = dimensionColumns(table).slice(0, Number(most));
    const pivots = keysIn(table.sPivots).slice(0, Number(mostPivots));
    return [...columns.map(({ nKey }) => nKey), ...pivots].reduce<string>((keys, key) => `${keys}${key},`, ',');
  },

  aDims(table: cJovrelTable, _most?: number | string): number[] {
    return dimensionColumns(table).map(({ nKey }) => nKey);
  },

  /** How many columns describe the rows. */
  nDims(table: cJovrelTable): number {
    return columnsOf(table).filter((column) => column._IsDimensionDesc()).length;
  },

  /** The keys of all dimensions that the table shows or is filtered by, each once. */
  getLevels(table: cJovrelTable): string[] {
    const columns = dimensionColumns(table).map(({ nKey }) => String(nKey));
    return [...new Set([...keysIn(table.sPivots), ...keysIn(table.sLevels), ...columns])];
  },

  /** The keys of all dimensions that it shows, and the attributes that stand beside them. */
  sUniqueDims(table: cJovrelTable): [keys: string, attributes: string] {
    const columns = dimensionColumns(table);
    const keys = new Set([...keysIn(table.sPivots), ...columns.map(({ nKey }) => String(nKey))]);
    const attributes = columns.flatMap(({ nId, nKey, sAtributes }) =>
      sAtributes ? [[nId, nKey, sAtributes].join(';')] : [],
    );
    return [[...keys].join(), [...new Set(attributes)].join('_XWSep_')];
  },

  /** Whether a column shows periods. */
  colperioddimtime(table: cJovrelTable): boolean {
    return columnsOf(table).some(
      (column) => column.nType === NFT_Period || (column.bIsDimTime && column._IsDimensionDesc(true)),
    );
  },
};

function dimensionColumns(table: cJovrelTable): cJovrelTableColumn[] {
  return columnsOf(table).filter(({ nType }) => nType === NFT_Dimension);
}
