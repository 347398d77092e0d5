/** What the formulas of a table work with. They would count it as 0 if it were taken out. */
import { NFT_Calculated, NFT_Edit } from '../../model/codes';
import type { ColumnId, RowId } from '../../model/ids';
import type { cJovrelTable } from '../../model/table';
import { columnsOf } from '../../model/table/columns';
import { rowsReferredTo } from '../calculatedRows/rowFormulas';
import { referencesIn } from './references';

export function isColumnNeeded(table: cJovrelTable, id: ColumnId): boolean {
  return columnsOf(table).some(
    ({ nId, nType, nOriginalId, sFormula }) =>
      nType === NFT_Calculated &&
      nOriginalId === -1 &&
      String(nId) !== String(id) &&
      referencesIn(sFormula).some((reference) => reference.id.split('\t', 1)[0] === String(id)),
  );
}

/** In a chronological table. */
export function isRowNeeded(table: cJovrelTable, id: RowId): boolean {
  return Object.values(table.aRows).some(
    (row) =>
      row !== undefined &&
      (row.nType === NFT_Calculated || row.nType === NFT_Edit) &&
      String(row.nId) !== String(id) &&
      rowsReferredTo(table, row).some(({ nId }) => String(nId) === String(id)),
  );
}
