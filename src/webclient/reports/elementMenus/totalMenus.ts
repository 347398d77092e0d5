/** How a total is formed, and where an element gets one. */
import { page } from '../../../page';
import { choice, type MenuEntry, when } from '../../common/menus/entries';
import { sameKey } from '../../common/values/sameKey';
import '../../common/texts/table';
import type { Key } from '../../data/catalogue/cubes';
import { withIcon } from '../../data/catalogue/dimensionMenus/groupedEntries';
import { entry } from '../../designer/menus/table/entries';
import { sectionOfMenu } from '../../menus/columnDialogs/reportPage';
import { isOneOf } from '../elementTypes';
import { isQueried } from '../sectionData';
import { elementOfMenu } from './target';

/** The bands that stand for several rows. */
const SUMMING_BANDS = ['before', 'header', 'after', 'footer', 'ReportSummary'];

/** None where there is nothing to choose from. */
export function totalMenu(bandKind: string): MenuEntry[] {
  const { ML } = page;
  const section = sectionOfMenu();
  const ofRows = SUMMING_BANDS.includes(bandKind);
  const total = (type: number, text: string, icon: string) =>
    entry(`TOT,${type}`, text, icon, sameKey(type, elementOfMenu().node.Rep_TotalType));
  const entries = [
    ...when(!section || !isQueried(section), total(0, ML[448], 'Column-TotalQuery.gif')),
    ...when(
      ofRows,
      total(1, ML[129], 'Column-TotalAverage.gif'),
      total(2, ML[130], 'Column-TotalMax.gif'),
      total(3, ML[131], 'Column-TotalMin.gif'),
      total(4, ML[366], 'Column-TotalSum.gif'),
    ),
  ];
  return when(entries.length > 0, { title: withIcon(ML[106], 'toolbar_total_chico.gif'), entries });
}

/** Around each group of rows, and below all. */
export function addTotalMenu(type: Key): MenuEntry {
  const { ML } = page;
  const groups = (sectionOfMenu()?.arrCuts ?? []).flatMap((groupBreak) => groupBreak?.oCut ?? []);
  const aroundGroups = groups.map(({ id, cubename }) => ({
    title: `${ML[605]} : ${cubename}`,
    entries: [choice(`TTL,ADD,before,${id}`, ML[608]), choice(`TTL,ADD,after,${id}`, ML[609])],
  }));
  const entries = [...when(!isOneOf(type, 'RepCalculated'), ...aroundGroups), choice('TTL,ADD,Summary', ML[582])];
  return { title: withIcon(ML[612], 'add_total.gif'), entries };
}
