/** What every page offers by name to the server's pages and to other frames. */

import { executeDrillDown, executeHTMLClick, MoveToStage } from './actions/drillDown';
import { colours } from './colours/published';
import { GetPicPosition, getBorderStyle } from './components/borderAndPicture';
import { getObjectHaveGoParent, goToParentObject } from './components/componentElement';
import { getXYCenterDashboard, setCSSMultisel } from './components/designerComponents';
import {
  FFModal,
  HaveModalWindow,
  IsThatVersion,
  isGoogleChrome,
  isNavigatorToMoveComps,
  isNavigatorToSetTimeOut,
} from './device/browser';
import { Delete_Cookie, Get_Cookie, Set_Cookie } from './device/cookies';
import { getCookieSH_Titles, Show_Hide_Dims_Name, setCookieSH_Titles } from './device/dimensionTitles';
import { IsMobile } from './device/mobileBrowsers';
import { hideProgressPageMobile, showProgressPageMobile } from './device/mobileProgress';
import { setArrayToString, setStringToArray } from './dialogs/listText';
import { clearLocalStorageEntry, newLocalStorageEntry } from './dialogs/mailbox';
import { closeOpenedDialogs, openWindowDialog, processDialogFunction } from './dialogs/opening';
import { tell } from './dialogs/tell';
import { GetElementWithId, GetIFrameSonWithId, GetIFrameWithId } from './elements';
import { cerrar } from './forServerPages/closePage';
import { replaceFilterForText, replaceTextForFilter } from './forServerPages/filterText';
import { getValidImageSrc, ParsePathImg, replaceImgName } from './forServerPages/imageAddresses';
import { onMouseOverOut } from './forServerPages/imageCursor';
import { myLogDSave } from './forServerPages/logFile';
import { pauseJS } from './forServerPages/pause';
import {
  array_search,
  eas,
  fmod,
  IIF,
  iif,
  isset,
  str_repeat,
  str_replace,
  strpos,
  ucFirst,
} from './forServerPages/serverFunctions';
import { mktime } from './forServerPages/time';
import { JOVRELGetSiguiente } from './forServerPages/tokens';
import { myReplace, Trim, TrimLeft, TrimRight } from './forServerPages/trimAndReplace';
import { utf8_encodeML } from './forServerPages/utf8';
import { check_datanumber, check_keypress, checkBackKey, keyDown, TextArea_onkeydown } from './inputs/keys';
import { SetTitle } from './inputs/listBoxTitle';
import { FilterList } from './inputs/listFilter';
import { clearInputTxtF, setEmptyInputValue, textBlur, textClicked } from './inputs/placeholder';
import { SpinControl } from './inputs/spinControl';
import { gotoKeyPress, SearchAndPoint } from './inputs/typeAhead';
import { myLogD } from './log';
import { closeMsgModal, ShowMsgModal } from './looks/cubeLockedNotice';
import {
  getDivParentChart,
  getRealPosition,
  getScrolls,
  getScrollXY,
  maximizeWindow,
  scrolltable,
} from './looks/geometry';
import { isSameTableRow, markSelectedRow, SetSelectedRow, UnSetSelectedRow } from './looks/rowHighlight';
import { html_entity_decode, specialcharstohtml, specialhtmltochars } from './markup';
import { masks } from './masks/published';
import {
  jovrelMenuCheck,
  menu_checkClick,
  menu_checkMenuKey,
  menu_registerClickEvent,
  menu_registerMenuKeyEvent,
  menu_unregisterClickEvent,
  menu_unregisterMenuKeyEvent,
} from './menus/closing';
import { menu_AddChecked } from './menus/painting';
import { getMenuFromId, menu_itemClicked, menu_itemOut, menu_itemOver } from './menus/pointerOnRows';
import { popUpQuickMenu, quickMenu, SetJovrelPosXY } from './menus/quickMenu';
import { AddChildURL, addParamGetChildUrl, GetPath, getckIdparam, isOnlineSubmit, rootDir } from './requests/addresses';
import { PutHtmlNonChar, RemoveHtmlNonChar } from './requests/escapeCodes';
import { copy, copy_WReplace, duplicate } from './values/deepCopy';
import { getArrayMultLanFrase, getMultLanFrase } from './values/translatedNames';
import { getTitleEAS, setTitleEAS } from './windows/analysisTitle';
import { closeWDDialog_ } from './windows/designerWindow';
import './pageContext';
import { sorting } from './forServerPages/sorting/published';
import { ResizePopWin, setImgClosePath } from './forServerPages/windowInPage';
import { ExpCol, MoveDivBack, TimerCollapse } from './looks/slidingToolbar';
import { mainUpdateUsageStats, setInputUsageStats } from './requests/usageStatistics';
import { getBoolStr, getBoolStr2, getRestoreElem, getStrBool } from './values/storedValues';
import './valuesOfEveryPage';

