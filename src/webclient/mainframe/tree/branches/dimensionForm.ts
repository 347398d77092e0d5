/** The page's form for members: it asks for those of a dimension, of a hierarchy's level, and for a text to find some by. */
import { formWithId } from '../../../common/requests/forms';
import type { JovrelTreeNode } from '../node/node';
import type { JovrelTree } from '../widget/tree';
import { postForBranch, setFormField } from './requests';

/** The fields, with what they hold between two requests. A page may lack some. */
const EMPTY = {
  pIdNode: '-1',
  pFunctionTree: '', // the function that the reply calls
  p2FunctionTree: '', // and the one that it calls afterwards
  pCube: '-1',
  pDim: '-1',
  pFilter: '',
  pLevel: '0',
  pNewFilter: '',
  pInds: '',
  pPeriod: '',
  pLike: '', // a text that the members have in their descriptions
};
export type DimensionFields = Partial<typeof EMPTY>;

export const dimensionForm = (): HTMLFormElement => formWithId('UpdDimForm');

export function fillDimensionForm(fields: DimensionFields | { pBitTreeId: string }): void {
  const form = dimensionForm();
  for (const [name, value] of Object.entries(fields)) setFormField(form, name, value);
}

export function Reset_Inputs_UpdDimForm(): void {
  fillDimensionForm(EMPTY);
}

export function askForMembers(tree: JovrelTree, node: JovrelTreeNode, fields: DimensionFields): void {
  fillDimensionForm({ pIdNode: String(node.id), ...fields });
  postForBranch(tree, node, dimensionForm());
  Reset_Inputs_UpdDimForm();
}
