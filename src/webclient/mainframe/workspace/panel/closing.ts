/** What happens when the panel closes: for another component, with the dashboard, or for another window. */
import { page } from '../../../../page';
import type { Win } from '../../../../surroundings/ui/windows';
import { closeDialogsOf, type PageWithDialogs } from '../../../common/dialogs/dialogsOfPage';
import { readablePage } from '../../../common/windows/otherPages';
import '../../../data/stageState/charts';
import { frameElement } from '../../mainPage/frames';
import { fitTabs, nameFoldedPanel } from './folding';

declare module '../../../../page' {
  interface PageState {
    /** The palette that the pages about charts begin with; 0 for the chart's own. */
    paletteForDynamicChartEditWiz: number;
  }
}
page.paletteForDynamicChartEditWiz ??= 0;

const NO_PALETTE = -1;

export function endPanel(closing: Win): void {
  const hosted = readablePage(closing.frame?.contentWindow) as PageWithDialogs | undefined;
  if (hosted?.MainFilter) closeDialogsOf(hosted);
  const { backColorPalette: chosen = NO_PALETTE } = page;
  page.paletteForDynamicChartEditWiz = chosen === NO_PALETTE ? 0 : chosen;
  page.backColorPalette = NO_PALETTE;
  page.sWDComp = '';
  const { ly_properties: panel } = page;
  if (panel) {
    panel.bCollapsed = panel.isCollapsed(); // it opens as people left it
    nameFoldedPanel();
    panel.header = true;
    panel.collapse();
    panel.arrow = false;
  }
  closing.isLoaded = false;
  fitTabs();
  // Who has pressed a button elsewhere goes on from there.
  const { activeElement } = document;
  const isLeft = activeElement === document.body || closing.titleElement.parentElement?.contains(activeElement);
  if (isLeft) frameElement('mainFrame')?.contentWindow?.focus();
}
