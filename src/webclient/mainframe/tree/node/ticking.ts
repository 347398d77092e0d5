import type { JovrelTreeNode } from './node';
import { SEPARATOR } from './nodeRow';
import { isCheckType } from './relations';

/** Which ticks follow from others. */
export const ticking = {
  /** Ticks everything below the node. */
  checkAll(this: JovrelTreeNode): void {
    tickBelow(this, true);
  },

  uncheckAll(this: JovrelTreeNode): void {
    tickBelow(this, false);
  },

  /** A ticked member is part of a ticked whole. */
  check_parents(this: JovrelTreeNode, node: JovrelTreeNode | null): void {
    for (let above = node; above && isCheckType(above); above = above.parent) {
      tick(above, true);
      if (above.type === 'CheckDrag' && above.parent) this.uncheck_only_all(above.parent);
    }
  },

  /** What has lost its tick takes the ticks below it along. */
  uncheck_parents(this: JovrelTreeNode, nodes: readonly JovrelTreeNode[]): void {
    for (const node of nodes) {
      if (!node.checked_value || !isCheckType(node)) continue;
      tick(node, false);
      this.uncheck_parents(node.nodes);
    }
  },

  /** "All" was chosen: the single members of the list are not, nor what is ticked below them. */
  uncheck_nodes(this: JovrelTreeNode, parent: JovrelTreeNode): void {
    for (const node of parent.nodes.slice(1)) {
      if (node.type !== 'CheckBox' && node.type !== 'CheckDrag') continue;
      tick(node, false);
      node.uncheckAll();
    }
  },

  /** A member was chosen: "All", which may stand behind a placeholder and the level's title, is not. */
  uncheck_only_all(this: JovrelTreeNode, parent: JovrelTreeNode): void {
    const isTitled = parent.nodes[1]?.key.startsWith('FDBC');
    const all = parent.nodes.slice(0, isTitled ? 3 : 2).find(({ type }) => type === 'CheckAll');
    if (all) tick(all, false);
  },
};

export function tick(node: JovrelTreeNode, isTicked: boolean): void {
  if (node.checked_value === isTicked) return;
  node.checked_value = isTicked;
  const { box } = node;
  if (box) box.checked = isTicked;
  node.label?.setAttribute('aria-checked', String(isTicked));
}

/** Does what follows from a click on the node's box. */
export function tickByClick(node: JovrelTreeNode, isTicked: boolean): void {
  if (node.dragValue && isCheckType(node) && node.parent) {
    if (node.dragValue.split(SEPARATOR)[1] === 'XWSREMOVE') node.uncheck_nodes(node.parent);
    else node.uncheck_only_all(node.parent);
  }
  tick(node, isTicked);
  if (node.type === 'CheckAll') return;
  if (isTicked) node.check_parents(node.parent);
  else if (node.type !== 'CheckDrag') node.uncheck_parents(node.nodes);
}

function tickBelow({ nodes }: JovrelTreeNode, isTicked: boolean): void {
  for (const node of nodes) {
    tick(node, isTicked);
    tickBelow(node, isTicked);
  }
}
