/** What a dashboard offers by name to its dimension filters: to their markup and to the pages in their frames. */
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
import {
  HideLikeDataDiv,
  SearchDims,
  SearchMultDims,
  SetCkbLike,
  SHLikeDimListClick,
  ShowHideDimBtn,
  ShowLikeDataDiv,
} from './searchBox';

export const dimensionFilters = {
  CheckAll,
  DataAllClick,
  HideDataDiv,
  HideLikeDataDiv,
  SHLikeDimListClick,
  SearchDims,
  SearchMultDims,
  SetCkbLike,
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
  setPosDivsDims,
  set_except,
};
