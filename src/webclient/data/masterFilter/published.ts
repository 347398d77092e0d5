/** What a dashboard offers by name of its master filter. */
import { setHTMLMFAut, setInputsMasterFilter } from './display';
import { getMasterFilter } from './entries';
import { haveUniqueMasterFilter, setUniqueMasterFilter } from './membersToMark';
import { AddMasterFilter, setMasterFilter } from './recording';
import { removeCurrentMF, removerMasterFilterElement } from './removal';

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
