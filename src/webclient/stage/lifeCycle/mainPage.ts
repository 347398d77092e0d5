/** What a dashboard that starts does to the main page around it. */
import { page, type StagePage } from '../../../page';
import { call } from '../../common/attempt';
import { takeSwitchesAsTexts } from '../../common/values/flags';
import { parentPage } from '../../common/windows/parentPage';
import './thisStage';
import { PLACES } from '../../common/components/componentSettings';

declare module '../../../page' {
  interface PageState {
    /** 1: the list of dashboards has changed. */
    bReloadTree: number;
  }
}
page.bReloadTree ??= 0;
takeSwitchesAsTexts('bReloadTree');

/** Gives the page around this one its title. */
export function StageMO(): void {
  const main = parentPage();
  if (main && !page.bCompServer) main.document.title = document.title;
}

export function showInMainPage(): void {
  const main = parentPage();
  StageMO();
  if (page.bReloadTree === 1 && !page.bMaySincFilters) call(main, { refreshTree: [] });
  else call(main, { MainMarkStage: [] });
}

/** In the designer: the variables that formulas may use, and the grid that components snap to. */
export function takeDesignerSettings(): void {
  const stage = window as unknown as StagePage;
  const { INFO, SYNC } = stage.aCompsInfo ?? {};
  page.ccVariables = SYNC?.Variables ?? page.ccVariables;
  const gridStep = Number(INFO?.Stage?.[PLACES.stage.grid]);
  if (gridStep) stage.nRangeMoveResize = gridStep;
}

/**
 * Whether this page is a reply inside the dashboard that it brings up to date, or inside the check of it. In the app
 * such a page asks for no data.
 */
export function isInsideOwnStage(): boolean {
  const around = parentPage()?.location.href ?? '';
  return around.includes(`JOVREL_STAGE_${page.nAuxStage}.php`) || around.includes(`${page.repository}/checkstage.php`);
}
