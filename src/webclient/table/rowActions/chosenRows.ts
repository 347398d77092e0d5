/** Rows that filter other components are marked until others are chosen, however often the table is painted. */
import { GetElementWithId } from '../../common/elements';
import type { cBIFLXRow } from '../grid/row';
import type { cJovrelTable } from '../model/table';
import { tableIds } from '../painting/paintedIds';

/** By the members of their rows: the rows themselves are made anew with the table. */
const chosen = new WeakMap<cJovrelTable, ReadonlySet<string>>();

/** The total filters nothing, and so leaves no row marked. */
export function markChosenRows(table: cJovrelTable, rows: readonly cBIFLXRow[]): void {
  const members = rows.filter(({ nLevel }) => nLevel !== 0).map(({ sMD }) => sMD);
  if (members.length === 0 && !chosen.has(table)) return;
  chosen.set(table, new Set(members));
  showChosenRows(table);
}

/** The members of the marked rows. */
export function chosenMembers(table: cJovrelTable): string[] {
  return [...(chosen.get(table) ?? [])];
}

/** The table takes the place of another, whose chosen rows still filter. It marks them once it is painted. */
export function takeOverChosenRows(table: cJovrelTable, members: readonly string[]): void {
  if (members.length > 0) chosen.set(table, new Set(members));
}

/** Marks them in what was painted just now. */
export function showChosenRows(table: cJovrelTable): void {
  const members = chosen.get(table);
  if (!members) return;
  const colour = table.colorSelectedRow === '-1' ? '' : table.colorSelectedRow;
  for (const copy of ['', '_FreezeDims']) {
    const painted = GetElementWithId(tableIds(table, copy).table);
    painted?.style.setProperty('--chosen-row', colour);
    for (const row of painted?.querySelectorAll('tr[trNoF]') ?? []) {
      const isChosen = members.has(table.Table.cells[Number(row.getAttribute('trNoF'))]?.sMD ?? '');
      if (isChosen) row.setAttribute('aria-current', 'true');
      else row.removeAttribute('aria-current');
    }
  }
}
