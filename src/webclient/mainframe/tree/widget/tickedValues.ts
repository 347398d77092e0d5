import type { JovrelTreeNode } from '../node/node';
import { SEPARATOR } from '../node/nodeRow';
import { groupOf } from '../node/relations';
import { isPeriodDate } from './drags';
import { memberFilter } from './filterTerms';
import type { JovrelTree } from './tree';

const SECTIONS = new Set(['DIMEAS', 'INDEAS', 'INDGadget']);

/** What is ticked, for the actions beside names and for the pages around a tree. */
export const tickedValues = {
  /** What the action beside a name works with: all that is ticked below it. */
  getCheckedNodesValues(this: JovrelTree, _event: Event | null, id: number): string {
    const node = this.detectNode_withId(id);
    if (this.isDisabled || !node) return '';
    if (SECTIONS.has(node.key) || node.key.startsWith('PER')) return node.getDragValueDims(node.nodes, true);
    if (node.key === 'DIM_WC') return (node.nodes[0] ?? node).getDragValueWith();
    if (isHierarchy(node)) return memberFilter(this, groupOf(node)?.nodes ?? []);
    return '';
  },

  getCheckedValues(this: JovrelTree, mode?: 'dragValue' | 'gadgetInf'): string {
    return this.nodes[0]?.getDragValueDims(this.nodes, false, mode) ?? '';
  },

  /** The ticked date ranges of each cube. */
  getDatesCheckedValues(this: JovrelTree): string[] {
    return this.nodes.map((cube) => cube.getDragValueDims(cube.nodes, true).slice(4)).filter(Boolean);
  },

  /** The ticked nodes that show, the inner ones first: their values and their names are added to the lists. */
  getCheckedValuesAndDesc(
    this: JovrelTree,
    nodes: readonly JovrelTreeNode[] | null | undefined,
    values: string[],
    descriptions: string[],
  ): void {
    for (const node of nodes ?? this.nodes) {
      this.getCheckedValuesAndDesc(node.nodes, values, descriptions);
      if (node.type !== 'CheckBox' || !node.checked_value || !node.table?.isConnected) continue;
      const value = node.dragValue ?? '';
      values.push(isPeriodDate(node) ? (value.split(SEPARATOR)[2] ?? '') : value);
      descriptions.push(node.name);
    }
  },
};

/** A whole hierarchy. Its key tells which level it opens with: the first that the user may see. */
function isHierarchy({ key, dragValue }: JovrelTreeNode): boolean {
  return key === 'DBC|0||0|' || (key.startsWith('DBC|') && Boolean(dragValue?.startsWith('DIM,')));
}
