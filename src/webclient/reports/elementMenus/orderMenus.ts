/** Sorts the rows of a section, or its groups, by this element. */
import { page } from '../../../page';
import { type MenuEntry, when } from '../../common/menus/entries';
import '../../common/texts/table';
import type { Key } from '../../data/catalogue/cubes';
import { withIcon } from '../../data/catalogue/dimensionMenus/groupedEntries';
import { entry } from '../../designer/menus/table/entries';
import { currentSort } from '../choices/order';
import { isOneOf } from '../elementTypes';
import { isOfCube } from '../sectionData';
import { elementOfMenu } from './target';

export function orderMenus(type: Key): MenuEntry[] {
  const { ML } = page;
  const { section } = elementOfMenu();
  const sort = currentSort(elementOfMenu());
  const [, , descending, byKey] = sort ?? [];
  const current = sort && `ORDER,${byKey === '1' ? 1 : 0},${descending === '1' ? 1 : 0}`;
  const order = (key: string, name: string, icon: string) => entry(key, name, icon, key === current);
  const byName = [
    order('ORDER,0,0', ML[280], 'Column-OrderAsc.gif'),
    order('ORDER,0,1', ML[281], 'Column-OrderDes.gif'),
  ];
  const byKeys = [
    order('ORDER,1,0', ML[280], 'Column-OrderByKey-Asc.gif'),
    order('ORDER,1,1', ML[281], 'Column-OrderByKey-Des.gif'),
  ];
  const hasKeys = isOneOf(type, 'RepDimension') && section && isOfCube(section);
  return [
    { title: withIcon(ML[279], 'order.gif'), entries: byName },
    ...when(hasKeys, { title: withIcon(ML[282], 'order_bykey.gif'), entries: byKeys }),
  ];
}
