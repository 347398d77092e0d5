/** What every page offers by name to the server's pages and to other frames. */

import { executeDrillDown, executeHTMLClick, MoveToStage } from './actions/drill-down';
import { AddChildURL, addParamGetChildUrl, GetPath, getckIdparam, isOnlineSubmit, rootDir } from './addresses';
import {
  FFModal,
  HaveModalWindow,
  IsThatVersion,
  isGoogleChrome,
  isNavigatorToMoveComps,
  isNavigatorToSetTimeOut,
} from './browser';
import { Delete_Cookie, Get_Cookie, Set_Cookie } from './cookies';
import { closeMsgModal, ShowMsgModal } from './cube-locked-notice';
import { copy, copy_WReplace, duplicate } from './deep-copy';
import { closeWDDialog_ } from './designer-window';
import { closeOpenedDialogs, openWindowDialog } from './dialogs/opening';
import { getCookieSH_Titles, Show_Hide_Dims_Name, setCookieSH_Titles } from './dimension-titles';
import { GetElementWithId, GetIFrameSonWithId, GetIFrameWithId } from './elements';
import { PutHtmlNonChar, RemoveHtmlNonChar } from './escape-codes';
import { myLogD } from './log';
import { myLogDSave } from './log-file';
import { html_entity_decode, specialcharstohtml, specialhtmltochars } from './markup';
import { masks } from './masks/published';
import { popUpQuickMenu } from './menus/quick-menu';
import { getAttrName, getCubeName, getCubeType, getPeriodName } from './metadata-names';
import { IsMobile } from './mobile-browsers';
import { hideProgressPageMobile, showProgressPageMobile } from './mobile-progress';
import { pauseJS } from './pause';
import { getArrayMultLanFrase, getMultLanFrase } from './phrases';
import { array_search, fmod, IIF, iif, isset, str_repeat, strpos, ucFirst } from './server-functions';
import './session';
import { getBoolStr, getBoolStr2, getRestoreElem, getStrBool } from './stored-values';
import { mktime } from './time';
import { JOVRELGetSiguiente } from './tokens';
import { myReplace, Trim, TrimLeft, TrimRight } from './trim-and-replace';
import { mainUpdateUsageStats, setInputUsageStats } from './usage-statistics';
import { utf8_encodeML } from './utf8';
import './values-of-later-features';

export const common = {
  ...masks,
  AddChildURL,
  Delete_Cookie,
  FFModal,
  GetElementWithId,
  GetIFrameSonWithId,
  GetIFrameWithId,
  GetPath,
  Get_Cookie,
  HaveModalWindow,
  IIF,
  IsMobile,
  IsThatVersion,
  JOVRELGetSiguiente,
  MoveToStage,
  PutHtmlNonChar,
  RemoveHtmlNonChar,
  Set_Cookie,
  ShowMsgModal,
  Show_Hide_Dims_Name,
  Trim,
  TrimLeft,
  TrimRight,
  addParamGetChildUrl,
  array_search,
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
  getAttrName,
  getBoolStr,
  getBoolStr2,
  getCookieSH_Titles,
  getCubeName,
  getCubeType,
  getMultLanFrase,
  getPeriodName,
  getRestoreElem,
  getStrBool,
  getckIdparam,
  hideProgressPageMobile,
  html_entity_decode,
  iif,
  isGoogleChrome,
  isNavigatorToMoveComps,
  isNavigatorToSetTimeOut,
  isOnlineSubmit,
  isset,
  mainUpdateUsageStats,
  mktime,
  myLogD,
  myLogDSave,
  myReplace,
  openWindowDialog,
  popUpQuickMenu,
  pauseJS,
  rootDir,
  setCookieSH_Titles,
  setInputUsageStats,
  showProgressPageMobile,
  specialcharstohtml,
  specialhtmltochars,
  str_repeat,
  strpos,
  ucFirst,
  utf8_encodeML,
};
