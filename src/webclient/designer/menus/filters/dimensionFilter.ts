/*
 * Builds the part of a dimension filter's menu that belongs to its type, from the settings stored
 * for the component. How the filter is shown decides the end of the menu: the border and the
 * restored choice are offered only while it shows as a filter. The choice of elements and
 * dimensions needs a cube instead.
 */
import { page } from '../../../../page';
import { choice, type MenuEntry, numberedChoices, SEPARATOR, when } from '../../../common/menus/entries';
import '../../../common/texts/table';
import { PLACES } from '../../../common/components/componentSettings';
import { isSet } from '../../../data/stageState/tableSettings';
import { settingsOf } from '../../layout/components';
import { borderMenu } from '../component/border';
import { numberOf } from '../properties';
import { AS_FILTER, shownAsMenu } from './shownAs';

export function dimensionFilterMenu(component: string): MenuEntry[] {
  const { ML } = page;
  const filter = settingsOf(component, PLACES.dimensionFilter);
  const shownAs = numberOf(filter.shownAs);
  // With a hierarchy the filter begins anew, so the submenu for the restored element is left out.
  const hasTree = isSet(filter.hierarchy);
  return [
    choice('ABSearch', ML[711], filter.searchesNames),
    choice('One', `${ML[434]} (${ML[333]})`, filter.offersAll),
    ...when(filter.cube !== undefined, choice('ElemUtil', `${ML[964]} ${ML[604]}...`), {
      title: `${ML[157]} ${ML[121]}`,
      entries: [choice('DimTree', ML[127]), choice('DimTreeM', ML[680])],
    }),
    SEPARATOR,
    shownAsMenu(shownAs),
    ...when(shownAs === AS_FILTER, borderMenu(component, PLACES.dimensionFilter.border)),
    ...when(shownAs === AS_FILTER && !hasTree, restoredMenu(numberOf(filter.restored) || 0)),
  ];
}

/** What is chosen when the dashboard opens again. */
function restoredMenu(chosen: number): MenuEntry {
  const { ML } = page;
  // The chosen number is a position in this list: 2 marks the last element, and 0 marks the first
  // entry, for none.
  return { title: ML[51], entries: numberedChoices('FLElem', [ML[245], ML.FirstElem, ML.LastElem], chosen) };
}
