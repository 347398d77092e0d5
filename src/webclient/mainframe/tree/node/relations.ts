/** How a node stands to those around it. */
import type { JovrelTreeNode } from './node';

/** The node and all above it, from the inside out. */
export function ancestry(node: JovrelTreeNode): JovrelTreeNode[] {
  const nodes: JovrelTreeNode[] = [];
  for (let above: JovrelTreeNode | null = node; above; above = above.parent) nodes.push(above);
  return nodes;
}

export function isCheckType({ type }: JovrelTreeNode): boolean {
  return type === 'CheckBox' || type === 'CheckDrag' || type === 'CheckAll';
}

/** The node that stands for the whole hierarchy of a member. */
export function getNodeHRoot(node: JovrelTreeNode): JovrelTreeNode {
  const above = ancestry(node);
  return above.find(({ dragValue }) => dragValue?.startsWith('DIM,')) ?? (above.at(-1) as JovrelTreeNode);
}

/** The nearest group or title above the node, or the node itself if it is one. */
export function groupOf(node: JovrelTreeNode): JovrelTreeNode | undefined {
  return ancestry(node).find(({ type }) => type === 'NoDrag');
}
