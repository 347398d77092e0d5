import type { cBIFLXRow } from '../grid/row';
import type { cJovrelTable } from '../model/table';
import type { MemberSource } from './answer';

/**
 * Moves subtotals from the end of the grid to their groups: above them, or below. Those without a group stay.
 *
 * @param members the columns whose members make a group, and where their cells have the key that counts
 */
export function placeSubtotals(
  table: cJovrelTable,
  members: readonly MemberSource[],
  key: 'KeyValue' | 'SoloKeyValue',
  firstSubtotal: number,
): void {
  const { cells } = table.Table;
  const subtotals = new Map(cells.slice(firstSubtotal).map((row) => [groupOf(row), row]));
  const placed: cBIFLXRow[] = cells.slice(0, table.nFirstDataRow);
  let group = '';
  for (const row of cells.slice(table.nFirstDataRow, firstSubtotal)) {
    const next = groupOf(row);
    if (next !== group) place(table.bShowRowTotalAbove ? next : group);
    placed.push(row);
    group = next;
  }
  place(group);
  table.Table.cells = [...placed, ...subtotals.values()];

  function groupOf({ Col }: cBIFLXRow): string {
    return members.map(({ column }) => Col[column.nColumn]?.[key]).join('\n');
  }

  function place(group: string): void {
    const subtotal = subtotals.get(group);
    if (subtotal) placed.push(subtotal);
    subtotals.delete(group);
  }
}
