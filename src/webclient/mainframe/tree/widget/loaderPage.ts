import { postIntoFrame } from '../../../common/requests/framePosts';
import { hiddenFrame } from '../../../common/requests/hiddenFrames';
import type { JovrelTreeNode } from '../node/node';
import type { TreeNodeRow } from '../node/nodeRow';
import type { JovrelTree } from './tree';

const frameNameOf = ({ id }: JovrelTree): string => `jovrel_tree_iframe_${id}`;

/**
 * Children from the tree's loader page. It gets the node, defines `initTree`, which gives the rows, and calls
 * `loadedChildren`.
 */
export const loaderPage = {
  loadChildrenFor(this: JovrelTree, node: JovrelTreeNode): void {
    const form = document.createElement('form');
    const fields = { TreeID: this.id, NodeID: node.id, NodeType: node.type, NodeValue: node.dragValue ?? '' };
    for (const [name, value] of Object.entries(fields)) {
      const input = document.createElement('input');
      input.name = name;
      input.value = String(value);
      form.append(input);
    }
    postIntoFrame(form, hiddenFrame(frameNameOf(this)).name, this.urlUpdater ?? '', {
      subject: node,
      expects: 'data',
      sent: () => {
        this.nodeWaiting = node;
      },
    });
  },

  /** The loader page has answered. */
  takeLoadedChildren(this: JovrelTree): void {
    const node = this.nodeWaiting;
    this.nodeWaiting = null;
    if (!node?.goForChildren) return;
    const answer = hiddenFrame(frameNameOf(this)).contentWindow as (Window & { initTree?(): TreeNodeRow[] }) | null;
    node.goForChildren = false;
    node.addNodes(this.registerNodes(answer?.initTree?.() ?? []));
    node.updateChildrenLevel();
    this.updateTree(node.id);
  },
};
