/** What a dashboard offers by name of its master filter. */
import { setHTMLMFAut, setInputsMasterFilter } from './display';
import { getMasterFilter } from './entries';
import { AddMasterFilter, setMasterFilter } from './recording';
import { removeCurrentMF, removerMasterFilterElement } from './removal';
import { haveUniqueMasterFilter, setUniqueMasterFilter } from './valueIndex';

export const masterFilter = {
  AddMasterFilter,
  getMasterFilter,
  haveUniqueMasterFilter,
  removeCurrentMF,
  removerMasterFilterElement,
  setHTMLMFAut,
  setInputsMasterFilter,
  setMasterFilter,
  setUniqueMasterFilter,
};
