/** Groups of dashboards that are divided into others. */
import { page } from '../../../page';
import { MoveToStage } from '../../common/actions/drillDown';
import { specialcharstohtml } from '../../common/markup';
import { choice, type MenuEntry, openMenu } from '../../common/menus/entries';
import { getMultLanFrase } from '../../common/values/translatedNames';
import '../../common/pageContext';
import type { Key } from '../../data/catalogue/cubes';
import '../../data/catalogue/dashboards';
import { entryOf, positionOf } from '../../data/catalogue/keyedLists';
import '../../stage/lifeCycle/thisStage';
import { readWantedGroup, type WantedGroup, withoutQuotes } from './wantedGroup';

declare module '../../../page' {
  interface PageState {
    /** A list for each group that is divided: its key, then those of its parts. */
    aEscGroupKeys_SubGroupKeys?: Key[][];
    /** A list for each part: its key, then those of its dashboards. */
    aEscSubGroup_Esc?: Key[][];
    aEscSubGroupKeys?: Key[];
    aEscSubGroupNames?: string[];
    /** All dashboards that are in some part. */
    aEscLigadosASubGrupos?: Key[];
  }
}

/** A group in the lists of dashboards. */
interface Found {
  group: number;
  position: number;
  owner: Key | undefined;
}

/** Whether it was for this: groups without parts have a menu of their own. */
export function ShowTreeScsMenu_SubGrupos(wantedKey: Key, event: Event): boolean {
  if (!page.aEscLigadosASubGrupos) return false;
  const wanted = readWantedGroup(wantedKey);
  const groups = wanted.isEvery ? everyGroup() : [findGroup(wanted)];
  const found = groups.filter((group) => group !== undefined);
  if (found.length === 0) return true;
  const parts = found.map((group) => partsOf(group, wanted.isEvery));
  const entries = found.map((group, at) => menuOf(group, parts[at] ?? []));
  openMenu(event, entries, MoveToStage);
  return parts.some((keys) => keys !== undefined);
}

function everyGroup(): Found[] {
  const { aEscGroupKeys, aEscGroupUserKeys } = page;
  return aEscGroupKeys.flatMap((group, position) => {
    const isNew = position === 0 || Number(group) !== Number(aEscGroupKeys[position - 1]);
    return isNew ? [{ group: Number(group), position, owner: aEscGroupUserKeys[position] }] : [];
  });
}

/** From a dashboard that somebody else has published, a link leads to the groups of others. */
function findGroup({ group: key, owner: wantedOwner }: WantedGroup): Found | undefined {
  const { aEscKeys, aEscGroupKeys, aEscGroupUserKeys, CurrentUserKey } = page;
  const shown = positionOf(page.nAuxStage ?? -1, aEscKeys);
  const isPublished = key < 0 || (shown >= 0 && Number(aEscGroupUserKeys[shown]) !== CurrentUserKey);
  const group = Math.abs(key);
  const position = aEscGroupKeys.findIndex((each, at) => {
    if (Number(each) !== group) return false;
    const owner = Number(aEscGroupUserKeys[at]);
    return !isPublished || (wantedOwner === undefined ? owner !== CurrentUserKey : owner === wantedOwner);
  });
  return position < 0 ? undefined : { group, position, owner: aEscGroupUserKeys[position] };
}

/** None when the group isn't divided. Where all groups show, those of two people may share a key. */
function partsOf({ group, owner }: Found, isEvery: boolean): Key[] | undefined {
  const parts = listOf(group, page.aEscGroupKeys_SubGroupKeys);
  const [first] = (parts?.[0] !== undefined && listOf(parts[0], page.aEscSubGroup_Esc)) || [];
  if (!isEvery || first === undefined) return parts;
  const ownerOfParts = entryOf(first, page.aEscKeys, page.aEscGroupUserKeys);
  return Number(ownerOfParts) === Number(owner) ? parts : undefined;
}

function menuOf({ group, position }: Found, parts: readonly Key[]): MenuEntry {
  const { aEscGroupKeys, aEscKeys, aEscLigadosASubGrupos } = page;
  const others = aEscGroupKeys.findIndex((key, at) => at > position && Number(key) !== group);
  const dashboards = aEscKeys.slice(position, others < 0 ? undefined : others);
  const alone = dashboards.filter((key) => positionOf(key, aEscLigadosASubGrupos) < 0);
  const divided = parts.map((part) => ({
    title: withoutQuotes(entryOf(part, page.aEscSubGroupKeys, page.aEscSubGroupNames) ?? ''),
    entries: (listOf(part, page.aEscSubGroup_Esc) ?? []).map(rowOf),
  }));
  return { title: withoutQuotes(page.aEscGroupNames[position] ?? ''), entries: [...divided, ...alone.map(rowOf)] };
}

function rowOf(dashboard: Key): MenuEntry {
  const name = entryOf(dashboard, page.aEscKeys, page.aEscNames) ?? '';
  return choice(dashboard, withoutQuotes(specialcharstohtml(getMultLanFrase(name))));
}

/** What follows the key in the list that begins with it. */
function listOf(key: Key, lists: readonly Key[][] | undefined): Key[] | undefined {
  return lists?.find(([first]) => Number(first) === Number(key))?.slice(1);
}
