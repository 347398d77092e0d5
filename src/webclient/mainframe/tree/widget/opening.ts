import { page } from '../../../../page';
import type { JovrelTreeNode } from '../node/node';
import { expanderImage } from './rowMarkup';
import type { JovrelTree } from './tree';

/** Opening and closing branches. */
export const opening = {
  /** Opens a closed node, and closes an open one. Children that are not there yet are asked for. */
  updateTree(this: JovrelTree, id: number | string): void {
    const node = this.detectNode_withId(id);
    if (this.isDisabled || !node) return;
    if (this.forDemand && node.goForChildren) {
      this.loadChildrenFor(node);
      return;
    }
    if (this.forDemand) node.childrenLoaded = true;
    this.askForChildren(node);
    this.toggle(node);
    this.openFunction?.(node);
    if (page.bAutomaticResize) this.autoResize();
  },

  /** Opens or closes a node as it is. */
  toggle(this: JovrelTree, node: JovrelTreeNode): void {
    if (node.state === 1) this.hideNodes(node.nodes);
    node.state = node.state === 1 ? 0 : 1;
    if (node.state === 1) this.updateNode(node);
    const expander = node.table?.querySelector<HTMLImageElement>('.treeExpander');
    if (expander) expander.src = expanderImage(this, node);
    node.label?.setAttribute('aria-expanded', String(node.state === 1));
    if (node.label && !this.tabStop?.isConnected) this.moveTabStop(node.label);
  },

  /** Opens the cube and selects it; the other cubes close. */
  expand_Cube_in_tree(this: JovrelTree, key: string): void {
    for (const node of this.nodes) {
      if (node.key === key) this.openAndSelect(node);
      else if (node.key.includes('CUB_') && node.state === 1) this.updateTree(node.id);
    }
  },

  /** Selects a dashboard in the first group that has it. */
  mark_Stage_in_tree(this: JovrelTree, dragValue: string): void {
    for (const group of this.nodes) {
      const stage = group.key === 'GST' ? group.getNodeWithValue(dragValue) : null;
      if (!stage) continue;
      if (group.state === 0) this.updateTree(group.id);
      this.selectNode(stage);
      return;
    }
  },

  /** Shows the whole group again, with the dashboard open and selected in it. */
  expand_Stage_in_tree(this: JovrelTree, groupId: number, stageId: number): JovrelTreeNode | undefined {
    const group = this.detectNode_withId(groupId);
    const stage = this.detectNode_withId(stageId);
    if (!group || !stage) return stage;
    if (group.state === 1) this.toggle(group);
    for (const node of group.nodes) node.removed_child = 0;
    this.toggle(group);
    this.openAndSelect(stage);
    return stage;
  },

  openAndSelect(this: JovrelTree, node: JovrelTreeNode): void {
    if (node.state === 0) this.updateTree(node.id);
    this.selectNode(node);
  },
};
