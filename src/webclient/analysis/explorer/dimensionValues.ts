/** The values of a dimension, to be ticked and dragged onto the table as a filter. The server brings them. */
import { page } from '../../../page';
import { fieldWithId } from '../../common/elements';
import { specialhtmltochars } from '../../common/markup';
import { askForMembers } from '../../mainframe/tree/branches/dimensionForm';
import { readMembers } from '../../mainframe/tree/branches/memberReply';
import { isReplyFor } from '../../mainframe/tree/branches/requests';
import type { JovrelTreeNode } from '../../mainframe/tree/node/node';
import { idOf } from '../workspace/explorerTree/explorerTree';
import { updateInputsSearchsEASExplorer } from '../workspace/layout/resizing';
import { allItem, dimensionOf, exceptItem, searchBoxItem, searchBoxOf, searchFieldOf, valueItem } from './valueItems';

/** So many values are searched rather than read. */
const LONG_LIST = 10;

/** The reply calls the function with that name. Where none comes, the item closes and asks when it opens again. */
export function getDimDataTree(itemId: string, _state: unknown, pFunctionTree: string): void {
  const { tree } = page;
  const node = tree?.nodeWith(itemId);
  if (!tree || !node || node.full === 1) return;
  const { cube: pCube, dimension: pDim } = dimensionOf(itemId);
  const search = wasSearched(node) ? { pLike: `%${node.searchText}%` } : {};
  const asked = { pCube, pDim, pFilter: '', pLevel: '', pNewFilter: '', pInds: '' };
  askForMembers(tree.widget, node, { pIdNode: itemId, pFunctionTree, ...asked, ...search });
}

export function FillDimDataTree(itemId: string, _treeNumber: unknown, sReturnedValue: string | null): void {
  const { tree } = page;
  const node = tree?.nodeWith(itemId);
  if (!tree || !sReturnedValue || !isReplyFor(node)) return;
  const { members } = readMembers(sReturnedValue);
  const typed = fieldWithId(searchFieldOf(searchBoxOf(itemId)))?.value ?? node.searchText;
  tree.replaceChildren(itemId, [
    ...(wasSearched(node) || members.length >= LONG_LIST ? [searchBoxItem(itemId, typed)] : []),
    allItem(itemId),
    ...(members.length > 0 ? [exceptItem(itemId)] : []),
    ...members.map(({ key, description }) => valueItem(itemId, key, specialhtmltochars(description))),
  ]);
  updateInputsSearchsEASExplorer();
  tree.setFilled(itemId);
  tree.replies.set(itemId, sReturnedValue);
}

/** Once there is a search box, it stays, however few values a search finds. */
function wasSearched(node: JovrelTreeNode): boolean {
  return node.searchText !== '' || page.tree?.has(searchBoxOf(idOf(node))) === true;
}
