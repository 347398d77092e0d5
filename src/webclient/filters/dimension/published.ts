/** What a dashboard offers by name to its dimension filters: to their markup and to the pages in their frames. */
import { SaveDataDivEsc } from './applying';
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
import { setDimFilter } from './mapFilter';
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
  checkDimListExcept,
  checkInDashEditionMode,
  haveIndsMustCalcSubs,
  isAllFillBISyncTo,
  setDimFilter,
  setPosDivsDims,
  set_except,
};
