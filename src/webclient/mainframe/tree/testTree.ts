import { page } from '../../../page';
import type { JovrelTreeNode } from './node/node';
import { type NodeType, nodeRow, type TreeNodeRow } from './node/nodeRow';
import { JovrelTree } from './widget/tree';

/** The page's only tree, drawn from these rows. */
export function testTree(rows: readonly TreeNodeRow[], settings: Partial<JovrelTree> = {}): JovrelTree {
  for (const { div } of page.jovrelTrees.splice(0)) div.remove();
  const tree = new JovrelTree('test', 0, 0, 300, 400, false, () => rows);
  Object.assign(tree, settings).drawTree();
  return tree;
}

/** A row whose name is its value, too. */
export function testRow(name: string, type: NodeType, key = '', children?: readonly TreeNodeRow[]): TreeNodeRow {
  return nodeRow({ name, type, key, dragValue: name, ...(children && { children }) });
}

export function nodeNamed(tree: JovrelTree, name: string): JovrelTreeNode {
  const node = tree.allNodes.find((node) => node?.name === name);
  if (!node) throw new Error(`No node is named ${name}.`);
  return node;
}

/** Names of the rows that show, from top to bottom. */
export function shownNames(tree: JovrelTree): string[] {
  return Array.from(tree.div.querySelectorAll('.treeLabel'), (label) => label.textContent ?? '');
}

/** Ticks or unticks as a person does. */
export function clickBoxes(tree: JovrelTree, ...names: string[]): void {
  for (const name of names) nodeNamed(tree, name).box?.click();
}

export function tickedNames(tree: JovrelTree): string[] {
  return tree.allNodes.flatMap((node) => (node?.checked_value ? [node.name] : []));
}
