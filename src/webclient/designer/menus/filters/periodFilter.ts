/*
 * Builds the part of a period filter's menu that belongs to its type, from its stored settings and
 * the page's list of period types. The way the filter is shown decides which entries appear: range
 * and border for a filter, the title for a table, none of these for a single value.
 */
import { page } from '../../../../page';
import { choice, type MenuEntry, SEPARATOR, when } from '../../../common/menus/entries';
import { sameKey } from '../../../common/values/sameKey';
import { getMultLanFrase } from '../../../common/values/translatedNames';
import '../../../common/texts/table';
import '../../../data/catalogue/periods';
import { PLACES } from '../../../common/components/componentSettings';
import { ALL_PERIODS } from '../../../data/clickedValue';
import { settingsOf } from '../../layout/components';
import { borderMenu } from '../component/border';
import { numberOf } from '../properties';
import { AS_FILTER, AS_TABLE, shownAsMenu } from './shownAs';

export function periodFilterMenu(component: string): MenuEntry[] {
  const { ML } = page;
  const filter = settingsOf(component, PLACES.periodFilter);
  const shownAs = numberOf(filter.shownAs);
  const title = choice('ShowTitle', ML[899], filter.showsTitle);
  return [
    choice('ShowCalendar', ML[84]),
    { title: ML[83], entries: otherPeriodTypes(filter.periodType ?? ALL_PERIODS) },
    SEPARATOR,
    { title: ML[101], entries: [choice('Format', ML[78]), ...when(shownAs === AS_TABLE, title)] },
    ...when(shownAs === AS_FILTER, choice('ShowRange', ML[230], filter.showsRange)),
    shownAsMenu(shownAs),
    ...when(shownAs === AS_FILTER, borderMenu(component, PLACES.periodFilter.border)),
  ];
}

/**
 * Leaves out the type that the filter already has: with keys 2, 4 and 5 and the stored "4", only 2
 * and 5 remain. Names are found by position in the full list, so leaving one out shifts nothing.
 */
function otherPeriodTypes(own: unknown): MenuEntry[] {
  return page.gaPeriodKeys.flatMap((key, place) =>
    sameKey(key, own) ? [] : choice(`SetPeriodK_${key}`, getMultLanFrase(page.gaPeriodDescs[place] ?? '')),
  );
}
