/** Buttons of the bar above the analysis leave it when they are dropped on the tree. */
import { page, type StagePage } from '../../../page';
import { readablePage } from '../../common/windows/otherPages';
import '../../common/texts/table';
import { canLeave, removeToolbarButton, takeToolbarButton } from '../../mainframe/tree/around/toolbarButtons';
import '../../mainframe/tree/widget/tree';
import { analysis, frames } from '../toolbar/pagesAround';

/** For drags of the browser's own. 0: a button is over the tree, 1: it is dropped there. */
export function hDD_EAS_TB(mode: 0 | 1): void {
  takeToolbarButton(mode, { toolbar: ownButtons(), titled: frames, shown: readablePage(analysis() as Window) });
}

/** Drags of the page of frames end here, too. While a button is over the tree, the window's title says what a drop does. */
export function takeDrops(): void {
  const around = frames;
  const area = page.jovrelTrees[0]?.div;
  if (!around || !area) return;
  const drop = (_event: unknown, isLetGo: boolean, value: string) => {
    const toolbar = ownButtons();
    if (!toolbar?.bDeleteEAS) return;
    if (isLetGo) removeToolbarButton(toolbar, value.trim());
    else if (canLeave(value)) around.document.title = page.ML[391] ?? '';
  };
  new around.DropEvent(area.id, [drop, true, false], document);
}

function ownButtons(): StagePage | undefined {
  const frame = frames?.document.getElementById('frameeastoolbar') as HTMLIFrameElement | null | undefined;
  return readablePage(frame?.contentWindow);
}
