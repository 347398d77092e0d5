import { page } from '../../../../page';
import { getID_Component } from '../../../common/components/designedIds';
import { choice, type MenuEntry, SEPARATOR, when } from '../../../common/menus/entries';
import '../../../common/texts/table';
import { isSet, type TableSetting, tableSetting } from '../../../data/stageState/tableSettings';
import '../../../maps/model/map';
import { PLACES } from '../../../common/components/componentSettings';
import { settingsOf } from '../../layout/components';
import { hasFilter } from '../properties';
import { spreadsheetEntry, tableSubmenus } from './commonEntries';

/** What a table can be drawn as: the effect of its map, and the name that people read. */
const DRAWINGS = {
  Chart: 'Chart',
  Grafo: 'Grafo',
  Wheel: 'Wheel',
  Tree: 'Tree',
  TreeMap: 'Tree Map',
  HeatMap: 'Heat Map',
  Venn: 'Venn',
};

export function pivotTableMenu(component: string): MenuEntry[] {
  const { ML } = page;
  const tableId = getID_Component(component);
  const table = settingsOf(component, PLACES.table);
  const has = (name: TableSetting) => isSet(tableSetting(tableId, name));
  return [
    ...when(has('hasChart'), choice('ShowHideTable', ML[386], has('isShown'))),
    ...when(hasFilter(component), choice('FilterTable', ML[108])),
    { title: ML[373], entries: drawings(drawingOf(tableId)) },
    choice('Name', ML[74]),
    choice('TemplateObj', ML[753], isSet(table.template)),
    ...spreadsheetEntry(),
    SEPARATOR,
    {
      title: ML[900],
      entries: [
        choice('TBCapturable', `${ML[123]} - ${ML[869]}`, has('takesTypedValues')),
        choice('TBSyncToCompsWithJS', ML[901], has('chartFollowsRow'), !table.drawsChart),
        ...when(has('chartFollowsRow'), choice('TBShowChartRowTotalWithJS', ML[904], has('chartShowsTotal'))),
      ],
    },
    SEPARATOR,
    ...tableSubmenus(component),
  ];
}

function drawings(chosen: string): MenuEntry[] {
  return Object.entries(DRAWINGS).map(([effect, name]) => {
    return choice(effect === 'Chart' ? 'ChartTable' : effect, name, effect === chosen);
  });
}

/** Empty where the table is not drawn at all. */
function drawingOf(tableId: string): string {
  const view = tableSetting(tableId, 'view');
  if (view) return page.oXylarMaps[String(view)]?.effect ?? 'Chart';
  return isSet(tableSetting(tableId, 'hasChart')) ? 'Chart' : '';
}
