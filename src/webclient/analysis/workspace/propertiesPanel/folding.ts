/** The open panel shows only a window, whose title has what folds the panel. Folded, it says what is in it. */
import { page } from '../../../../page';
import { progressBar } from '../../../../surroundings/ui/progressBar';
import type { Win, WindowSet } from '../../../../surroundings/ui/windows';
import { putFoldButton } from '../../../common/looks/foldButton';
import '../../../common/texts/table';
import '../../page/singlePageValues';

export function nameFoldedPanel(title?: string): void {
  const panel = page.cellEasProps;
  if (panel) panel.collapsedText = title ? `${page.ML[101]} - ${title}` : page.ML[101];
}

/** `title` is what the panel says when it is folded, if not what it says already. */
export function attachWinImgCollapse(windows: WindowSet, title?: string): void {
  for (const each of windows.all()) addFoldButton(each);
  if (title) nameFoldedPanel(title);
}

export function addFoldButton(shown: Win): void {
  page.aWinsIdLoaded.wizardEASOpen = 1;
  putFoldButton(shown, fold);
}

function fold(): void {
  if (progressBar.isRunning()) return;
  page.cellEasProps?.collapse();
  page.aWinsIdLoaded.wizardEASOpen = 0;
}
