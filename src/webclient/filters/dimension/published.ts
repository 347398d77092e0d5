/** What a dashboard offers by name to its dimension filters: to their markup and to the pages in their frames. */
import { SaveDataDivEsc } from './applying';
import { checkDimList, getDimsChecked, setMarkAllOptionDim } from './dependentLists';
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
import { updateLevelWheel } from './levelWheel';
import { setDimFilter } from './mapFilter';
import { setMFAutDim } from './masterFilterChoice';
import { getAllFiltersDimsSync } from './parentChoices';
import { CheckAllDimList, checkDimListValues, haveElemsDimListChecked, UnCheckDataDimList } from './permanentList';
import {
  HideLikeDataDiv,
  SearchDims,
  SearchMultDims,
  SetCkbLike,
  SHLikeDimListClick,
  ShowHideDimBtn,
  ShowLikeDataDiv,
} from './searchBox';
import { CaptureDescDim, CaptureKeyDim, SaveLikeDataDivEsc, ShowCaptureDesc } from './typedChoice';
import { ApplyFilters } from './wholeDashboard';

export const dimensionFilters = {
  ApplyFilters,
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
  haveElemsDimListChecked,
  haveIndsMustCalcSubs,
  isAllFillBISyncTo,
  setDimFilter,
  setMFAutDim,
  setMarkAllOptionDim,
  setPosDivsDims,
  set_except,
  updateLevelWheel,
};
