/** A link to a group of dashboards: a menu offers these, and the chosen one opens. */
import { page } from '../../../page';
import { MoveToStage } from '../../common/actions/drillDown';
import { openMenu } from '../../common/menus/entries';
import type { Key } from '../../data/catalogue/cubes';
import { groupsInOrder } from './groups';
import { ShowTreeScsMenu_SubGrupos } from './subGroups';

export function ShowTreeScsMenu(wanted: Key, event: Event): void {
  if (page.aEscGroupKeys_SubGroupKeys?.length && ShowTreeScsMenu_SubGrupos(wanted, event)) return;
  const groups = groupsInOrder(wanted);
  const [only, another] = groups;
  openMenu(event, only && !another ? only.entries : groups, MoveToStage);
}
