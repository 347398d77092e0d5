/*
 * Builds the menu of a progress bar: what it shows, a group for each of its two indicators, its
 * border and its name. Whether an indicator is in use is decided by its filter, stored under the
 * bar's id and 1 or 2, and not by its name.
 */
import { page } from '../../../../page';
import { choice, type MenuEntry, SEPARATOR, when } from '../../../common/menus/entries';
import '../../../common/texts/table';
import { PLACES } from '../../../common/components/componentSettings';
import { isSet } from '../../../data/stageState/tableSettings';
import { settingsOf } from '../../layout/components';
import { borderMenu } from '../component/border';
import { hasFilter } from '../properties';

export function progressBarMenu(component: string): MenuEntry[] {
  const { ML } = page;
  const bar = settingsOf(component, PLACES.progressBar);
  // One filtered indicator is enough to offer the entry that deletes them, with its separator.
  const isFiltered = [1, 2].some((number) => hasFilter(`${component}_${number}`));
  return [
    choice('SHOWTEXT', ML[708], bar.showsText),
    choice('SHOWDEC', ML[652], bar.showsDecimals),
    choice('SHOWIMP', ML[653], bar.isProgress),
    choice('Horizontal', ML[243], bar.isHorizontal),
    indicatorMenu(component, 1, bar.indicator1),
    indicatorMenu(component, 2, bar.indicator2),
    borderMenu(component, PLACES.progressBar.border),
    choice('Name', ML[767], isSet(bar.name)),
    ...when(isFiltered, SEPARATOR, choice('DELINDS', ML[709])),
  ];
}

function indicatorMenu(component: string, number: number, name: unknown): MenuEntry {
  const { ML } = page;
  const isFiltered = hasFilter(`${component}_${number}`);
  // A stored name shows only while the indicator has a filter, because an old name can still be
  // stored without one. With a filter the title is like "Indicator 2.- Sales"; without one it is
  // "Indicator 1". Image and colour can be chosen either way.
  return {
    title: `${ML[95]} ${number}${isFiltered ? `.- ${name ?? ''}` : ''}`,
    entries: [
      ...when(isFiltered, choice(`Filter${number}`, ML[108])),
      choice(`IMAGE_SEL${number}`, ML[361]),
      choice(`COLOR${number}`, ML[259]),
    ],
  };
}
