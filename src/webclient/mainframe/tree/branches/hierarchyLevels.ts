import { page } from '../../../../page';
import { specialhtmltochars } from '../../../common/markup';
import type { Key } from '../../../data/catalogue/cubes';
import { getHierarDims } from '../hierarchies';
import type { JovrelTreeNode } from '../node/node';
import { nodeRow, SEPARATOR, type TreeNodeRow } from '../node/nodeRow';
import { getNodeHRoot } from '../node/relations';
import { branchImage } from '../widget/rowMarkup';
import type { JovrelTree } from '../widget/tree';
import { askForMembers } from './dimensionForm';
import { keyField, readMembers } from './memberReply';
import { loadingRow } from './placeholders';
import { isReplyFor } from './requests';

declare module '../../../../page' {
  /** A page with the tree of a single hierarchy names it here. Elsewhere nodes tell theirs. */
  interface PageState {
    nCubeKey: Key | null;
    nDimensions: Key[];
  }
}
page.nCubeKey ??= null;
page.nDimensions ??= [];

/** A level that the user may not see. */
const HIDDEN = 'NOVISIBLE';

/**
 * The members of hierarchies, level by level. The key of a node says what its children are:
 * `DBC|<position of their dimension>|<filter>|<level>|<the node's own member>|<indicators>`, `XDBC|…` when it has none.
 */
export const hierarchyLevels = {
  /** The reply calls the function named `followUp` in the end. */
  get_dimfilter_data(this: JovrelTree, node: JovrelTreeNode, followUp: string): void {
    if (node.full === 1) return;
    const { cube, dimensions } = hierarchyOf(node);
    const [, position, filter = '', level = '', member = '', indicators = ''] = node.key.split('|');
    node.followUp ||= followUp; // whoever closes the branch meanwhile doesn't end what waits for it
    askForMembers(this, node, {
      pFunctionTree: 'FillDimFilterData',
      p2FunctionTree: node.followUp,
      pCube: String(cube),
      pDim: String(dimensions[Number(position)] ?? ''),
      pFilter: filter.replaceAll('&', '_XWAM_'),
      pLevel: level,
      pNewFilter: member.replaceAll('&', '_XWAM_'),
      pInds: indicators,
    });
  },

  updateDimByClickTree(this: JovrelTree, id: number | string, reply: string | null | undefined): void {
    const node = this.detectNode_withId(id);
    if (!isReplyFor(node) || !reply) return;
    const { cube, dimensions, isOnlyOne } = hierarchyOf(node);
    const [kind, position, ...fields] = node.key.split('|');
    const next = Number(position) + 1;
    const { levelKey, title, members, filter, level } = readMembers(reply);
    if (members.length === 0) {
      const isHidden = levelKey === HIDDEN && title === HIDDEN;
      if (!isHidden || next >= dimensions.length) {
        closeForGood(this, node);
        return;
      }
      node.key = [kind, next, ...fields].join('|');
      this.get_dimfilter_data(node, '');
      return;
    }

    const hasNext = next !== dimensions.length;
    const keyOf = (word: string, member: string): string =>
      [word, next, keyField(filter), level, keyField(member), fields[3] ?? ''].join('|');
    const all = nodeRow({
      type: 'CheckAll',
      name: page.ML[333],
      dragValue: `DimF_${cube}_${dimensions[next - 1]}${SEPARATOR}XWSREMOVE`,
      key: keyOf('XDBC', 'All'),
    });
    const memberRow = ({ key, description }: (typeof members)[number]): TreeNodeRow =>
      nodeRow({
        type: isOnlyOne ? 'CheckBox' : 'CheckDrag',
        name: specialhtmltochars(description),
        dragValue: key,
        key: keyOf(hasNext ? 'DBC' : 'XDBC', key),
        ...(hasNext && { children: [loadingRow('LOADDIM_', cube)] }),
      });
    const heading = nodeRow({ name: specialhtmltochars(title), key: `FDBC|${levelKey}` });
    this.fillBranch(node, [heading, ...(isOnlyOne ? [] : [all]), ...members.map(memberRow)], 'LOADDIM_');
  },
};

interface Hierarchy {
  cube: Key;
  dimensions: readonly Key[];
  /** The page has no other. */
  isOnlyOne: boolean;
}

function hierarchyOf(node: JovrelTreeNode): Hierarchy {
  if (page.nCubeKey !== null) return { cube: page.nCubeKey, dimensions: page.nDimensions, isOnlyOne: true };
  const [, cube = '', dimension = ''] = getNodeHRoot(node).dragValue?.split(',') ?? [];
  return { cube, dimensions: getHierarDims(cube, dimension), isOnlyOne: false };
}

/** There is nothing below the node: it becomes a leaf. */
function closeForGood(tree: JovrelTree, node: JovrelTreeNode): void {
  if (node.state === 1) tree.toggle(node);
  node.full = 1;
  node.key = node.key.replace('DBC|', 'XDBC|');
  node.nodes = [];
  const expander = node.table?.querySelector<HTMLImageElement>('.treeExpander');
  if (expander) {
    expander.src = branchImage(tree, node);
    expander.classList.remove('treeExpander');
  }
  node.label?.removeAttribute('aria-expanded');
  tree.selectNode(node);
}
