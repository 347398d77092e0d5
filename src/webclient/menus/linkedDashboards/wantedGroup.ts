/** What a link to a group of dashboards asks for, and how names stand in its menu. */
import type { MenuRow } from '../../common/menus/entries';
import type { Key } from '../../data/catalogue/cubes';

export interface WantedGroup {
  /** Negative for a group that was published to the person. */
  group: number;
  /** Whose group it is, where several share a key. */
  owner?: number;
  isEvery: boolean;
}

const EVERY_GROUP = 32767;

/** Such as 5, or "5*12" for the one of the user 12. */
export function readWantedGroup(wanted: Key): WantedGroup {
  const [group = '', owner] = String(wanted).split('*');
  return {
    group: Number.parseInt(group, 10),
    isEvery: Number(wanted) === EVERY_GROUP,
    ...(owner ? { owner: Number(owner) } : {}),
  };
}

export function withoutQuotes(name: string): string {
  return name.replaceAll('"', "''");
}

export function has(rows: readonly MenuRow[], dashboard: Key): boolean {
  return rows.some(({ key }) => Number(key) === Number(dashboard));
}
