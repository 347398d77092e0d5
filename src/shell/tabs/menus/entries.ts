/** What the app's menus offer: everything while the server answers, otherwise what the device has. */
import { specialcharstohtml } from '../../../webclient/common/markup';
import type { Key } from '../../../webclient/data/catalogue/cubes';
import type { ExplorerMenuEntry } from '../../../webclient/mainframe/mainPage/appBridge';

/** A dashboard or an analysis. */
export type Entry = Pick<ExplorerMenuEntry, 'textLabel' | 'urlAssigned'>;

export interface Reach {
  isOnline: boolean;
  /** Asked only while offline. */
  isOnDevice(entry: Key): boolean;
}

export interface Group {
  textLabel: string;
  detailTextLabel: '' | 'Offline Ready' | 'Partially Offline';
  items: Entry[];
}

export function openable<E extends Entry>(entries: readonly E[], { isOnline, isOnDevice }: Reach): E[] {
  return entries.filter(({ urlAssigned }) => isOnline || isOnDevice(urlAssigned));
}

/** The main page's list of groups also has entries that lead back, with keys below 0. */
export function bloatNatTblExplorer(entries: readonly ExplorerMenuEntry[], reach: Reach): Group[] {
  return entries.filter(isReal).flatMap(({ textLabel, childKeys, childNames }) => {
    const stages = childNames
      .map((name, at) => ({ textLabel: specialcharstohtml(name), urlAssigned: childKeys[at] ?? 0 }))
      .filter(isReal);
    const items = openable(stages, reach);
    if (reach.isOnline) return { textLabel, detailTextLabel: '', items };
    const detailTextLabel = items.length === stages.length ? 'Offline Ready' : 'Partially Offline';
    return items.length > 0 ? { textLabel, detailTextLabel, items } : [];
  });
}

function isReal({ urlAssigned }: Entry): boolean {
  return Number(urlAssigned) > 0;
}
