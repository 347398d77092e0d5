import { formWithId } from '../../../common/forms';
import type { JovrelTreeNode } from '../node/node';
import { postForBranch, setFormField } from './requests';

export const cubeRequest = {
  /** Asks for the parts of a cube. */
  get_cube_data(node: JovrelTreeNode): void {
    const form = formWithId('UpdForm');
    setFormField(form, 'nCubeUpd', node.key.slice('CUB_'.length));
    postForBranch(node, form);
    setFormField(form, 'nCubeUpd', '0');
  },
};
