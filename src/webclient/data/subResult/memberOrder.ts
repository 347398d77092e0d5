import { oJovrelData } from '../resultSet/cell';
import type { Column } from '../resultSet/column';

type Member = oJovrelData<unknown>;

/** The members of a column in the order in which sub-results show them: by description, then by key; periods by date. */
export interface MemberOrder {
  /** By member code, its place. Cells that stand for the same member share one. */
  places: Uint32Array;
  /** By place, the cell that stands for all of them. */
  members: readonly Member[];
}

const DATE = /^\d{4}-\d\d-\d\d/;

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

function putInOrder(cells: readonly Member[]): MemberOrder {
  const places = new Uint32Array(cells.length);
  const members: Member[] = [];
  const placesByKey = new Map<string, number[]>();
  const compare = cells.every(({ Key }) => DATE.test(Key)) ? compareKeys : compareDescriptions;
  for (const [code, member] of [...cells.entries()].sort(([, one], [, other]) => compare(one, other))) {
    const sameKey = placesByKey.get(member.Key) ?? [];
    const known = sameKey.find((place) => isSame(member, members[place]));
    places[code] = known ?? members.push(member) - 1;
    if (known === undefined) placesByKey.set(member.Key, [...sameKey, members.length - 1]);
  }
  return { places, members };
}

/** Texts compare by their characters, the same in every language. */
export function compareDescriptions(one: Member, other: Member): number {
  if (one.Description !== other.Description) return one.Description < other.Description ? -1 : 1;
  return compareKeys(one, other);
}

function compareKeys(one: Member, other: Member): number {
  return one.Key < other.Key ? -1 : Number(one.Key > other.Key);
}

/** Members with one key are the same when their unique keys are, whatever their descriptions, or their descriptions. */
function isSame(one: Member, other: Member | undefined): boolean {
  return one.UniqueKey === other?.UniqueKey || one.Description === other?.Description;
}
