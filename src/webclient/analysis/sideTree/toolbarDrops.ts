/** Buttons of the bar above the analysis leave it when they are dropped on the tree. */
import type { StagePage } from '../../../page';
import { readablePage } from '../../common/otherPages';
import { removeToolbarButton, takeToolbarButton } from '../../mainframe/tree/around/toolbarButtons';
import { analysis, frames } from '../toolbar/neighbours';

/** For drags of the browser's own. 0: a button is over the tree, 1: it is dropped there. */
export function hDD_EAS_TB(mode: 0 | 1): void {
  takeToolbarButton(mode, { toolbar: ownButtons(), titled: frames, shown: readablePage(analysis() as Window) });
}

/** Drags of the page of frames end here, too. */
export function takeDrops(): void {
  if (!frames) return;
  const drop = (_event: unknown, _none: unknown, value: string) => {
    const toolbar = ownButtons();
    if (toolbar?.bDeleteEAS) removeToolbarButton(toolbar, value.trim());
  };
  new frames.DropEvent('treeView', [drop, null], document);
}

function ownButtons(): StagePage | undefined {
  const frame = frames?.document.getElementById('frameeastoolbar') as HTMLIFrameElement | null | undefined;
  return readablePage(frame?.contentWindow);
}
