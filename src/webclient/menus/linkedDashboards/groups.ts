/** The groups of dashboards as the explorer shows them, with what others publish to the person. */
import { page } from '../../../page';
import { specialcharstohtml } from '../../common/markup';
import type { MenuRow } from '../../common/menus/entries';
import { getMultLanFrase } from '../../common/values/translatedNames';
import type { Key } from '../../data/catalogue/cubes';
import '../../data/catalogue/dashboards';
import { has, readWantedGroup, type WantedGroup, withoutQuotes } from './wantedGroup';

export interface GroupMenu {
  title: string;
  entries: readonly MenuRow[];
}

/** A dashboard where its list has it. */
interface Place {
  /**
   * The key by which doubles are recognised when lists are merged.
   */
  dashboard: Key;
  name: string;
  group: Key;
  /** The name of its group. */
  caption: string;
  /**
   * Set for the person's own list alone; publishedTo leaves it out.
   */
  owner?: Key;
  /** The next one is of another group. */
  isLast: boolean;
}

const PUBLISHED = '(P) ';

/**
 * Own groups must come first: addPublishedGroups extends the same menu and skips the dashboards
 * that it already has.
 */
export function groupsInOrder(wantedKey: Key): GroupMenu[] {
  const wanted = readWantedGroup(wantedKey);
  const published = page.aUserGroups.map(publishedTo);
  const menu = ownGroups(wanted, published.flat());
  addPublishedGroups(menu, wanted, published);
  return menu;
}

function ownGroups(wanted: WantedGroup, published: readonly Place[]): GroupMenu[] {
  const menu: GroupMenu[] = [];
  let entries: MenuRow[] = [];
  for (const place of ownDashboards()) {
    // An owner is compared only if one is wanted. A place without an owner then becomes NaN, which
    // equals nothing, and is left out.
    const isTaken = isWanted(place, wanted) && (wanted.owner === undefined || Number(place.owner) === wanted.owner);
    if (isTaken) entries.push(rowOf(translated(place)));
    if (!place.isLast) continue;
    if (isTaken) {
      // Published dashboards join an own group when both key and name agree, as a key alone may
      // belong to several people.
      const sameGroup = published.filter(
        ({ group, caption }) => isSame(group, place.group) && caption === place.caption,
      );
      addNew(entries, sameGroup);
      menu.push({ title: titleOf(place.caption), entries });
    }
    // A new list rather than an emptied one, because the menu still holds the old.
    entries = [];
  }
  return menu;
}

/** Those that none of the person's own groups has. Whoever wants a single group gets the first that there is. */
function addPublishedGroups(menu: GroupMenu[], wanted: WantedGroup, published: readonly (readonly Place[])[]): void {
  // Looks at the menu as it grows, so a dashboard published to two user groups isn't listed again
  // under the second.
  const isOffered = ({ dashboard }: Place) => menu.some(({ entries }) => has(entries, dashboard));
  for (const [position, places] of published.entries()) {
    let entries: MenuRow[] = [];
    for (const [index, place] of places.entries()) {
      if (isWanted(place, wanted) && !isOffered(place)) addNew(entries, [translated(place)]);
      if (!place.isLast) continue;
      if (index < places.length - 1) {
        const others = published.slice(position + 1).flat();
        addNew(
          entries,
          others.filter((other) => Number(other.group) === wanted.group && !isOffered(other)).map(translated),
        );
      }
      // For a single group, one found among the own groups already fills the place.
      const hasRoom = wanted.isEvery || menu.length === 0;
      if (isWanted(place, wanted) && hasRoom && entries.length > 0) {
        menu.push({ title: titleOf(place.caption), entries });
      }
      entries = [];
    }
  }
}

function isWanted({ group, caption }: Place, wanted: WantedGroup): boolean {
  if (wanted.isEvery || Number(group) === wanted.group) return true;
  // A published group may have the negated key: when 5 is wanted, group -5 fits too, but only if
  // its name starts with the sign.
  return Number(group) === -wanted.group && caption.startsWith(PUBLISHED);
}

function translated(place: Place): Place {
  return { ...place, name: specialcharstohtml(getMultLanFrase(place.name)) };
}

/**
 * The first entry with a key wins; later ones are dropped, even under another name.
 */
function addNew(entries: MenuRow[], places: readonly Place[]): void {
  for (const place of places) if (!has(entries, place.dashboard)) entries.push(rowOf(place));
}

/** A group begins with another key, or with another name: people's groups may share a key. */
function ownDashboards(): Place[] {
  const { aEscKeys, aEscGroupKeys, aEscGroupNames, aEscNames, aEscGroupUserKeys } = page;
  // With keys 5, 5, 5 and names A, A, B, groups begin at 0 and 2. At 0 the previous key is
  // undefined, which isSame takes as different. A missing name doesn't begin a group by itself.
  const begins = (at: number) => {
    const name = aEscGroupNames[at];
    return !isSame(aEscGroupKeys[at], aEscGroupKeys[at - 1]) || (name && name !== aEscGroupNames[at - 1]);
  };
  let caption = '';
  return aEscKeys.map((dashboard, at) => {
    // Rows without a name take over the last one seen, so the rows must be walked in order.
    if (begins(at)) caption = aEscGroupNames[at] || caption;
    const isLast = at === aEscKeys.length - 1 || Boolean(begins(at + 1));
    const name = aEscNames[at] ?? '';
    const group = aEscGroupKeys[at] ?? -1;
    const owner = aEscGroupUserKeys[at];
    return { dashboard, name, group, caption, isLast, ...(owner === undefined ? {} : { owner }) };
  });
}

function publishedTo(userGroup: Key): Place[] {
  const { aEscKeysGP, aEscGroupKeysGP, aEscNamesGP, aEscGroupNamesGP } = page;
  const dashboards = aEscKeysGP[userGroup] ?? [];
  const groups = aEscGroupKeysGP[userGroup] ?? [];
  let caption = '';
  return dashboards.map((dashboard, at) => {
    caption = aEscGroupNamesGP[userGroup]?.[at] || caption;
    // Here the key alone parts the groups, unlike in the person's own list.
    const isLast = at === dashboards.length - 1 || !isSame(groups[at], groups[at + 1]);
    return { dashboard, name: aEscNamesGP[userGroup]?.[at] ?? '', group: groups[at] ?? -1, caption, isLast };
  });
}

/**
 * Keys may be numbers or texts, so "5" and 5 are the same. A missing key equals nothing, not even
 * another missing one.
 */
function isSame(one: Key | undefined, other: Key | undefined): boolean {
  return one !== undefined && other !== undefined && Number(one) === Number(other);
}

function rowOf({ dashboard, name }: Place): MenuRow {
  return { key: dashboard, label: withoutTick(withoutQuotes(name)) };
}

/** What was published to the person may be known without the sign of that. */
function titleOf(caption: string): string {
  const translated = getMultLanFrase(caption);
  // If "(P) Sales" comes back unchanged, "Sales" is translated alone and the sign is put in front
  // again.
  const isUnknown = translated === caption && caption.startsWith(PUBLISHED);
  const title = isUnknown ? PUBLISHED + getMultLanFrase(caption.slice(PUBLISHED.length)) : translated;
  return withoutTick(withoutQuotes(title));
}

/** A menu takes a star in front for a tick. */
function withoutTick(name: string): string {
  // "*Sales" becomes " *Sales", so the star is shown as part of the name.
  return name.startsWith('*') ? ` ${name}` : name;
}
