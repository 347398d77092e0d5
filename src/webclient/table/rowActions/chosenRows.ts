/** Rows that filter other components are marked until others are chosen, however often the table is painted. */
import { GetElementWithId } from '../../common/elements';
import type { cBIFLXRow } from '../grid/row';
import { NFT_Dimension } from '../model/codes';
import type { cJovrelTable } from '../model/table';
import { columnsOf } from '../model/table/columns';
import { tableIds } from '../painting/paintedIds';

/** What a row stands for: "1=7" is member 7 of dimension 1. Dimensions may change places, and others may join them. */
type Members = readonly string[];

/** The rows themselves are made anew with the table. */
const chosen = new WeakMap<cJovrelTable, readonly Members[]>();

/** The total filters nothing, and so leaves no row marked. */
export function markChosenRows(table: cJovrelTable, rows: readonly cBIFLXRow[]): void {
  const membersOf = memberReader(table);
  const members = rows.filter(({ nLevel }) => nLevel !== 0).map(membersOf);
  if (members.length === 0 && !chosen.has(table)) return;
  chosen.set(table, members);
  showChosenRows(table);
}

/** The members of the marked rows. */
export function chosenMembers(table: cJovrelTable): readonly Members[] {
  return chosen.get(table) ?? [];
}

/** The table takes the place of another, whose chosen rows still filter. It marks them once it is painted. */
export function takeOverChosenRows(table: cJovrelTable, members: readonly Members[]): void {
  if (members.length > 0 || chosen.has(table)) chosen.set(table, members);
}

function memberReader(table: cJovrelTable): (row: cBIFLXRow) => Members {
  const dimensions = columnsOf(table).filter(({ nType }) => nType === NFT_Dimension);
  return ({ sMD }) => {
    const [, ...members] = sMD.split('_XWSep_');
    return members.map((member, level) => `${dimensions[level]?.nKey ?? ''}=${member}`);
  };
}

/** Marks them in what was painted just now. Where a dimension has joined those of a chosen row, all its rows are marked. */
export function showChosenRows(table: cJovrelTable): void {
  const choices = chosen.get(table);
  if (!choices) return;
  const { cells } = table.Table;
  const levels = new Set(cells.filter(({ bVisible }) => bVisible).map(({ nLevel }) => nLevel));
  const membersOf = memberReader(table);
  const isChosen = (row: cBIFLXRow) => {
    const members = membersOf(row);
    return choices.some((choice) => {
      const isWhole = choice.length === members.length || !levels.has(choice.length);
      return isWhole && choice.every((member) => members.includes(member));
    });
  };
  const colour = table.colorSelectedRow === '-1' ? '' : table.colorSelectedRow;
  for (const copy of ['', '_FreezeDims']) {
    const painted = GetElementWithId(tableIds(table, copy).table);
    painted?.style.setProperty('--chosen-row', colour);
    painted?.toggleAttribute('data-chosen', choices.length > 0); // they filter also where the table has them no more
    for (const row of painted?.querySelectorAll('tr[trNoF]') ?? []) {
      const shown = cells[Number(row.getAttribute('trNoF'))];
      if (shown && isChosen(shown)) row.setAttribute('aria-current', 'true');
      else row.removeAttribute('aria-current');
    }
  }
}
