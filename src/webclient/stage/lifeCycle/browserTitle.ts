/** The browser's tab gets the title of the dashboard that starts, and the explorer marks that dashboard. */
import { page } from '../../../page';
import { call } from '../../common/attempt';
import { takeSwitchesAsTexts } from '../../common/values/flags';
import { parentPage } from '../../common/windows/parentPage';
import './thisStage';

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
