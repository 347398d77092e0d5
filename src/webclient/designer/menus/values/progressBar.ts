import { page } from '../../../../page';
import { choice, type MenuEntry, SEPARATOR, when } from '../../../common/menus/entries';
import '../../../common/texts/table';
import { isSet } from '../../../data/stageState/tableSettings';
import { propertiesOf } from '../../layout/components';
import { borderMenu } from '../component/border';
import { hasFilter } from '../properties';

const BAR = { showsText: 0, showsDecimals: 1, isProgress: 2, border: 3, isHorizontal: 4, name: 9 };
/** Where the names of its two indicators stand. */
const INDICATORS = [7, 8];

export function progressBarMenu(component: string): MenuEntry[] {
  const { ML } = page;
  const bar = propertiesOf(component);
  const isFiltered = INDICATORS.some((_, place) => hasFilter(`${component}_${place + 1}`));
  return [
    choice('SHOWTEXT', ML[708], isSet(bar[BAR.showsText])),
    choice('SHOWDEC', ML[652], isSet(bar[BAR.showsDecimals])),
    choice('SHOWIMP', ML[653], isSet(bar[BAR.isProgress])),
    choice('Horizontal', ML[243], isSet(bar[BAR.isHorizontal])),
    ...INDICATORS.map((name, place) => indicatorMenu(component, place + 1, bar[name])),
    borderMenu(component, BAR.border),
    choice('Name', ML[767], isSet(bar[BAR.name])),
    ...when(isFiltered, SEPARATOR, choice('DELINDS', ML[709])),
  ];
}

function indicatorMenu(component: string, number: number, name: unknown): MenuEntry {
  const { ML } = page;
  const isFiltered = hasFilter(`${component}_${number}`);
  return {
    title: `${ML[95]} ${number}${isFiltered ? `.- ${name ?? ''}` : ''}`,
    entries: [
      ...when(isFiltered, choice(`Filter${number}`, ML[108])),
      choice(`IMAGE_SEL${number}`, ML[361]),
      choice(`COLOR${number}`, ML[259]),
    ],
  };
}
