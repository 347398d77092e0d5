import { getHierarDims } from '../hierarchies';
import type { JovrelTreeNode } from './node';
import { SEPARATOR } from './nodeRow';
import { getNodeHRoot } from './relations';

const GROUPS = new Set(['DIMGPO', 'REPGPO', 'INDGPO', 'GPOGadget']);

/** What is ticked, as a value for drops, filters and the pictures beside names. */
export const dragValues = {
  /** The values of the ticked nodes beside this one; its own when none is ticked. */
  getDragValueWith(this: JovrelTreeNode, _tree?: unknown, takesDates = false): string {
    const isIndicator = this.key === 'IND_';
    const prefix = this.type === 'CheckDrag' || this.type === 'CheckAll' ? levelPrefix(this) : '';
    const values = tickedBeside(this).map((node) => {
      const value = node.dragValue ?? '';
      if (isIndicator) return value.split(',')[2] ?? '';
      if (takesDates) return value.split(SEPARATOR)[2] ?? '';
      return node.type === 'CheckAll' || node.type === 'CheckBox' ? value : prefix + value;
    });
    const own = this.dragValue ?? '';
    if (values.length === 0) return this.type === 'CheckAll' || this.type === 'CheckBox' ? own : prefix + own;
    if (isIndicator) return [...own.split(',').slice(0, 2), values.join('_XW_')].join(',');
    return values.join(takesDates ? '_XW_' : ' OR ');
  },

  /**
   * The values of the ticked nodes in the list and in its groups. For a value that is added to others, the kind word at
   * the beginning of the later ones ("DIM,") is left out.
   */
  getDragValueDims(
    this: JovrelTreeNode | undefined,
    nodes: readonly JovrelTreeNode[],
    isStripped: boolean,
    mode: 'dragValue' | 'gadgetInf' = 'dragValue',
  ): string {
    return tickedIn(nodes)
      .map((node, index) => {
        const value = node.dragValue ?? '';
        const text = mode === 'gadgetInf' ? `${value}_dragValue_${node.gadgetInf}_gadgetInf_` : value;
        return isStripped && index > 0 ? text.slice(4) : text;
      })
      .join(SEPARATOR);
  },
};

/** How a filter names the dimension of a hierarchy's level. */
function levelPrefix(node: JovrelTreeNode): string {
  const [, cube = '', dimension = ''] = getNodeHRoot(node).dragValue?.split(',') ?? [];
  const level = getHierarDims(cube, dimension)[Number(node.key.split('|')[1]) - 1];
  return `DimF_${cube}_${level}${SEPARATOR}`;
}

/** So many siblings without a box, one after the other, end the search for ticks in a long list. */
const LONGEST_GAP = 5;

/** Ticks count in closed branches, too. */
function tickedBeside({ parent }: JovrelTreeNode): JovrelTreeNode[] {
  const ticked: JovrelTreeNode[] = [];
  let gap = 0;
  for (const node of parent?.nodes ?? []) {
    gap = node.box ? 0 : gap + 1;
    if (gap === LONGEST_GAP) break;
    if (node.checked_value && node.isTickable()) ticked.push(node);
  }
  return ticked;
}

function tickedIn(nodes: readonly JovrelTreeNode[]): JovrelTreeNode[] {
  return nodes.flatMap((node) => {
    if (isGroup(node)) return tickedIn(node.nodes);
    return node.checked_value && node.dragValue ? [node] : [];
  });
}

function isGroup({ key, type }: JovrelTreeNode): boolean {
  return GROUPS.has(key) || (key.startsWith('PER') && type === 'NoDrag');
}