export const common = {
  ...colours,
  ...masks,
  ...sorting,
  AddChildURL,
  Delete_Cookie,
  ExpCol,
  FFModal,
  FilterList,
  GetElementWithId,
  GetIFrameSonWithId,
  GetIFrameWithId,
  GetPath,
  GetPicPosition,
  Get_Cookie,
  HaveModalWindow,
  IIF,
  IsMobile,
  IsThatVersion,
  JOVRELGetSiguiente,
  MoveDivBack,
  MoveToStage,
  ParsePathImg,
  PutHtmlNonChar,
  RemoveHtmlNonChar,
  ResizePopWin,
  SearchAndPoint,
  SetJovrelPosXY,
  SetSelectedRow,
  SetTitle,
  Set_Cookie,
  ShowMsgModal,
  Show_Hide_Dims_Name,
  SpinControl,
  TextArea_onkeydown,
  TimerCollapse,
  Trim,
  TrimLeft,
  TrimRight,
  UnSetSelectedRow,
  addParamGetChildUrl,
  array_search,
  eas,
  cerrar,
  checkBackKey,
  check_datanumber,
  check_keypress,
  clearInputTxtF,
  clearLocalStorageEntry,
  closeMsgModal,
  closeOpenedDialogs,
  closeWDDialog_,
  copy,
  copy_WReplace,
  duplicate,
  executeDrillDown,
  executeHTMLClick,
  fmod,
  getArrayMultLanFrase,
  getBoolStr,
  getBoolStr2,
  getBorderStyle,
  getCookieSH_Titles,
  getDivParentChart,
  getElementWithId: GetElementWithId,
  getMenuFromId,
  getMultLanFrase,
  getObjectHaveGoParent,
  getRealPosition,
  getRestoreElem,
  getScrollXY,
  getScrolls,
  getStrBool,
  getTitleEAS,
  getValidImageSrc,
  getXYCenterDashboard,
  getckIdparam,
  goToParentObject,
  gotoKeyPress,
  hideProgressPageMobile,
  html_entity_decode,
  iif,
  isGoogleChrome,
  isNavigatorToMoveComps,
  isNavigatorToSetTimeOut,
  isOnlineSubmit,
  isSameTableRow,
  isset,
  keyDown,
  mainUpdateUsageStats,
  jovrelMenuCheck,
  menu_AddChecked,
  menu_checkClick,
  menu_checkMenuKey,
  menu_itemClicked,
  menu_itemOut,
  menu_itemOver,
  menu_registerClickEvent,
  menu_registerMenuKeyEvent,
  menu_unregisterClickEvent,
  menu_unregisterMenuKeyEvent,
  mktime,
  markSelectedRow,
  maximizeWindow,
  myLogD,
  myLogDSave,
  myReplace,
  newLocalStorageEntry,
  onMouseOverOut,
  openWindowDialog,
  popUpQuickMenu,
  quickMenu,
  pauseJS,
  processDialogFunction,
  replaceFilterForText,
  replaceTextForFilter,
  replaceImgName,
  rootDir,
  scrolltable,
  setArrayToString,
  setCSSMultisel,
  setCookieSH_Titles,
  setEmptyInputValue,
  setImgClosePath,
  setInputUsageStats,
  setStringToArray,
  setTitleEAS,
  showProgressPageMobile,
  specialcharstohtml,
  specialhtmltochars,
  str_repeat,
  str_replace,
  strpos,
  tell,
  textBlur,
  textClicked,
  ucFirst,
  utf8_encodeML,
};
