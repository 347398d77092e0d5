/** What a dashboard takes over from the main page around it, or from the dashboard that opened it. */
import { type MainPage, page } from '../../../page';
import { copy } from '../../common/deepCopy';
import { parentPage } from '../../common/parentPage';
import './thisStage';

declare module '../../../page' {
  interface PageState {
    /** Other dashboards may open in windows of their own. */
    bMultipleWindows: boolean;
    /** Reports and favourites can't be edited. */
    ucfDISABLE_REPORT_EDITION: boolean;
    ucfDISABLE_FAV_EDITION: boolean;
  }
}
page.bMultipleWindows ??= false;
page.ucfDISABLE_REPORT_EDITION ??= false;
page.ucfDISABLE_FAV_EDITION ??= false;

/** The lists of all dashboards, which run in parallel. */
const DASHBOARD_LISTS = [
  'aEscKeys',
  'aEscGroupKeys',
  'aEscGroupUserKeys',
  'aEscNames',
  'aEscGroupNames',
  'aEscTypes',
] as const;

export function LoadVarsStage(): void {
  const around = parentPage();
  if (!around) return;
  page.bMultipleWindows = Boolean(around.bMultipleWindows);
  page.ucfDISABLE_REPORT_EDITION = Boolean(around.ucfDISABLE_REPORT_EDITION);
  page.ucfDISABLE_FAV_EDITION = Boolean(around.ucfDISABLE_FAV_EDITION);
  if (window.parent !== window) return;
  try {
    page.bMultipleWindows = (window.opener as MainPage | null)?.bMultipleWindows ?? page.bMultipleWindows;
  } catch {
    // another site opened this window
  }
}

/** Takes over the lists of dashboards; after a change in the designer it is this page that has the newer ones. */
export function setParentDashVars(holder: object | null | undefined = parentPage()): void {
  const listOf = (owner: object, name: string): object | null | undefined => Reflect.get(owner, name);
  if (!holder || DASHBOARD_LISTS.some((name) => !listOf(holder, name))) return;
  const isNewer = page.bDesigner && Boolean(Reflect.get(window, 'bTreeReload'));
  const [source, target] = isNewer ? [window, holder] : [holder, window];
  for (const name of DASHBOARD_LISTS) {
    if (!listOf(target, name)) Reflect.set(target, name, []);
    copy(listOf(source, name) ?? [], listOf(target, name) ?? []);
  }
}
