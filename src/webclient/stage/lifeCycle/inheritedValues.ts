/** What a dashboard takes over from the main page around it, or from the dashboard that opened it. */
import { type MainPage, type PageState, page, type StagePage } from '../../../page';
import { isDesigning } from '../../common/pageKind';
import { copy } from '../../common/values/deepCopy';
import { isSet, takeSwitchesAsTexts } from '../../common/values/flags';
import { parentPage } from '../../common/windows/parentPage';
import '../../data/catalogue/dashboards';
import './thisStage';

declare module '../../../page' {
  interface PageState {
    /** Other dashboards may open in windows of their own. */
    bMultipleWindows: boolean | 0 | 1;
    /** Reports and favourites can't be edited. */
    ucfDISABLE_REPORT_EDITION: boolean;
    ucfDISABLE_FAV_EDITION: boolean;
    /** People may draw, change and delete geofences on maps. */
    ucfCERCAS_EDITION: boolean;
  }
}
page.bMultipleWindows ??= false;
page.ucfDISABLE_REPORT_EDITION ??= false;
page.ucfDISABLE_FAV_EDITION ??= false;
page.ucfCERCAS_EDITION ??= false;
takeSwitchesAsTexts('bMultipleWindows', 'ucfDISABLE_REPORT_EDITION', 'ucfDISABLE_FAV_EDITION', 'ucfCERCAS_EDITION');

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
  page.bMultipleWindows = isSet(around.bMultipleWindows);
  page.ucfDISABLE_REPORT_EDITION = isSet(around.ucfDISABLE_REPORT_EDITION);
  page.ucfDISABLE_FAV_EDITION = isSet(around.ucfDISABLE_FAV_EDITION);
  page.ucfCERCAS_EDITION = isSet(around.ucfCERCAS_EDITION);
  if (window.parent !== window) return;
  try {
    page.bMultipleWindows = isSet((window.opener as MainPage | null)?.bMultipleWindows ?? page.bMultipleWindows);
  } catch {
    // another site opened this window
  }
}

/** Takes over the lists of dashboards; after a change in the designer it is this page that has the newer ones. */
export function setParentDashVars(holder: Partial<PageState> | undefined = parentPage()): void {
  const pairs = DASHBOARD_LISTS.flatMap((name) => {
    const theirs = holder?.[name];
    return theirs ? [{ own: page[name], theirs }] : [];
  });
  if (pairs.length < DASHBOARD_LISTS.length) return;
  const isNewer = isDesigning() && (window as unknown as StagePage).bTreeReload;
  for (const { own, theirs } of pairs) {
    if (isNewer) copy(own, theirs);
    else copy(theirs, own);
  }
}
