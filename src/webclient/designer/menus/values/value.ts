import { page } from '../../../../page';
import { choice, type MenuEntry, numberedChoices, when } from '../../../common/menus/entries';
import '../../../common/texts/table';
import { isSet } from '../../../data/stageState/tableSettings';
import { propertiesOf } from '../../layout/components';
import { borderMenu } from '../component/border';
import { hasFilter, numberAt } from '../properties';

const VALUE = { showsAlarms: 0, border: 4, isCalculated: 6, usesDueDate: 7, link: 8, cube: 9, showsChart: 10 };

export function valueMenu(component: string): MenuEntry[] {
  const { ML } = page;
  const value = propertiesOf(component);
  const showsChart = isSet(value[VALUE.showsChart]);
  return [
    choice('VarName', ML[74]),
    choice('ViewAlarm', ML[114], isSet(value[VALUE.showsAlarms])),
    ...when(hasFilter(component), choice('Filter', ML[108])),
    choice('CalcCell', ML[240], isSet(value[VALUE.isCalculated])),
    choice('UseFF', `${ML[819]} ${ML[756]}`, isSet(value[VALUE.usesDueDate])),
    ...when(numberAt(value, VALUE.cube) > 0, choice('SYNC', `${ML[707]}...`)),
    { title: ML[713], entries: links(value[VALUE.link]) },
    choice('DynProps', ML[423]),
    choice('CellChart', ML[506], showsChart),
    ...when(showsChart, choice('GraphCells', `${ML[157]} ${ML.Cell}...`)),
    borderMenu(component, VALUE.border),
  ];
}

/** What the menu doesn't know counts as none. */
function links(link: unknown): MenuEntry[] {
  const { ML } = page;
  const names = [ML[245], ML[46], ML[47], ML.Stage, ML[714]];
  const isUnknown = link !== undefined && !names[Number(link)];
  return numberedChoices('CLINK', names, isUnknown ? 0 : Number(link));
}
