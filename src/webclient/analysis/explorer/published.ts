/** What the explorer beside an analysis offers by name to the server's pages, and to the tree that shows it. */
import { Reset_Inputs_UpdDimForm } from '../../mainframe/tree/branches/dimensionForm';
import { FillDimDataTree, getDimDataTree } from './dimensionValues';
import { getDuplicateAsStruct } from './duplicateAs';
import { insertNewItemTree } from './items';
import {
  getOrderModelAtts,
  Search_Position_ModelAttrs,
  setStructModelAttrs,
  updateModelAttrsStructTree,
} from './modelAttributes';
import { updateStructTree } from './opening';
import { updatePeriodStructTree } from './periods';
import { FillDimLikeDataTree, keyupDimSearch, SearchDim, treeSetFocusInpSearch } from './valueSearch';

/**
 * The keys are what callers use, so renaming one breaks them even if the code here still compiles.
 * Reset_Inputs_UpdDimForm alone goes by another name. "FillDimDataTree" is also passed as a string
 * and sent in pFunctionTree, and the search box's markup names three of these functions, so those
 * strings must change along.
 */
export const explorerItems = {
  FillDimDataTree,
  FillDimLikeDataTree,
  Reset_Inputs_UpdDimFormTree: Reset_Inputs_UpdDimForm,
  SearchDim,
  Search_Position_ModelAttrs,
  getDimDataTree,
  getDuplicateAsStruct,
  getOrderModelAtts,
  insertNewItemTree,
  keyupDimSearch,
  setStructModelAttrs,
  treeSetFocusInpSearch,
  updateModelAttrsStructTree,
  updatePeriodStructTree,
  updateStructTree,
};
