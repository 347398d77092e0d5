import type { JovrelTreeNode } from '../node/node';
import { rowMarkup } from './rowMarkup';
import type { JovrelTree } from './tree';

/**
 * Rows in the page. A row is made when it shows for the first time and kept from then on. What is closed leaves the
 * page, so that it costs no layout; what is opened enters it in one step, however much it is.
 */
export const showing = {
  /** Fills the tree. */
  drawTree(this: JovrelTree): void {
    setLook(this);
    this.nodes = this.registerNodes(this.fillFunction());
    for (const node of this.nodes) node.updateChildrenLevel();
    this.displayTree();
    const first = this.nodes.find(({ label }) => label)?.label;
    if (first) this.moveTabStop(first);
  },

  displayTree(this: JovrelTree): void {
    this.displayNodes(this.nodes);
  },

  /** Shows the nodes, with what stands below the open ones, before the given element or at the end. */
  displayNodes(this: JovrelTree, nodes: readonly JovrelTreeNode[], before: Element | null = null): void {
    const shown = shownOf(nodes);
    createRows(this, shown);
    const rows = document.createDocumentFragment();
    for (const { table } of shown) if (table) rows.append(table);
    this.div.insertBefore(rows, before);
  },

  /** Shows the children of a node that shows itself. */
  updateNode(this: JovrelTree, node: JovrelTreeNode): void {
    if (node.table?.isConnected) this.displayNodes(node.nodes, node.table.nextElementSibling);
  },

  hideNodes(this: JovrelTree, nodes: readonly JovrelTreeNode[]): void {
    for (const { table } of shownOf(nodes)) table?.remove();
  },
};

/** The nodes and what is open below them, in the order of their rows. */
function shownOf(nodes: readonly JovrelTreeNode[], shown: JovrelTreeNode[] = []): JovrelTreeNode[] {
  for (const node of nodes) {
    if (node.removed_child === 1) continue;
    shown.push(node);
    if (node.state === 1) shownOf(node.nodes, shown);
  }
  return shown;
}

export function createRows(tree: JovrelTree, nodes: readonly JovrelTreeNode[]): void {
  const missing = nodes.filter(({ table }) => !table);
  const template = document.createElement('template');
  template.innerHTML = missing.map((node) => rowMarkup(tree, node)).join('');
  for (const [index, row] of [...template.content.children].entries()) {
    const node = missing[index];
    if (node) node.table = row as HTMLElement;
  }
}

function setLook(tree: JovrelTree): void {
  const style = {
    indent: tree.paddingLeft && `${tree.paddingLeft}px`,
    ground: tree.nodeBackgroundColor,
    text: tree.nodeColor,
    'over-ground': tree.nodeOverBackgroundColor,
    'over-text': tree.nodeOverColor,
    'selected-ground': tree.nodeSelectionBackColor,
    'selected-text': tree.nodeSelectionColor,
    restricted: tree.nodeRestrictedColor,
  };
  for (const [name, value] of Object.entries(style)) tree.div.style.setProperty(`--node-${name}`, value || null);
  tree.div.classList.toggle('wideRows', tree.porc100);
}
