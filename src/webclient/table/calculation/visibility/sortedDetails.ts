import type { cBIFLXRow } from '../../grid/row';
import type { cJovrelTable } from '../../model/table';
import { detailLevel } from '../../model/table/columns';
import { detailRows, rowsBelowHeader } from '../detailRows';
import { placeRows } from '../rowOrder/placing';

/** The detail rows as `sort` orders them. The table keeps that order, unless subtotals stand among the rows already. */
export function sortedDetails(table: cJovrelTable, sort: () => void): cBIFLXRow[] {
  const places = rowsBelowHeader(table);
  sort();
  const rows = detailRows(table);
  if (hasSubtotals(table)) placeRows(table, places);
  return rows;
}

function hasSubtotals(table: cJovrelTable): boolean {
  const details = detailLevel(table);
  return rowsBelowHeader(table).some(({ nLevel }) => nLevel > 0 && nLevel < details);
}
