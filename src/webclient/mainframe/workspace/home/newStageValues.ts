/** How the pages about new dashboards write what they say. */
import type { Key } from '../../../data/catalogue/cubes';

/** Between the values of a new dashboard. */
export const SEPARATOR = '_XWSNewStg_';

/** In front of a group's key where it names the group that shows. */
const GROUP = 'GST_';

export function asGroupShown(group: Key): Key {
  return String(group).includes(GROUP) ? group : GROUP + group;
}

export function groupKeyOf(group: Key): string {
  return String(group).replace(GROUP, '');
}
