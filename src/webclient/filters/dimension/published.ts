/** What a dashboard offers by name to its dimension filters: to their markup and to the pages in their frames. */

import { ApplyFilters } from '../../stage/choices/applyAllFilters';
import { SaveDataDivEsc } from './applyTicked';
import { AutomaticLoadDimsParents, AutomaticLoadDimsSons, checkDimList, setMarkAllOptionDim } from './dependentLists';
import {
  CheckAll,
  checkInDashEditionMode,
  DataAllClick,
  HideDataDiv,
  haveIndsMustCalcSubs,
  ShowDataDiv,
  UCDA,
  UCDANM,
  UCDAOne,
  UnCheckData,
} from './dropDownList';
import { checkDimListExcept, set_except } from './except';
import { setPosDivsDims } from './filterPage';
import { isAllFillBISyncTo } from './followersData';
import { applyGlobalFilters } from './globalFilters';
import { updateLevelWheel } from './levelWheel';
import { setDimFilter } from './mapFilter';
import { setMFAutDim } from './masterFilterChoice';
import { getAllFiltersDimsSync } from './parentChoices';
import {
  CheckAllDimList,
  checkDimListValues,
  getParentTDKeyCSS,
  getPreviousSibling,
  haveElemsDimListChecked,
  UnCheckDataDimList,
} from './permanentList';
import {
  HideLikeDataDiv,
  SearchDims,
  SearchMultDims,
  SetCkbLike,
  SHLikeDimListClick,
  ShowHideDimBtn,
  ShowLikeDataDiv,
} from './searchBox';
import {
  getDimsChecked,
  hideAllAutomaticDims,
  showAllAutomaticDims,
  showAllAutomaticDimsParents,
  showOneByOneAutomaticDims,
  showOneByOneAutomaticDimsParents,
} from './shownMembers';
import { CaptureDescDim, CaptureKeyDim, SaveLikeDataDivEsc, ShowCaptureDesc } from './typedChoice';

export const dimensionFilters = {
  applyGlobalFilters,
  ApplyFilters,
  AutomaticLoadDimsParents,
  AutomaticLoadDimsSons,
  CaptureDescDim,
  CaptureKeyDim,
  CheckAll,
  CheckAllDimList,
  DataAllClick,
  HideDataDiv,
  HideLikeDataDiv,
  SHLikeDimListClick,
  SaveDataDivEsc,
  SaveLikeDataDivEsc,
  SearchDims,
  SearchMultDims,
  SetCkbLike,
  ShowCaptureDesc,
  ShowDataDiv,
  ShowHideDimBtn,
  ShowLikeDataDiv,
  UCDA,
  UCDANM,
  UCDAOne,
  UnCheckData,
  UnCheckDataDimList,
  checkDimList,
  checkDimListExcept,
  checkDimListValues,
  checkInDashEditionMode,
  getAllFiltersDimsSync,
  getDimsChecked,
  getParentTDKeyCSS,
  getPreviousSibling,
  haveElemsDimListChecked,
  haveIndsMustCalcSubs,
  hideAllAutomaticDims,
  isAllFillBISyncTo,
  setDimFilter,
  setMFAutDim,
  setMarkAllOptionDim,
  setPosDivsDims,
  set_except,
  showAllAutomaticDims,
  showAllAutomaticDimsParents,
  showOneByOneAutomaticDims,
  showOneByOneAutomaticDimsParents,
  updateLevelWheel,
};
