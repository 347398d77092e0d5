/*
 * Builds the menu of a single value. Some entries depend on its state: filtering needs a filter,
 * synchronising a cube number above 0, and giving the chart to other cells a chart that is shown.
 */
import { page } from '../../../../page';
import { choice, type MenuEntry, numberedChoices, when } from '../../../common/menus/entries';
import '../../../common/texts/table';
import { PLACES } from '../../../common/components/componentSettings';
import { settingsOf } from '../../layout/components';
import { borderMenu } from '../component/border';
import { hasFilter, numberOf } from '../properties';

export function valueMenu(component: string): MenuEntry[] {
  const { ML } = page;
  const value = settingsOf(component, PLACES.value);
  return [
    choice('VarName', ML[74]),
    choice('ViewAlarm', ML[114], value.showsAlarms),
    ...when(hasFilter(component), choice('Filter', ML[108])),
    choice('CalcCell', ML[240], value.isCalculated),
    choice('UseFF', `${ML[819]} ${ML[756]}`, value.usesDueDate),
    ...when(numberOf(value.cube) > 0, choice('SYNC', `${ML[707]}...`)),
    { title: ML[713], entries: links(value.link) },
    choice('DynProps', ML[423]),
    choice('CellChart', ML[506], value.showsChart),
    ...when(value.showsChart ?? false, choice('GraphCells', `${ML[157]} ${ML.Cell}...`)),
    borderMenu(component, PLACES.value.border),
  ];
}

/** What the menu doesn't know counts as none. */
function links(link: unknown): MenuEntry[] {
  const { ML } = page;
  // The stored link is the position in this list, from 0: 3 is the dashboard. Another order would
  // change what stored links mean.
  const names = [ML[245], ML[46], ML[47], ML.Stage, ML[714]];
  // A stored 7 has no name and becomes 0, the entry for none. A link that was never stored is kept
  // apart: it goes on as NaN, not as 0.
  const isUnknown = link !== undefined && !names[Number(link)];
  return numberedChoices('CLINK', names, isUnknown ? 0 : Number(link));
}
