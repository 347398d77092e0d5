/** Lists of rows in which a key goes to the next row that begins with it. A row's id is its value. */
import type { MapDataPage } from '../../../page';
import { GetElementWithId } from '../elements';

const owner = window as unknown as Partial<MapDataPage>;

/** Looks below the active row, then from the top; first for the character as it came, then in the other case. */
export function gotoKeyPress(event: KeyboardEvent, listId: string): void {
  const list = GetElementWithId(listId);
  const table = GetElementWithId(`tb${listId}`);
  if (!list || !(table instanceof HTMLTableElement)) return;
  const typed = String.fromCharCode(event.keyCode);
  const otherCase = /[A-Z]/.test(typed) ? typed.toLowerCase() : typed.toUpperCase();
  for (const character of [typed, otherCase])
    for (const below of [true, false]) if (SearchAndPoint(table, list, character, below)) return;
}

/** Makes the first row that begins with the character the active one and scrolls to it. */
export function SearchAndPoint(
  table: HTMLTableElement,
  list: HTMLElement,
  character: string,
  belowActive: boolean,
): boolean {
  const rows = Array.from(table.rows);
  const active = belowActive ? rows.findIndex(({ id }) => id === owner.col_active) : -1;
  if (belowActive && active < 0) return false;
  const row = rows.slice(active + 1).find(({ id }) => id !== '' && id.startsWith(character));
  if (!row) return false;
  list.scrollTop = row.offsetTop;
  owner.set_color?.(row);
  return true;
}
