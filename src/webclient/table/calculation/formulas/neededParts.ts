/** What the formulas of a table work with. They would count it as 0 if it were taken out. */
import { NFT_Calculated } from '../../model/codes';
import type { ColumnId, RowId } from '../../model/ids';
import type { cJovrelTable } from '../../model/table';
import { columnsOf } from '../../model/table/columns';
import { referencesIn } from './references';

interface Calculated {
  nId: ColumnId;
  nType: number;
  sFormula: string;
}

export function isColumnNeeded(table: cJovrelTable, id: ColumnId): boolean {
  return isNamedIn(
    columnsOf(table).filter(({ nOriginalId }) => nOriginalId === -1),
    id,
  );
}

/** In a chronological table. */
export function isRowNeeded({ aRows }: cJovrelTable, id: RowId): boolean {
  return isNamedIn(
    Object.values(aRows).filter((row) => row !== undefined),
    id,
  );
}

function isNamedIn(others: readonly Calculated[], id: ColumnId): boolean {
  return others.some(
    ({ nId, nType, sFormula }) =>
      nType === NFT_Calculated &&
      String(nId) !== String(id) &&
      referencesIn(sFormula).some((reference) => reference.id.split('\t', 1)[0] === String(id)),
  );
}
