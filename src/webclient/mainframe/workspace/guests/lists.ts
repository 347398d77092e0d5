/** Whom the dashboard is given to: the people and the groups there are, and beside them those who are invited. */
import { page } from '../../../../page';
import type { PickList } from '../../../../surroundings/ui/pickList';
import type { TwoLists, TwoListsOptions } from '../../../../surroundings/ui/twoLists';
import { ui } from '../../../../surroundings/ui/ui';
import { sameKey } from '../../../common/values/sameKey';
import '../../../common/pageContext';
import '../../../common/texts/table';
import type { Key } from '../../../data/catalogue/cubes';
import { usersOfPage } from '../../../data/catalogue/users';
import '../../mainPage/layoutParts';
import '../panel/tabs';
import { doUpdateProcessRequest, type GuestKind, type Invited, invitedTo } from './saving';

declare module '../../../../page' {
  interface PageState {
    /** The names of all groups of people. */
    aRolUser?: Readonly<Record<Key, string>>;
  }
}

type Named = readonly [key: string, name: string];

interface Guests {
  tab: string;
  kind: GuestKind;
  /** The element of the page that the lists stand in. */
  host: string;
  all: readonly Named[];
  lists: TwoListsOptions;
}

export function doDrawUsersAssoc(): void {
  if (page.objUsersForm) return;
  const { 146: column, 233: search, available_users, invited_users } = page.ML;
  const available = { id: 'grdAvailUsers', searchId: 'txtSearchAvailUser', buttonId: 'btnAssocUser' };
  const chosen = { id: 'grdAssocUsers', searchId: 'txtSearchAssocUser', buttonId: 'btnRemoveUser' };
  page.objUsersForm = draw({
    tab: 'users',
    kind: 'publish_users',
    host: 'divInviteUsers',
    all: otherPeople(),
    lists: {
      available: { ...available, column, sideId: 'fldsAvailUsers', title: available_users },
      chosen: { ...chosen, column, sideId: 'fldsAssocUsers', title: invited_users },
      search,
    },
  });
}

export function doDrawUserGroupsAssoc(): void {
  if (page.objUserGroupsForm) return;
  const { 307: column, 233: search, available_groups, invited_groups } = page.ML;
  const available = { id: 'grdAvailGroups', searchId: 'txtSearchAvailGroup', buttonId: 'btnAssocGroup' };
  const chosen = { id: 'grdAssocGroups', searchId: 'txtSearchAssocGroup', buttonId: 'btnRemoveGroup' };
  const all = Object.entries(page.aRolUser ?? {});
  page.objUserGroupsForm = draw({
    tab: 'usergroups',
    kind: 'publish_rol',
    host: 'divInviteGroups',
    all,
    lists: {
      available: { ...available, column, sideId: 'fldsAvailGroups', title: available_groups },
      chosen: { ...chosen, column, sideId: 'fldsAssocGroups', title: invited_groups },
      search,
    },
  });
}

/** Everybody but the author. */
function otherPeople(): Named[] {
  const { CurrentUserKey, gbQTM_WMode: isHosted } = page;
  return usersOfPage().flatMap(([key, name]): Named[] => {
    const isLeftOut = sameKey(key, CurrentUserKey) || (isHosted && Number(key) === 0);
    return isLeftOut ? [] : [[String(key), name]];
  });
}

function draw({ tab, kind, host, all, lists: options }: Guests): TwoLists | null {
  const place = page.objFormTabs?.cells(tab);
  if (!place) return null;
  const holder = copyOfHost(host);
  place.mount(holder);
  const lists = ui.twoLists((holder.firstElementChild as HTMLElement | null) ?? holder, options);
  const { available, chosen } = lists;
  const names = new Map(all);
  const sorted = all.toSorted(([, one], [, other]) => one.localeCompare(other));
  const fill = () => {
    const invited: Invited = invitedTo(kind) ?? {};
    for (const list of [available, chosen]) list.clear();
    for (const [key, name] of sorted) (invited[key] ? chosen : available).add(key, name);
  };
  fill();
  const move = (keys: readonly string[], from: PickList, to: PickList) => {
    for (const key of keys) {
      from.remove(key);
      to.add(key, names.get(key) ?? '');
    }
    doUpdateProcessRequest(kind, chosen, fill); // nobody is to look invited who isn't
  };
  lists.on('choose', (keys) => move(keys, available, chosen));
  lists.on('remove', (keys) => move(keys, chosen, available));
  return lists;
}

/** The page's own element stays as it is, for the next dashboard. */
function copyOfHost(name: string): HTMLElement {
  const host = document.getElementById(`${name}Parent`);
  const copy = (host?.cloneNode(true) ?? document.createElement('div')) as HTMLElement;
  copy.id = `${name}ParentCloned`;
  copy.hidden = false;
  if (copy.firstElementChild) copy.firstElementChild.id = `${name}Cloned`;
  return copy;
}
