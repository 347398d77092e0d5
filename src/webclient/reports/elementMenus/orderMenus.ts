/** By which element the rows of a section, or those of its groups, are sorted. */
import { page } from '../../../page';
import { type MenuEntry, when } from '../../common/menus/entries';
import '../../common/texts/table';
import type { Key } from '../../data/catalogue/cubes';
import { withIcon } from '../../data/catalogue/dimensionMenus/groupedEntries';
import { entry } from '../../designer/menus/table/entries';
import { isOfCube, isOneOf, menuTarget } from './target';

interface Order {
  isByKey: boolean;
  isDescending: boolean;
}

export function orderMenus(type: Key): MenuEntry[] {
  const { ML } = page;
  const { section } = menuTarget();
  const order = currentOrder();
  const isTicked = (isByKey: boolean, isDescending: boolean) =>
    order?.isByKey === isByKey && order.isDescending === isDescending;
  const byName = [
    entry('ORDER,0,0', ML[280], 'Column-OrderAsc.gif', isTicked(false, false)),
    entry('ORDER,0,1', ML[281], 'Column-OrderDes.gif', isTicked(false, true)),
  ];
  const byKey = [
    entry('ORDER,1,0', ML[280], 'Column-OrderByKey-Asc.gif', isTicked(true, false)),
    entry('ORDER,1,1', ML[281], 'Column-OrderByKey-Des.gif', isTicked(true, true)),
  ];
  const hasKeys = isOneOf(type, 'RepDimension') && section && isOfCube(section);
  return [
    { title: withIcon(ML[279], 'order.gif'), entries: byName },
    ...when(hasKeys, { title: withIcon(ML[282], 'order_bykey.gif'), entries: byKey }),
  ];
}

/** None where another element sorts these rows. */
function currentOrder(): Order | undefined {
  const { node, section, band } = menuTarget();
  if (!section) return undefined;
  const { nIdOrder, bOrderDesc, bOrderByKey } = section.divSection;
  const scope = band?.divPart?.getAttribute('cutId') || 'body';
  for (const sort of nIdOrder.split('_XWSepSortSubSec_')) {
    const [sorted, id, descending, byKey] = sort.split('_XWSepSSS_');
    // Older reports name only the element that sorts the body.
    if (id === undefined && scope === 'body')
      return nIdOrder === node.Rep_id ? { isByKey: bOrderByKey, isDescending: bOrderDesc } : undefined;
    if (sorted === scope)
      return id === node.Rep_id ? { isByKey: byKey === '1', isDescending: descending === '1' } : undefined;
  }
  return undefined;
}
