import type { JovrelTreeNode } from './node';
import { ancestry, getNodeHRoot } from './relations';

/** Only the server's pages call these. */
export const forServerPages = {
  /** Whether the node and all above it are open. */
  all_parents_viewed(node: JovrelTreeNode): boolean {
    return ancestry(node).every(({ state }) => state === 1);
  },

  /** The ticked members of the node's hierarchy, level by level; the node's own value when none is ticked. */
  getDragFilterValue(this: JovrelTreeNode): string {
    const levels = new Map<number, string[]>();
    collectByLevel(getNodeHRoot(this).nodes, levels);
    const groups = [...levels.values()].map((values) => `(${values.join(' OR ')})`);
    return `FDM,${groups.length > 0 ? `(${groups.join(' AND ')})` : (this.dragValue ?? '')}`;
  },
};

function collectByLevel(nodes: readonly JovrelTreeNode[], levels: Map<number, string[]>): void {
  for (const node of nodes) {
    if (node.checked_value) levels.set(node.level, [...(levels.get(node.level) ?? []), node.dragValue ?? '']);
    collectByLevel(node.nodes, levels);
  }
}
