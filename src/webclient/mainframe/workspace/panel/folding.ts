/** The panel folds to a bar that says what is in it, and leaves the dashboard its room. */
import { page } from '../../../../page';
import type { WindowSet } from '../../../../surroundings/ui/windows';
import { putFoldButton } from '../../../common/looks/foldButton';
import { isInWorkspace } from '../../../common/pageKind';
import '../../../common/texts/table';
import '../../mainPage/explorerPanel';
import { frameElement } from '../../mainPage/frames';
import '../../mainPage/layoutParts';
import { takeSwitchesAsTexts } from '../../../common/values/flags';

declare module '../../../../page' {
  interface PageState {
    /** People can fold the panel. */
    bAllowPanelCollapse: boolean;
  }
}
page.bAllowPanelCollapse ??= true;
takeSwitchesAsTexts('bAllowPanelCollapse');

/** `title`: what the folded panel says, if not the title of its window, which changes with the name of what it is about. */
export function attachWinImgCollapse(windows: WindowSet, title?: string): void {
  for (const shown of windows.all()) putFoldButton(shown, () => fold(title || shown.title));
}

export function nameFoldedPanel(title?: string): void {
  const { ly_properties: panel, ML } = page;
  if (panel) panel.collapsedText = title ? `${ML[101]} - ${title}` : ML[101];
}

/** The tabs over the dashboard are as wide as it is. */
export function fitTabs(): void {
  if (isInWorkspace()) page.objFormTabs?.fit();
}

function fold(title: string): void {
  const { ly_properties: panel, bAllowPanelCollapse } = page;
  if (!panel || !bAllowPanelCollapse) return;
  nameFoldedPanel(title);
  Object.assign(panel, { header: true, arrow: true });
  panel.collapse();
  fitTabs();
  frameElement('mainFrame')?.contentWindow?.focus();
}
