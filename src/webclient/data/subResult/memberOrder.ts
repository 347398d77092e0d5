import { oJovrelData } from '../resultSet/cell';
import type { Column } from '../resultSet/column';

type Member = oJovrelData<unknown>;

/** The members of a column in the order in which sub-results show them: by description, then by key. */
export interface MemberOrder {
  /** By member code, its place. Cells that stand for the same member share one. */
  places: Uint32Array;
  /** By place, the cell that stands for all of them. */
  members: readonly Member[];
}

const orders = new WeakMap<Column<unknown>, MemberOrder>();

/** Worked out once for each column, as rows are only added while the page loads. */
export function memberOrder(column: Column<unknown>): MemberOrder {
  const known = orders.get(column);
  if (known?.places.length === column.cells.length) return known;
  const order = putInOrder(column.cells);
  orders.set(column, order);
  return order;
}

/** A cell for the member that a row has in the column. */
export function memberAt(column: Column<unknown>, row: number): oJovrelData {
  const { places, members } = memberOrder(column);
  const member = members[places[column.codes[row] ?? -1] ?? -1];
  const cell = new oJovrelData();
  if (!member) return cell;
  cell.Type = member.Type;
  cell.UniqueKey = member.UniqueKey;
  cell.Key = member.Key;
  cell.Description = member.Description;
  cell.Atribs = member.Atribs;
  return cell;
}

/**
 * Cells stand for the same member when key and unique key are equal, whatever their descriptions, or when key and
 * description are.
 */
function putInOrder(cells: readonly Member[]): MemberOrder {
  const places = new Uint32Array(cells.length);
  const members: Member[] = [];
  const placeOf = new Map<string, number>();
  for (const code of [...cells.keys()].sort((one, other) => compare(cells[one], cells[other]))) {
    const member = cells[code];
    if (!member) continue;
    const { Key, UniqueKey, Description } = member;
    const identities = [`${Key}\nkey ${UniqueKey}`, `${Key}\ntext ${Description}`];
    const place = identities.map((identity) => placeOf.get(identity)).find((known) => known !== undefined);
    places[code] = place ?? members.push(member) - 1;
    for (const identity of identities) placeOf.set(identity, places[code] ?? 0);
  }
  return { places, members };
}

/** Texts compare by their characters, the same in every language. */
function compare(one: Member | undefined, other: Member | undefined): number {
  if (!one || !other) return 0;
  if (one.Description !== other.Description) return one.Description < other.Description ? -1 : 1;
  return one.Key < other.Key ? -1 : Number(one.Key > other.Key);
}
