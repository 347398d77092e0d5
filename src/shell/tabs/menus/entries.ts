/** What the app's menus offer: everything while the server answers, otherwise what the device has. */
import { type MainPage, shareValues } from '../../../page';
import { specialcharstohtml } from '../../../webclient/common/markup';

/** What the main page hands over of a group, a dashboard or an analysis. */
type ListedEntry = ReturnType<MainPage['getDashboardsInfo']>[number];
export type Key = ListedEntry['urlAssigned'];

export interface Reach {
  isOnline: boolean;
  /** Asked only while offline. */
  isOnDevice(entry: Key): boolean;
}

interface Row {
  textLabel: string;
  detailTextLabel: '' | 'Offline Ready' | 'Partially Offline';
  urlAssigned: Key;
}

export interface StageRow extends Row {
  /** What its button says; without a word, "View". */
  accessoryText: '' | 'Open';
}

export interface Group extends Row {
  items: StageRow[];
}

export interface Favourite extends Row {
  /** 1 for a dashboard, 2 for an analysis. */
  type: number;
}

export const menus = {
  /** What the main page has handed over last: the explorer's entries, or the favourites. */
  ifrmXWjsonInfo: [] as readonly ListedEntry[],
  /** The menus that were made of them last. */
  natTblExplorer: [] as Group[],
  natTblFavs: [] as Favourite[],
};
shareValues(menus, 'ifrmXWjsonInfo', 'natTblExplorer', 'natTblFavs');

/** The main page's list of groups also has entries that lead back, with keys below 0. */
export function groupsOf(entries: readonly ListedEntry[], { isOnline, isOnDevice }: Reach): Group[] {
  return entries.filter(isReal).flatMap(({ textLabel, urlAssigned, childKeys = [], childNames = [] }) => {
    const stages = Object.values(childNames)
      .map((name, at) => ({ textLabel: specialcharstohtml(name), urlAssigned: childKeys[at] ?? 0 }))
      .filter(isReal);
    const items = stages
      .filter((stage) => isOnline || isOnDevice(stage.urlAssigned))
      .map(
        (stage): StageRow => ({ ...stage, detailTextLabel: detail(isOnline), accessoryText: isOnline ? 'Open' : '' }),
      );
    if (isOnline) return { textLabel, detailTextLabel: '', urlAssigned, items };
    const detailTextLabel = items.length === stages.length ? 'Offline Ready' : 'Partially Offline';
    return items.length > 0 ? { textLabel, detailTextLabel, urlAssigned, items } : [];
  });
}

/** The list also has the entry that makes a new analysis, of type 0. */
export function favouritesOf(
  entries: readonly ListedEntry[],
  isOnline: boolean,
  isOnDevice: (type: number, key: Key) => boolean,
): Favourite[] {
  return entries.flatMap(({ textLabel, urlAssigned, type = 0 }) => {
    if (type <= 0 || !(isOnline || isOnDevice(type, urlAssigned))) return [];
    return { textLabel: specialcharstohtml(textLabel), detailTextLabel: detail(isOnline), urlAssigned, type };
  });
}

const detail = (isOnline: boolean) => (isOnline ? '' : 'Offline Ready');

function isReal({ urlAssigned }: { urlAssigned: Key }): boolean {
  return Number(urlAssigned) > 0;
}
