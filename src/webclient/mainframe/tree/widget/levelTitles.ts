import { page } from '../../../../page';
import { setCookieSH_Titles } from '../../../common/device/dimensionTitles';
import type { JovrelTreeNode } from '../node/node';
import { hidesLevelTitles } from '../settings';
import type { JovrelTree } from './tree';

/** The titles above the members of a level, and other nodes that are hidden for a while. */
export const levelTitles = {
  /** Hides all titles or shows them again, as the page now says. */
  show_hide_nodes(this: JovrelTree, nodes: readonly JovrelTreeNode[]): void {
    for (const node of nodes) {
      if (node.key.startsWith('FDBC')) setHidden(this, node, hidesLevelTitles());
      this.show_hide_nodes(node.nodes);
    }
  },

  /** Hides the first node with this value, or shows it again. */
  show_hide_node(this: JovrelTree, nodes: readonly JovrelTreeNode[], value: string): boolean {
    return nodes.some((node) => {
      if (node.dragValue !== value) return this.show_hide_node(node.nodes, value);
      setHidden(this, node, node.removed_child === 0);
      return true;
    });
  },

  /** Shows every hidden node again. */
  assign_as_not_removed(this: JovrelTree, nodes: readonly JovrelTreeNode[]): void {
    for (const node of nodes) {
      setHidden(this, node, false);
      this.assign_as_not_removed(node.nodes);
    }
  },
};

export function Show_Hide_Nodes(treeId: number): void {
  page.iShow_Hide_Title = hidesLevelTitles() ? 0 : 1;
  setCookieSH_Titles('dimensions_title', page.iShow_Hide_Title);
  const tree = page.jovrelTrees[treeId];
  tree?.show_hide_nodes(tree.nodes);
}

function setHidden(tree: JovrelTree, node: JovrelTreeNode, isHidden: boolean): void {
  if ((node.removed_child === 1) === isHidden) return;
  const siblings = node.parent?.nodes ?? tree.nodes;
  const isShown = !node.parent || (node.parent.table?.isConnected && node.parent.state === 1);
  if (isShown) tree.hideNodes(siblings);
  node.removed_child = isHidden ? 1 : 0;
  if (!isShown) return;
  if (node.parent) tree.updateNode(node.parent);
  else tree.displayTree();
}
