import { page } from '../../../../page';
import type { Key } from '../../../data/catalogue/cubes';
import type { JovrelTreeNode } from '../node/node';
import { nodeRow, type TreeNodeRow } from '../node/nodeRow';
import type { JovrelTree } from '../widget/tree';

/** What stands in a branch until its children are there. It stays behind them, hidden, for the next time. */
export function loadingRow(kind: 'LOADDIM_' | 'LOADCUBE_', cube: Key): TreeNodeRow {
  return nodeRow({ name: page.ML[231], image: 'images/progressbar.gif', key: kind + cube });
}

export const placeholders = {
  /** Adds the children that have come. */
  fillBranch(this: JovrelTree, node: JovrelTreeNode, rows: readonly TreeNodeRow[], placeholder: string): void {
    node.addNodes(this.registerNodes(rows));
    node.updateChildrenLevel();
    node.full = 1;
    this.refresh_nodes_loading(node, placeholder);
  },

  /** Shows the node's new children in the place of its placeholder, and selects it. */
  refresh_nodes_loading(this: JovrelTree, node: JovrelTreeNode, placeholder: string): void {
    if (node.state === 1) this.toggle(node);
    this.hide_load_node(node, placeholder);
    this.toggle(node);
    this.selectNode(node);
  },

  hide_load_node(node: JovrelTreeNode, placeholder: string): void {
    const loading = node.nodes.find(({ key }) => key.startsWith(placeholder));
    if (!loading) return;
    loading.removed_child = 1;
    loading.isLast = false;
  },

  /** Empties a branch, so that it can be asked for again. */
  removeNodes(this: JovrelTree, id: number): void {
    const node = this.detectNode_withId(id);
    if (!node || node.full === 0) return;
    if (node.state === 1) this.toggle(node);
    node.nodes = node.nodes.slice(0, 1);
    node.full = 0;
    const [loading] = node.nodes;
    if (loading) Object.assign(loading, { removed_child: 0, isLast: true });
  },
};
