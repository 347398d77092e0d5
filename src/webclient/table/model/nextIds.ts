/** The ids that new columns and defined rows get. */
import type { RowId } from './ids';
import type { cJovrelTable } from './table';

/** Pivot clones don't count: they go by texts, and are made anew each time. */
export function getNextId({ aColumns, nDeletedId }: cJovrelTable): number {
  const sources = Object.values(aColumns).filter((column) => column?.nOriginalId === -1);
  return 1 + Math.max(nDeletedId, ...sources.map((column) => Number(column?.nId)));
}

export function getNextRowId({ aRows }: cJovrelTable): RowId {
  return 1 + Math.max(0, ...Object.values(aRows).map((row) => row?.nId ?? 0));
}
