/** What the menus of both kinds of tables have in common. */
import { page } from '../../../../page';
import { choice, entriesIn, type MenuEntry, when } from '../../../common/menus/entries';
import '../../../common/texts/table';
import { isSet } from '../../../data/stageState/tableSettings';
import '../../../menus/rights';
import { typeIn } from '../../layout/components';
import { getAddMenu } from './addMenu';
import { getPropsMenu } from './properties/propertiesMenu';

/** The submenus in which columns are added to the table and its settings changed, as its toolbar has them too. */
export function tableSubmenus(component: string): MenuEntry[] {
  const type = typeIn(component);
  const keys: unknown[] = [];
  const labels: unknown[] = [''];
  const count = getAddMenu(keys, labels, 0, type, component);
  getPropsMenu(keys, labels, count, type, component, 'WDMenuTableProps');
  return entriesIn(keys, labels);
}

export function spreadsheetEntry(): MenuEntry[] {
  return when(isSet(page.bSeg_Excel), choice('Excel', page.ML[92]));
}
