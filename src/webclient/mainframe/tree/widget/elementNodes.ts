import type { JovrelTreeNode } from '../node/node';
import type { JovrelTree } from './tree';

/** The node in whose row the element stands. */
export function nodeOf(tree: JovrelTree, element: Element | null | undefined): JovrelTreeNode | undefined {
  const row = element?.closest('.treeRow');
  return row ? tree.detectNode_withId(Number(row.id.split('_')[3])) : undefined;
}

/** What people type into or press inside of a name, such as a search box. */
export function isControlInName(element: Element): boolean {
  return element.closest('.treeLabel :is(input, button)') !== null;
}
