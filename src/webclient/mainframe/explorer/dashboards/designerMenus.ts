/** The main page's menus of the dashboards that the person may edit and delete, with a submenu for each group. */
import { page } from '../../../../page';
import { specialcharstohtml } from '../../../common/markup';
import { getMultLanFrase } from '../../../common/values/translatedNames';
import type { Key } from '../../../data/catalogue/cubes';
import { mainPage } from '../neighbours';
import { type DashboardGroup, EDITABLE } from './groups';

interface Submenu {
  name: string;
  entries: [key: Key, label: string][];
}

export function fillDesignerMenus(groups: readonly DashboardGroup[]): void {
  const main = mainPage();
  if (!main) return;
  const submenus = submenusOf(groups);
  const labels = submenus.map(({ name, entries }) => [name, ...entries.map(([, label]) => label)]);
  main.aDashsWDNamsOpen = [`${page.ML[81]}_XWSep_open.gif`, ...labels];
  main.aDashsWDNamsDel = [`${page.ML[193]}_XWSep_delete.gif`, ...labels.map((submenu) => [...submenu])];
  main.aDashsWDKeysOpen = submenus.map(({ entries }) => entries.map(([key]) => `EST,${key}`));
  main.aDashsWDKeysDel = submenus.map(({ entries }) => entries.map(([key, label]) => `DST,${key}_XWSep_${label}`));
}

/** Neighbours of the same name share a submenu. */
function submenusOf(groups: readonly DashboardGroup[]): Submenu[] {
  const submenus: Submenu[] = [];
  for (const { name, dashboards } of groups) {
    const editable = dashboards.filter(({ type }) => type === EDITABLE);
    const entries = editable.map((dashboard): Submenu['entries'][number] => [dashboard.key, shownName(dashboard.name)]);
    const last = submenus.at(-1);
    if (last?.name === name) last.entries.push(...entries);
    else if (entries.length > 0) submenus.push({ name, entries });
  }
  return submenus;
}

function shownName(name: string): string {
  return specialcharstohtml(getMultLanFrase(name));
}
