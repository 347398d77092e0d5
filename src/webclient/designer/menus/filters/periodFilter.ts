import { page } from '../../../../page';
import { choice, type MenuEntry, SEPARATOR, when } from '../../../common/menus/entries';
import { getMultLanFrase } from '../../../common/values/phrases';
import { sameKey } from '../../../common/values/sameKey';
import '../../../common/texts/table';
import '../../../data/catalogue/periods';
import { ALL_PERIODS } from '../../../data/clickedValue';
import { isSet } from '../../../data/stageState/tableSettings';
import { propertiesOf } from '../../layout/components';
import { borderMenu } from '../component/border';
import { numberAt } from '../properties';
import { AS_FILTER, AS_TABLE, shownAsMenu } from './shownAs';

const FILTER = { periodType: 0, border: 1, showsRange: 4, shownAs: 5, showsTitle: 6 };

export function periodFilterMenu(component: string): MenuEntry[] {
  const { ML } = page;
  const filter = propertiesOf(component);
  const shownAs = numberAt(filter, FILTER.shownAs);
  const title = choice('ShowTitle', ML[899], isSet(filter[FILTER.showsTitle]));
  return [
    choice('ShowCalendar', ML[84]),
    { title: ML[83], entries: otherPeriodTypes(filter[FILTER.periodType] ?? ALL_PERIODS) },
    SEPARATOR,
    { title: ML[101], entries: [choice('Format', ML[78]), ...when(shownAs === AS_TABLE, title)] },
    ...when(shownAs === AS_FILTER, choice('ShowRange', ML[230], isSet(filter[FILTER.showsRange]))),
    shownAsMenu(shownAs),
    ...when(shownAs === AS_FILTER, borderMenu(component, FILTER.border)),
  ];
}

function otherPeriodTypes(own: unknown): MenuEntry[] {
  return page.gaPeriodKeys.flatMap((key, place) =>
    sameKey(key, own) ? [] : choice(`SetPeriodK_${key}`, getMultLanFrase(page.gaPeriodDescs[place] ?? '')),
  );
}
