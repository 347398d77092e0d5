import { page } from '../../../../page';
import { choice, type MenuEntry, SEPARATOR, when } from '../../../common/menus/entries';
import '../../../common/texts/table';
import { PLACES } from '../../../common/components/componentSettings';
import { isSet } from '../../../data/stageState/tableSettings';
import { settingsOf } from '../../layout/components';
import { spreadsheetEntry, tableSubmenus } from './commonEntries';

export function chronologicalTableMenu(component: string): MenuEntry[] {
  const { ML } = page;
  const table = settingsOf(component, PLACES.table);
  return [
    choice('ChartTable', ML[373], table.drawsChart),
    ...spreadsheetEntry(),
    choice('Name', ML[74]),
    SEPARATOR,
    ...tableSubmenus(component),
    ...when(isSet(table.hiddenColumns), choice('ShowHiddenCols', ML[313])),
    ...when(isSet(table.hiddenRows), choice('ShowHiddenRows', ML[775])),
  ];
}
