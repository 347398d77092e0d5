/** The dashboards that the user can open. */
import { page } from '../../../page';
import { specialcharstohtml } from '../../common/markup';
import { getMultLanFrase } from '../../common/values/translatedNames';
import { readablePage } from '../../common/windows/otherPages';
import type { Key } from './cubes';
import { entryOf, positionOf } from './keyedLists';

/** By the key of a group of users: the dashboards that it may see. */
type ByUserGroup<Entry> = Record<Key, Entry[] | undefined>;

declare module '../../../page' {
  /** The server's page fills these lists, in the order of the explorer. */
  interface PageState {
    /** One entry a dashboard, in parallel. Those of one group stand together. */
    aEscKeys: Key[];
    aEscGroupKeys: Key[];
    /** Whose group it is; nothing for everybody's. */
    aEscGroupUserKeys: (Key | undefined)[];
    /** Names may hold character references. */
    aEscNames: string[];
    /** The group's name stands with its first dashboard; the others have empty texts. */
    aEscGroupNames: string[];
    /** 2: the user may edit it. */
    aEscTypes: number[];
    /** The groups that the user belongs to, and what they see beside the user's own dashboards. */
    aUserGroups: Key[];
    aEscKeysGP: ByUserGroup<Key>;
    aEscGroupKeysGP: ByUserGroup<Key>;
    aEscNamesGP: ByUserGroup<string>;
    aEscGroupNamesGP: ByUserGroup<string>;
  }
}
page.aEscKeys ??= [];
page.aEscGroupKeys ??= [];
page.aEscGroupUserKeys ??= [];
page.aEscNames ??= [];
page.aEscGroupNames ??= [];
page.aEscTypes ??= [];
page.aUserGroups ??= [];
page.aEscKeysGP ??= {};
page.aEscGroupKeysGP ??= {};
page.aEscNamesGP ??= {};
page.aEscGroupNamesGP ??= {};

/** Both are empty for a dashboard that the page doesn't have. */
export function getDashInfo(dashboard: Key): [groupName: string, name: string] {
  const position = positionOf(dashboard, page.aEscKeys);
  if (position >= 0) {
    const name = getMultLanFrase(page.aEscNames[position] ?? '');
    return [groupNameAt(position, page.aEscGroupNames), specialcharstohtml(name)];
  }
  // A group may go on from one list to the next, and has its name only once.
  const groupNames = [...page.aEscGroupNames];
  for (const userGroup of page.aUserGroups) {
    const position = positionOf(dashboard, page.aEscKeysGP[userGroup]);
    const name = page.aEscNamesGP[userGroup]?.[position];
    const before = groupNames.length;
    groupNames.push(...(page.aEscGroupNamesGP[userGroup] ?? []));
    if (name !== undefined) return [groupNameAt(before + position, groupNames), name];
  }
  return ['', ''];
}

/** Gives a dashboard a new name, here and in the dashboard that the main page shows. */
export function setDashName(dashboard: Key, name: string): void {
  const position = positionOf(dashboard, page.aEscKeys);
  if (position < 0) return;
  page.aEscNames[position] = name;
  const shown = readablePage(Reflect.get(window, 'mainFrame'));
  if (shown?.aEscNames && positionOf(dashboard, shown.aEscKeys) === position) shown.aEscNames[position] = name;
}

/** The name as it is stored; empty for a dashboard that the page doesn't have. */
export function getScsName(dashboard: Key): string {
  return entryOf(dashboard, page.aEscKeys, page.aEscNames) ?? '';
}

/** A line for logs. Here the kind of key counts too: 5 is not "5". */
export function getScsInf(dashboard: Key): string {
  const position = page.aEscKeys?.indexOf(dashboard) ?? -1; // logs are written on pages of any kind
  if (position < 0) return '';
  const name = page.aEscNames[position];
  const group = page.aEscGroupKeys[position];
  const groupName = groupNameAt(position, page.aEscGroupNames);
  return `ScsKey:${dashboard}, ScsName:${name}, ScsGpoKey:${group}, ScsGpoName:${groupName}`;
}

function groupNameAt(position: number, groupNames: readonly string[]): string {
  return groupNames.slice(0, position + 1).findLast(Boolean) ?? '';
}
