/** Each analysis comes with a page of its own. The page of frames keeps how the explorer was left, for the next one. */
import { page } from '../../../../page';
import { FillDimDataTree } from '../../explorer/dimensionValues';
import { frameSet } from '../../page/frameSet';
import '../../page/singlePageValues';

interface ExplorerState {
  /** From above, with what the server has told of the values below a dimension. */
  open: readonly { id: string; searchText: string; reply: string | undefined }[];
  scrollTop: number;
}

declare module '../../../../page' {
  interface PageState {
    /** How the explorer was when the next analysis was asked for. */
    explorerState?: ExplorerState;
  }
}

export function keepExplorer(): void {
  const { tree } = page;
  const around = frameSet();
  if (!tree || !around) return;
  const open = tree.openItems().map((id) => {
    const reply = tree.isFilled(id) ? tree.replies.get(id) : undefined; // else to an earlier search
    return { id, searchText: tree.nodeWith(id)?.searchText ?? '', reply };
  });
  around.explorerState = { open, scrollTop: tree.widget.div.scrollTop };
}

export function restoreExplorer(): void {
  const { tree } = page;
  const { open, scrollTop } = frameSet()?.explorerState ?? {};
  if (!tree || !open) return;
  for (const { id, searchText, reply } of open) {
    const node = tree.nodeWith(id);
    if (!node) continue;
    node.searchText = searchText;
    if (reply) FillDimDataTree(id, 0, reply);
    tree.open(id);
  }
  tree.widget.div.scrollTop = scrollTop ?? 0;
}
