/** The main page's menus of the dashboards that the person may edit and delete, with a submenu for each group. */
import { page } from '../../../../page';
import { specialcharstohtml } from '../../../common/markup';
import { getMultLanFrase } from '../../../common/phrases';
import { mainPage } from '../neighbours';
import type { DashboardGroup } from './groups';

export function fillDesignerMenus(groups: readonly DashboardGroup[]): void {
  const main = mainPage();
  if (!main) return;
  const submenus = groups
    .map(({ name, dashboards }) => ({ name, dashboards: dashboards.filter(({ isEditable }) => isEditable) }))
    .filter(({ dashboards }) => dashboards.length > 0)
    .map(({ name, dashboards }) => ({
      name,
      entries: dashboards.map((dashboard) => [dashboard.key, shownName(dashboard.name)] as const),
    }));
  const labels = submenus.map(({ name, entries }) => [name, ...entries.map(([, label]) => label)]);
  main.aDashsWDNamsOpen = [`${page.ML[81]}_XWSep_open.gif`, ...labels];
  main.aDashsWDNamsDel = [`${page.ML[193]}_XWSep_delete.gif`, ...labels.map((submenu) => [...submenu])];
  main.aDashsWDKeysOpen = submenus.map(({ entries }) => entries.map(([key]) => `EST,${key}`));
  main.aDashsWDKeysDel = submenus.map(({ entries }) => entries.map(([key, label]) => `DST,${key}_XWSep_${label}`));
}

function shownName(name: string): string {
  return specialcharstohtml(getMultLanFrase(name));
}
