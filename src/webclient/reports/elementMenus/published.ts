/**
 * The menu of an element, and its parts for other menus: each is added at a place of their keys, and one further on of
 * their labels. The answer is the next free place.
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
  GetSortMenu: adding(orderMenus),
  GetTotalMenu: adding((_, bandKind: string) => totalMenu(bandKind)),
};

function adding<More extends unknown[]>(entriesFor: (type: Key, ...more: More) => MenuEntry[]) {
  return (keys: unknown[], labels: unknown[], place: number, type: Key, ...more: More): number =>
    append(keys, labels, place, entriesFor(type, ...more));
}
