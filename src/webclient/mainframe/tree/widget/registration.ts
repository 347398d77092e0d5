import { JovrelTreeNode } from '../node/node';
import type { TreeNodeRow } from '../node/nodeRow';
import type { JovrelTree } from './tree';

/** Rows become nodes, which are found again. */
export const registration = {
  /** Who adds the new nodes to another one puts their levels right afterwards. */
  registerNodes(this: JovrelTree, rows: readonly TreeNodeRow[]): JovrelTreeNode[] {
    const nodes = rows.map((row) => {
      const node = new JovrelTreeNode(row);
      node.id = this.nodeConsecutive++;
      this.allNodes[node.id] = node;
      const children = row[6];
      if (children) node.addNodes(this.registerNodes(children));
      node.childrenLoaded = children?.length === 0;
      return node;
    });
    const last = nodes.at(-1);
    if (last) last.isLast = true;
    return nodes;
  },

  detectNode_withId(this: JovrelTree, id: number | string): JovrelTreeNode | undefined {
    return this.allNodes[Number(id)];
  },
};
