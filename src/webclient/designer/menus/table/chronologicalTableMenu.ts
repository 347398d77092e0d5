import { page } from '../../../../page';
import { choice, type MenuEntry, SEPARATOR, when } from '../../../common/menus/entries';
import '../../../common/texts/table';
import { isSet } from '../../../data/stageState/tableSettings';
import { propertiesOf } from '../../layout/components';
import { spreadsheetEntry, tableSubmenus } from './commonEntries';

const TABLE = { drawsChart: 0, hiddenColumns: 3, hiddenRows: 4 };

export function chronologicalTableMenu(component: string): MenuEntry[] {
  const { ML } = page;
  const table = propertiesOf(component);
  return [
    choice('ChartTable', ML[373], isSet(table[TABLE.drawsChart])),
    ...spreadsheetEntry(),
    choice('Name', ML[74]),
    SEPARATOR,
    ...tableSubmenus(component),
    ...when(isSet(table[TABLE.hiddenColumns]), choice('ShowHiddenCols', ML[313])),
    ...when(isSet(table[TABLE.hiddenRows]), choice('ShowHiddenRows', ML[775])),
  ];
}
