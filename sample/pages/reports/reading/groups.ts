/** The rows of a section, in groups and in order. */
import type { Member } from '../../../business/cube';

/** A member of each dimension: those of the groups first. */
export type Row = readonly Member[];

/** What a band stands for: a row, a group, or the whole section, which has no members of its own. */
export interface Place {
  readonly members: readonly Member[];
  readonly rows: readonly Row[];
  /** The column of a pivot. */
  readonly pivot?: readonly Member[];
}

export interface Group extends Place {
  /** None in the innermost one. */
  readonly groups: readonly Group[];
}

export interface Order {
  /** By the level of the group, from the outermost. */
  readonly groups: readonly ((one: Place, other: Place) => number)[];
  readonly rows: (one: Place, other: Place) => number;
}

/** `depth` is the number of group breaks. */
export function grouped(rows: readonly Row[], depth: number, order?: Order, members: readonly Member[] = []): Group {
  const level = members.length;
  if (level === depth) {
    const sorted = order
      ? rows
          .map(placeOfRow)
          .sort(order.rows)
          .flatMap((place) => place.rows)
      : rows;
    return { members, rows: sorted, groups: [] };
  }
  const byMember = new Map<Member, Row[]>();
  for (const row of rows) {
    const member = row[level];
    if (!member) continue;
    const own = byMember.get(member);
    if (own) own.push(row);
    else byMember.set(member, [row]);
  }
  const groups = Array.from(byMember, ([member, own]) => grouped(own, depth, order, [...members, member]));
  const compare = order?.groups[level];
  if (compare) groups.sort(compare);
  return { members, rows: groups.flatMap((group) => group.rows), groups };
}

export function placeOfRow(row: Row): Place {
  return { members: row, rows: [row] };
}

export function isRow({ members, rows }: Place): boolean {
  return rows[0] === members;
}

export function innermost(group: Group): readonly Group[] {
  return group.groups.length > 0 ? group.groups.flatMap(innermost) : [group];
}
