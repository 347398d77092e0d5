import { NFT_Calculated, NFT_Edit } from '../../model/codes';
import type { cJovrelTable } from '../../model/table';

/** Works out the defined rows that have formulas: those with one for each column first. */
export function calculateRows(table: cJovrelTable): void {
  const rows = table.aRowsIDs.flatMap((id) => table.aRows[id] ?? []);
  for (const type of [NFT_Edit, NFT_Calculated]) {
    for (const row of rows) if (row.nType === type) table._FillRowCalculated?.(row);
  }
}
