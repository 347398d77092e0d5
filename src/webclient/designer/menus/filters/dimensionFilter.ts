import { page } from '../../../../page';
import { choice, type MenuEntry, numberedChoices, SEPARATOR, when } from '../../../common/menus/entries';
import '../../../common/texts/table';
import { isSet } from '../../../data/stageState/tableSettings';
import { propertiesOf } from '../../layout/components';
import { borderMenu } from '../component/border';
import { numberAt } from '../properties';
import { AS_FILTER, shownAsMenu } from './shownAs';

const FILTER = { searchesNames: 0, offersAll: 1, border: 2, shownAs: 3, otherDimensions: 4, cube: 5, restored: 7 };

export function dimensionFilterMenu(component: string): MenuEntry[] {
  const { ML } = page;
  const filter = propertiesOf(component);
  const shownAs = numberAt(filter, FILTER.shownAs);
  const hasTree = isSet(filter[FILTER.otherDimensions]);
  return [
    choice('ABSearch', ML[711], isSet(filter[FILTER.searchesNames])),
    choice('One', `${ML[434]} (${ML[333]})`, isSet(filter[FILTER.offersAll])),
    ...when(filter[FILTER.cube] !== undefined, choice('ElemUtil', `${ML[964]} ${ML[604]}...`), {
      title: `${ML[157]} ${ML[121]}`,
      entries: [choice('DimTree', ML[127]), choice('DimTreeM', ML[680])],
    }),
    SEPARATOR,
    shownAsMenu(shownAs),
    ...when(shownAs === AS_FILTER, borderMenu(component, FILTER.border)),
    ...when(shownAs === AS_FILTER && !hasTree, restoredMenu(numberAt(filter, FILTER.restored) || 0)),
  ];
}

/** What is chosen when the dashboard opens again. */
function restoredMenu(chosen: number): MenuEntry {
  const { ML } = page;
  return { title: ML[51], entries: numberedChoices('FLElem', [ML[245], ML.FirstElem, ML.LastElem], chosen) };
}
