import type { cBIFLXRow } from '../../grid/row';
import type { cJovrelTable } from '../../model/table';
import { countsAsShown } from '../totals/groupTotals';
import { headsAbove } from './rangeTotals';

/** The rows that the row of a range sums up: they stand next to it, above or below. */
export function rowsOfRange(table: cJovrelTable, head: cBIFLXRow): cBIFLXRow[] {
  const { cells } = table.Table;
  const at = cells.indexOf(head);
  const beside = headsAbove(table) ? cells.slice(at + 1) : cells.slice(1, at).reverse();
  const level = beside[0]?.nLevel ?? 0;
  const end = level > 0 ? beside.findIndex(({ nLevel }) => nLevel !== level) : 0;
  const rows = beside.slice(0, end < 0 ? undefined : end).filter(countsAsShown);
  return headsAbove(table) ? rows : rows.reverse();
}
