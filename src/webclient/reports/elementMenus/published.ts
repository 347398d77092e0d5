/**
 * The menu of an element, and its parts for other menus: each is added at a place of their keys, and one further on of
 * their labels. Those that may add none, one or two entries tell the next free place.
 */
import type { MenuEntry } from '../../common/menus/entries';
import type { Key } from '../../data/catalogue/cubes';
import { append } from '../../designer/menus/table/entries';
import { editMenu } from './editMenu';
import { GetComponentMenu } from './elementMenu';
import { functionMenus } from './functionMenus';
import { displaySwitch } from './labelEntries';
import { orderMenus } from './orderMenus';
import { propertiesMenu } from './propertiesMenu';
import { adjustmentOfSeveral, alignmentOfSeveral } from './severalElements';
import { deleteEntry, filterEntry, groupBreakEntry, linkEntry } from './singleEntries';
import { addTotalMenu, totalMenu } from './totalMenus';

export const elementMenus = {
  GetAddTotalMenu: adding((type) => [addTotalMenu(type)]),
  GetAdjustmentMenu: adding(() => [adjustmentOfSeveral()]),
  GetAlignmentMenu: adding(() => [alignmentOfSeveral()]),
  GetComponentMenu,
  GetCutMenu: adding(() => [groupBreakEntry()]),
  GetEditMenu: adding((type) => [editMenu(type)]),
  GetFilterMenu: adding(() => [filterEntry()]),
  GetLinkerMenu: adding(() => [linkEntry()]),
  GetMiscMenu: adding(() => [deleteEntry()]),
  GetOthers: adding((type) => [displaySwitch(type)]),
  GetPropertiesMenu: adding((type, isForSeveral: boolean) => [propertiesMenu(type, isForSeveral)]),
  GetSeeDupMenu: adding(functionMenus),
  GetSortMenu: addingSome(orderMenus),
  GetTotalMenu: addingSome((_, bandKind: string) => totalMenu(bandKind)),
};

type Entries<More extends unknown[]> = (type: Key, ...more: More) => MenuEntry[];

function adding<More extends unknown[]>(entriesFor: Entries<More>) {
  const add = addingSome(entriesFor);
  return (...given: Parameters<typeof add>): void => void add(...given);
}

function addingSome<More extends unknown[]>(entriesFor: Entries<More>) {
  return (keys: unknown[], labels: unknown[], place: number, type: Key, ...more: More): number =>
    append(keys, labels, place, entriesFor(type, ...more));
}
