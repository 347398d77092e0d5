import { page } from '../../../../page';
import { specialhtmltochars } from '../../../common/markup';
import type { JovrelTreeNode } from '../node/node';
import { nodeRow, SEPARATOR, type TreeNodeRow } from '../node/nodeRow';
import type { JovrelTree } from '../widget/tree';
import { askForMembers } from './dimensionForm';
import { keyField, readMembers } from './memberReply';
import { isReplyFor } from './requests';

declare module '../../../../page' {
  interface PageState {
    /** The most members that a dimension lists; -1 for all. */
    nDims_showed: number;
  }
}
page.nDims_showed ??= -1;

/** The members of a dimension, each with a box, behind "All" and "Except". */
export const dimensionMembers = {
  get_dim_data(this: JovrelTree, node: JovrelTreeNode): void {
    const [, cube = '', dimension = ''] = node.dragValue?.split(',') ?? [];
    const search = node.searchText ? { pLike: node.searchText } : {};
    const asked = { pCube: cube, pDim: dimension, pFilter: '', pLevel: '', pNewFilter: '', pInds: '' };
    askForMembers(this, node, { pFunctionTree: 'FillDimData', ...asked, ...search });
  },

  fill_dimension_values(this: JovrelTree, id: number | string, reply: string | null | undefined): void {
    const node = this.detectNode_withId(id);
    if (!isReplyFor(node) || typeof reply !== 'string') return;
    const [, cube = '', dimension = ''] = node.dragValue?.split(',') ?? [];
    const { filter, level, members } = readMembers(reply);
    const row = (type: 'CheckAll' | 'CheckBox', name: string, value: string, key = value): TreeNodeRow =>
      nodeRow({
        type,
        name,
        dragValue: `DimF_${cube}_${dimension}${SEPARATOR}${value}`,
        key: ['XDBC', dimension, keyField(filter), level, keyField(key)].join('|'),
      });
    const most = Number(page.nDims_showed); // pages also write it as a text
    const shown = most === -1 ? members : members.slice(0, most);
    const rows = [
      row('CheckAll', page.ML[333], 'XWSREMOVE', 'All'),
      row('CheckBox', page.ML[686], '[EXCEPT]', 'Except'),
      ...shown.map(({ key, description }) => row('CheckBox', specialhtmltochars(description), key)),
    ];
    node.searchText = '';
    this.fillBranch(node, rows, 'LOADDIM_');
  },
};
