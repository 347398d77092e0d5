/** What the app's menus list. Without the server that is only what the device has. */
import type { Key } from '../../../webclient/data/catalogue/cubes';
import type { ExplorerMenuEntry } from '../../../webclient/mainframe/mainPage/appBridge';

export interface GroupRow {
  textLabel: string;
  detailTextLabel: '' | 'Offline Ready' | 'Partially Offline';
  items: StageRow[];
}

/** A dashboard or an analysis. */
export interface StageRow {
  textLabel: string;
  detailTextLabel: '' | 'Offline Ready';
  urlAssigned: Key;
}

export interface Reach {
  isOnline: boolean;
  /** Asked only while offline. */
  isOnDevice(entry: Key): boolean;
}

/** The groups of dashboards; those whose key is no number above 0 are the main page's own entries, as are such dashboards. */
export function groupRows(entries: readonly ExplorerMenuEntry[], reach: Reach): GroupRow[] {
  return entries.filter(isRealEntry).flatMap(({ textLabel, childKeys, childNames }) => {
    const stages = childNames
      .map((name, at) => ({ textLabel: name, urlAssigned: childKeys[at] ?? 0 }))
      .filter(isRealEntry);
    const items = stages.flatMap((stage) => entryRow(stage, reach));
    if (reach.isOnline) return { textLabel, detailTextLabel: '', items };
    const detailTextLabel = items.length === stages.length ? 'Offline Ready' : 'Partially Offline';
    return items.length > 0 ? { textLabel, detailTextLabel, items } : [];
  });
}

/** The row of an entry that can be opened now. */
export function entryRow(entry: Pick<StageRow, 'textLabel' | 'urlAssigned'>, reach: Reach): StageRow[] {
  const { textLabel, urlAssigned } = entry;
  if (reach.isOnline) return [{ textLabel, urlAssigned, detailTextLabel: '' }];
  return reach.isOnDevice(urlAssigned) ? [{ textLabel, urlAssigned, detailTextLabel: 'Offline Ready' }] : [];
}

function isRealEntry({ urlAssigned }: { urlAssigned: Key }): boolean {
  return Number(urlAssigned) > 0;
}
