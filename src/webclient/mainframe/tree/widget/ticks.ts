import { page } from '../../../../page';
import { addActions } from '../../../common/actions/allowedCalls';
import { tickByClick } from '../node/ticking';
import { nodeOf } from './elementNodes';
import type { JovrelTree } from './tree';

/** Boxes, and the pictures and buttons that tick many at once. */
export const ticks = {
  /** A box was clicked: the browser has changed it already. */
  onclick(this: JovrelTree, _event: Event, box: HTMLInputElement): void {
    const node = nodeOf(this, box);
    if (node) tickByClick(node, box.checked);
  },

  uncheckChildrenOf(this: JovrelTree, id: number): void {
    this.detectNode_withId(id)?.uncheckAll();
  },

  uncheckChildrenOfParent(this: JovrelTree, id: number): void {
    this.detectNode_withId(id)?.parent?.uncheckAll();
  },

  checkAllChildrenOfParent(this: JovrelTree, id: number): void {
    const parent = this.detectNode_withId(id)?.parent;
    parent?.checkAll();
    parent?.check_parents(parent);
  },

  /** Unticks everything but the nodes at the top. */
  unchek_all(this: JovrelTree): void {
    for (const node of this.nodes) node.uncheckAll();
  },
};

addActions({
  uncheckChildrenOf: (tree: number, id: number) => page.jovrelTrees[tree]?.uncheckChildrenOf(id),
  uncheckChildrenOfParent: (tree: number, id: number) => page.jovrelTrees[tree]?.uncheckChildrenOfParent(id),
  checkAllChildrenOfParent: (tree: number, id: number) => page.jovrelTrees[tree]?.checkAllChildrenOfParent(id),
});
