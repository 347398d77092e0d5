import type { PointerMove } from '../../../common/dragging/pointer';
import type { JovrelTreeNode } from '../node/node';
import { createRows } from './showing';
import type { JovrelTree } from './tree';

/** Only the server's pages call these. */
export const forServerPages = {
  displayNode(this: JovrelTree, node: JovrelTreeNode): void {
    this.displayNodes([node]);
  },

  createNodeElement(this: JovrelTree, node: JovrelTreeNode): void {
    createRows(this, [node]);
  },

  /** The look marks what lies under the pointer by itself; pages can mark another name the same way. */
  handleMouseOver(this: JovrelTree, _event: PointerMove | null, label: HTMLElement | null): void {
    if (!this.isDisabled) label?.closest('.treeRow')?.classList.add('over');
  },

  handleMouseOut(this: JovrelTree, _event: PointerMove | null, label: HTMLElement | null): void {
    if (!this.isDisabled) label?.closest('.treeRow')?.classList.remove('over');
  },

  /** The first node with that name on the two upper levels. */
  nodeWithName(this: JovrelTree, name: string): JovrelTreeNode | null {
    const atTop = this.nodes.find((node) => node.name === name);
    return atTop ?? this.nodes.map((node) => node.getNodeWithName(name)).find((node) => node !== null) ?? null;
  },
};
