import { NFT_Indicator, NFT_Indicator_Column } from '../model/codes';
import type { cJovrelTableColumn } from '../model/column';
import type { cJovrelTable } from '../model/table';
import { columnsOf } from '../model/table/columns';

/** Groups come as numbers or as texts; 0 without one. */
export type Group = number | string | undefined;

export function isInGroup({ nGroup }: { nGroup: number }, group: Group): boolean {
  return nGroup === Number(group ?? 0);
}

/** Columns with numbers as they are defined: pivot clones come with their source. */
export function valuedColumns(table: cJovrelTable): cJovrelTableColumn[] {
  return columnsOf(table).filter(({ nOriginalId, bNotNumeric }) => nOriginalId === -1 && !bNotNumeric);
}

/** Those of them that show an indicator of a cube. */
export function indicatorColumns(table: cJovrelTable): cJovrelTableColumn[] {
  return valuedColumns(table).filter(isIndicator);
}

export function isIndicator({ nType }: cJovrelTableColumn): boolean {
  return nType === NFT_Indicator || nType === NFT_Indicator_Column;
}
