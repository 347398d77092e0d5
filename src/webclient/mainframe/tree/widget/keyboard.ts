/** Trees by the keyboard: arrows move, open and close; the space bar ticks; the enter key is a click. */
import type { JovrelTreeNode } from '../node/node';
import { isControlInName, nodeOf } from './elementNodes';
import { canOpen } from './rowMarkup';
import type { JovrelTree } from './tree';

type Row = Element | null | undefined;

export function moveByKey(tree: JovrelTree, event: KeyboardEvent): void {
  const target = event.target as HTMLElement;
  const node = nodeOf(tree, target);
  if (!node || isControlInName(target) || event.altKey || event.ctrlKey || event.metaKey) return;
  const isButton = target.role === 'button';
  if (isButton && (event.key === 'Enter' || event.key === ' ')) target.click();
  else if (event.key === 'Enter' && node.label) tree.handleMouseUp(event, node.label);
  else if (event.key === ' ' && node.box) node.box.click();
  else if (event.key === (node.state === 1 ? 'ArrowLeft' : 'ArrowRight') && canOpen(tree, node))
    tree.updateTree(node.id);
  else {
    const row = rowFor(event.key, tree, node);
    const label = row?.querySelector<HTMLElement>('.treeLabel');
    if (!label) return;
    tree.handleMouseDown(event, label);
  }
  event.preventDefault();
}

/** The row to which a key leads. Headings have no name to go to. */
function rowFor(key: string, tree: JovrelTree, { table, parent, state }: JovrelTreeNode): Row {
  const named = '.treeRow:has(.treeLabel)';
  if (key === 'Home') return tree.div.querySelector(named);
  if (key === 'End') return [...tree.div.children].findLast((child) => child.matches(named));
  if (key === 'ArrowLeft') return parent?.table;
  const isDown = key === 'ArrowDown' || (key === 'ArrowRight' && state === 1);
  if (!isDown && key !== 'ArrowUp') return null;
  let row: Row = table;
  do row = isDown ? row?.nextElementSibling : row?.previousElementSibling;
  while (row && !row.matches(named));
  return row;
}
