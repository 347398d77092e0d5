/** The phone app's menu of dashboards. Its lists scroll, so that long ones have the entry that leads back twice. */
import { page } from '../../../../page';
import { specialcharstohtml } from '../../../common/markup';
import { getMultLanFrase } from '../../../common/values/translatedNames';
import type { ExplorerMenuEntry } from '../../mainPage/appBridge';
import { type DashboardGroup, dashboardGroups, groupLabel } from './groups';

const ROW_HEIGHT = 38;
const LEAST_ROWS = 5;

export function getDashboardsInfo(): ExplorerMenuEntry[] {
  const rows = getNoItemsToShow();
  const close: ExplorerMenuEntry = { textLabel: page.ML[67] ?? '', urlAssigned: -2, childKeys: [], childNames: [] };
  const entries = [close, ...dashboardGroups().map((group) => groupEntry(group, rows))];
  return entries.length > rows ? [...entries, { ...close, childKeys: [], childNames: [] }] : entries;
}

/** How many rows fit on the screen, with the part of the last one; -1 when that is not known. */
export function getNoItemsToShow(): number {
  const height = window.innerHeight || document.documentElement.clientHeight || document.body.clientHeight;
  return height > 0 ? Math.max(LEAST_ROWS, height / ROW_HEIGHT) : -1;
}

/** Groups that only others share have the names of their dashboards as the server writes them. */
function groupEntry({ key, name, dashboards }: DashboardGroup, rows: number): ExplorerMenuEntry {
  const isShared = !dashboards[0]?.isOwn;
  const back = page.ML[174] ?? '';
  const childKeys = [-1, ...dashboards.map((dashboard) => dashboard.key)];
  const names = dashboards.map((dashboard) => getMultLanFrase(dashboard.name));
  const childNames = [back, ...(isShared ? names : names.map(specialcharstohtml))];
  if (childKeys.length > rows) {
    childKeys.push(-1);
    childNames.push(back);
  }
  return { textLabel: specialcharstohtml(groupLabel(name)), urlAssigned: key, childKeys, childNames };
}
