/** The button that leads from the table to the chart, whose kind its menu asks for, and back. */

import { page } from '../../../page';
import { choice, openMenu, SEPARATOR } from '../../common/menus/entries';
import { isSet } from '../../common/values/flags';
import '../../common/texts/table';
import { chartKinds } from '../../data/catalogue/chartKinds';
import '../../table/painting/tableOrChart';
import { placeOf } from '../menus/belowToolbar';
import { frameSet } from '../page/frameSet';
import '../page/sharedValues';
import { EASParams, FOR_TABLES } from '../requests/sameWindow';

const CHART = 'CHART,';

export function ShowTableGrap(press?: MouseEvent | null): void {
  if (!page.bLoading || isSet(frameSet()?.bAsReport)) return;
  if (page.bGraphEASVisible && page.DestPage !== FOR_TABLES) {
    ToolBarAction('ShowTable');
    return;
  }
  const kinds = chartKinds.map(({ key, text }) => choice(CHART + key, page.ML[text] ?? ''));
  openMenu(press, [choice('ShowTable', page.ML[455]), SEPARATOR, ...kinds], ToolBarAction, ...placeOf(press));
}

/** What the person has chosen in that menu. While the table shows, its own word draws the chart as it was last. */
export function ToolBarAction(choice: unknown): void {
  const key = String(choice);
  if (key.startsWith(CHART)) EASParams('CHARTGallery', key.slice(CHART.length));
  else if (key === 'ShowTable') EASParams('ShowTable', '');
}
