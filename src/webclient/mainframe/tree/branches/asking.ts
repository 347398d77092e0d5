import { logFailure } from '../../../common/log';
import type { JovrelTreeNode } from '../node/node';
import type { JovrelTree } from '../widget/tree';

/** Who brings the children of a node, by the beginning of its key. */
const SOURCES: readonly [keys: RegExp, ask: (tree: JovrelTree, node: JovrelTreeNode) => void][] = [
  [/^PE[RD]/, (tree, node) => tree.updatePeriodTree(node.id, node)],
  [/^CUB_/, (tree, node) => tree.get_cube_data(node)],
  [/^DIM_/, (tree, node) => tree.get_dim_data(node)],
  [/^DBC/, (tree, node) => tree.get_dimfilter_data(node, '')],
];

export const asking = {
  /** Until they are there, the node shows its placeholder. */
  askForChildren(this: JovrelTree, node: JovrelTreeNode): void {
    if (node.full === 1) return;
    const [, ask] = SOURCES.find(([keys]) => keys.test(node.key)) ?? [];
    try {
      ask?.(this, node);
    } catch (error) {
      logFailure('updateTree', error);
    }
  },
};
