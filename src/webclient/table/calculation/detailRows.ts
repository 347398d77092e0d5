import type { cBIFLXRow } from '../grid/row';
import type { cJovrelTable } from '../model/table';
import { detailLevel } from '../model/table/columns';

/** The rows that totals stand for, hidden ones too, in their order. */
export function detailRows(table: cJovrelTable): cBIFLXRow[] {
  const level = detailLevel(table);
  return rowsBelowHeader(table).filter((row) => row.nLevel === level && !row.bOthers);
}

export function rowsBelowHeader({ Table, nFirstDataRow }: cJovrelTable): cBIFLXRow[] {
  return Table.cells.slice(nFirstDataRow);
}
