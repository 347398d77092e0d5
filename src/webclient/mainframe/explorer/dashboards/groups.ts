/** The dashboards that the person can open, by group: the person's own, and those that groups of users see. */
import { page } from '../../../../page';
import { sameKey } from '../../../common/values/sameKey';
import { getMultLanFrase } from '../../../common/values/translatedNames';
import type { Key } from '../../../data/catalogue/cubes';
import '../../../data/catalogue/dashboards';

/** The type of a dashboard that the person may change. */
export const EDITABLE = 2;

export interface ListedDashboard {
  key: Key;
  name: string;
  /** Not one that only a group of users sees. */
  isOwn: boolean;
  type: number;
}

export interface DashboardGroup {
  key: Key;
  name: string;
  dashboards: ListedDashboard[];
}

interface SharedDashboard extends ListedDashboard {
  group: Key;
  groupName: string;
}

/** Each dashboard comes once. Shared ones follow the person's own of the same group; then come the other groups. */
export function dashboardGroups(): DashboardGroup[] {
  let shared = sharedDashboards();
  const own = ownGroups();
  for (const group of own) {
    const belongs = (dashboard: SharedDashboard) =>
      sameKey(dashboard.group, group.key) && dashboard.groupName === group.name;
    group.dashboards.push(...shared.filter(belongs));
    shared = shared.filter((dashboard) => !belongs(dashboard));
  }
  const groups = [...own];
  const others = new Map<string, DashboardGroup>();
  for (const dashboard of shared) {
    const { group: key, groupName: name } = dashboard;
    if (name && !others.has(String(key))) {
      const group: DashboardGroup = { key, name, dashboards: [] };
      others.set(String(key), group);
      groups.push(group);
    }
    const group = others.get(String(key)) ?? groups.at(-1); // what has no group stands behind the others
    group?.dashboards.push(dashboard);
  }
  return groups;
}

/** Private groups carry a mark in front of their names, which are translated without it. */
export function groupLabel(name: string): string {
  const mark = '(P) ';
  const label = getMultLanFrase(name);
  return label === name && name.startsWith(mark) ? mark + getMultLanFrase(name.slice(mark.length)) : label;
}

/** A group's name stands with its first dashboard; where another one comes, another group begins. */
function ownGroups(): DashboardGroup[] {
  const groups: DashboardGroup[] = [];
  for (const [position, key] of page.aEscKeys.entries()) {
    const groupKey = page.aEscGroupKeys[position] ?? -1;
    const name = page.aEscGroupNames[position] ?? '';
    let group = groups.at(-1);
    if (name || groupKey !== (group?.key ?? -1)) {
      group = { key: groupKey, name: name || (group?.name ?? ''), dashboards: [] };
      groups.push(group);
    }
    group?.dashboards.push({ key, name: page.aEscNames[position] ?? '', isOwn: true, type: typeAt(position) });
  }
  return groups;
}

/** In groups of other people, the type says nothing about this person. */
function typeAt(position: number): number {
  const owner = page.aEscGroupUserKeys[position] ?? page.nUserKLogged;
  return sameKey(owner, page.nUserKLogged) ? Number(page.aEscTypes[position] ?? 0) : 0;
}

function sharedDashboards(): SharedDashboard[] {
  const known = new Set(page.aEscKeys.map(String)); // some lists hold keys as texts
  const shared: SharedDashboard[] = [];
  for (const userGroup of page.aUserGroups) {
    let groupName = '';
    for (const [position, key] of (page.aEscKeysGP[userGroup] ?? []).entries()) {
      groupName = page.aEscGroupNamesGP[userGroup]?.[position] || groupName;
      if (known.has(String(key))) continue;
      known.add(String(key));
      const group = page.aEscGroupKeysGP[userGroup]?.[position] ?? -1;
      const name = page.aEscNamesGP[userGroup]?.[position] ?? '';
      shared.push({ key, name, isOwn: false, type: 0, group, groupName });
    }
  }
  return shared;
}
