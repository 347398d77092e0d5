import { page } from '../../../../page';
import { getID_Component } from '../../../common/components/designedIds';
import { choice, type MenuEntry, when } from '../../../common/menus/entries';
import '../../../common/texts/table';
import { tableSetting } from '../../../data/stageState/tableSettings';
import { getMapReg_TableID } from '../../maps/feedingTable';

/** A map can be fed by a table, which shows unless somebody has hidden it. */
export function mapMenu(component: string): MenuEntry[] {
  const { ML } = page;
  const table = getMapReg_TableID(component);
  const isHidden = Number(tableSetting(getID_Component(table), 'isShown') ?? 1) === 0;
  return [choice('WIZARD_Map', ML[101]), ...when(table, choice('ShowHideTable', ML[386], !isHidden))];
}
