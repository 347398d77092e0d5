/**
 * The menu of a chart that the server has drawn as a picture, and for all charts that of "Save". What else a chart offers
 * opens from its toolbar (`hoverToolbars/actions/chartActions.ts`).
 */

import { page } from '../../../page';
import { fieldWithId, GetElementWithId } from '../../common/elements';
import { logCaught } from '../../common/log';
import { choice, type MenuEntry, openMenu } from '../../common/menus/entries';
import { isSet } from '../../common/values/flags';
import '../../common/texts/table';
import { chartKinds } from '../../data/catalogue/chartKinds';
import type { Key } from '../../data/catalogue/cubes';
import '../../data/stageState/userValues';
import { animationEntries, isAnimationShown } from './animation';
import { ChartMenu } from './chartChoices';
import { setChartOfMenu } from './chartOfMenu';
import { openAboveToolbar } from './openAboveToolbar';
import { savedVersionEntries } from './savedVersion';

const ICON = 'CHART_Menu_';

type Flag = boolean | number | string;

export function ShowChartMenu(event: MouseEvent, showsTable?: Flag, mayMove?: Flag, cube?: Key): void {
  if (page.gbExpress) return;
  const tableId = (event.target as Element).id.replace(ICON, '');
  setChartOfMenu(tableId);
  if (isAnimationShown(tableId)) {
    openMenu(event, animationEntries(), ChartMenu);
    return;
  }
  const { 102: explorer, 248: chart, 386: table, 440: configuration, 441: animation, 442: start } = page.ML;
  const isReady = Boolean(GetElementWithId(`CHART_${tableId}animation`)?.getAttribute('src'));
  const moving = [choice('animateConfig', configuration), ...(isReady ? [choice('animateStart', start)] : [])];
  const saving = savedVersionEntries(tableId);
  const entries: MenuEntry[] = [
    ...(isSet(showsTable) ? [choice(tableId, table)] : []),
    ...(page.bMenuExplorer ? [choice(String(cube ?? ''), explorer)] : []),
    { title: page.ML[100], entries: properties() },
    ...(isSet(mayMove ?? true) ? [{ title: animation, entries: moving }] : []),
    ...(saving.length > 0 ? [{ title: chart, entries: saving }] : []),
  ];
  openMenu(event, entries, ChartMenu);
}

function properties(): MenuEntry[] {
  const kinds = chartKinds.map(({ key, text }) => choice(`CHART,${key}`, page.ML[text] ?? ''));
  return [choice('-1', 'Wizard'), choice('efectos', 'Efectos'), { title: page.ML[260], entries: kinds }];
}

/** The element is the icon of the chart, whether the page has it or not. */
export function ShowChartSaveMenu(event: MouseEvent, iconId: string): void {
  try {
    const chartId = iconId.replace(ICON, '');
    setChartOfMenu(chartId);
    const tableId = fieldWithId(`${chartId}Menu`) ? chartId : chartId.replace('DTD', 'TD').replace('_CHART', '');
    openAboveToolbar(event, savedVersionEntries(tableId), ChartMenu);
  } catch (error) {
    logCaught('Error, function:ShowChartSaveMenu, ', error);
  }
}
