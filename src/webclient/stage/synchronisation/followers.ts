/** Which components of the dashboard follow which filters. */
import { page } from '../../../page';
import '../../common/components/componentMarks';
import '../../data/masterFilter/entries';

declare module '../../../page' {
  interface PageState {
    /**
     * By the id of a filter, a table or a map, or by the name of a filter's field, the ids of what follows it, joined by
     * ",". The server's page fills it, and tables add their columns.
     */
    aBISyncTo: Record<string, string | undefined>;
    /** The other way round. It stays as it is at its first use, because data are asked for once. */
    aBIWhoSync: Record<string, string | undefined> | null;
  }
}
page.aBISyncTo ??= {};
page.aBIWhoSync ??= null;

/** The ids of what follows this source. */
export function followersOf(source: string): string[] {
  return idsIn(page.aBISyncTo[source]);
}

/** The sources that this component follows. */
export function sourcesOf(component: string): string[] {
  if (!page.aBIWhoSync) setBIWhoSync();
  return idsIn(page.aBIWhoSync?.[component]);
}

export function setBIWhoSync(): void {
  page.aBIWhoSync = Object.fromEntries(Array.from(findSources(), ([follower, sources]) => [follower, sources.join()]));
}

/** What follows a filter's field now follows the filter itself. */
export function addBISyncTo(component: string, field: string): void {
  const added = page.aBISyncTo[field];
  if (!added) return;
  const own = page.aBISyncTo[component] ?? '';
  if (!`,${own},`.includes(`,${added},`)) page.aBISyncTo[component] = own ? `${own},${added}` : added;
  delete page.aBISyncTo[field];
}

function findSources(): Map<string, string[]> {
  const found = new Map<string, string[]>();
  for (const source of Object.keys(page.aBISyncTo)) {
    for (const follower of followersOf(source)) found.set(follower, [...(found.get(follower) ?? []), source]);
  }
  if (!page.bOffline || !page.bMasterFilter) return found;
  // Without a server, a choice in a map or in the main table reaches everything that follows anything.
  const selecting = Object.keys(page.aComponentList).filter((id) => id.startsWith('MAP') || id.startsWith('TD1'));
  for (const [follower, its] of found) {
    its.push(...selecting.filter((id) => id !== follower && !its.includes(id)));
  }
  return found;
}

function idsIn(list: string | undefined): string[] {
  return [...new Set((list ?? '').split(',').flatMap((id) => id.trim() || []))];
}
