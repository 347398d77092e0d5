/** Members by a text in their descriptions: a window asks for it, and the dimension lists what the server finds. */
import { page } from '../../../../page';
import { addActions } from '../../../common/actions/allowedCalls';
import { submitForm } from '../../../common/requests/forms';
import '../../../common/texts/table';
import { windowName } from '../../../common/windows/windowName';
import { dimensionForm, fillDimensionForm } from './dimensionForm';

export function GetLikeDataDiv(_event: Event | null, treeId: number, nodeId: number): void {
  const name = windowName();
  window.open(`loading.php?lang=${page.lang}`, name, 'menubar=no,toolbar=no,status=no,resizable=no,scrollbars=no');
  fillDimensionForm({ pBitTreeId: String(treeId), pIdNode: String(nodeId), pFunctionTree: 'FillDimLikeData' });
  const form = dimensionForm();
  const target = form.getAttribute('target') ?? '';
  const action = form.getAttribute('action') ?? '';
  submitForm(form, name, 'getLikeData.php');
  form.setAttribute('target', target);
  form.setAttribute('action', action);
}

/** The window has its text. */
export function FillDimLikeData(nodeId: number | string, treeId: number, text: string): void {
  const tree = page.jovrelTrees[treeId];
  const node = tree?.detectNode_withId(nodeId);
  if (!tree || !node) return;
  node.searchText = text;
  tree.removeNodes(node.id);
  if (node.state === 1) tree.toggle(node); // its members were still on their way
  tree.updateTree(node.id);
}

addActions({ GetLikeDataDiv });
