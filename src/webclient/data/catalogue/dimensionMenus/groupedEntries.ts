/** The entries of a menu, under their groups. */
import type { MenuEntry, MenuRow } from '../../../common/menus/entries';
import { getMultLanFrase } from '../../../common/values/translatedNames';

/** The pictures of submenus: of groups, of groups that have hierarchies, and of hierarchies in them. */
export interface GroupIcons {
  group: string;
  hierarchyGroup: string;
  hierarchy: string;
}

export function withIcon(label: string, icon: string): string {
  return `${label}_XWSep_${icon}`;
}

/**
 * Gives each group a submenu. A group named "Geography.Cities" is a hierarchy: with its neighbours of the same group it
 * goes one level deeper. Rows of the group without a name stand in the menu itself.
 */
export function groupedEntries(groups: ReadonlyMap<string, MenuRow[]>, icons: GroupIcons): MenuEntry[] {
  const menu: MenuEntry[] = [];
  let open: { group: string; hierarchies: MenuEntry[] } | undefined;
  for (const [name, rows] of groups) {
    const [group = '', hierarchy, ...more] = name.split('.');
    if (group && hierarchy && more.length === 0) {
      if (open?.group !== group) {
        open = { group, hierarchies: [] };
        menu.push({ title: titleOf(group, icons.hierarchyGroup), entries: open.hierarchies });
      }
      open.hierarchies.push({ title: titleOf(hierarchy, icons.hierarchy), entries: rows });
      continue;
    }
    open = undefined;
    if (name === '') menu.push(...rows);
    else menu.push({ title: titleOf(name, icons.group), entries: rows });
  }
  return menu;
}

function titleOf(name: string, icon: string): string {
  return withIcon(getMultLanFrase(name), icon);
}
