/** What the page of frames around an analysis offers by name to these frames, to the server's pages and to the app. */
import { eas } from '../../common/forServerPages/serverFunctions';
import { dcb_newEAS, SHOWEAS } from './analysisInWindow';
import { postBeside, saveAnalysis } from './besideAnalysis';
import { appDashboardsBackfireSignal, appDashboardsFileList, closeAppEAS } from './insideApp';
import { EASParams, ReloadFrames, ReportClose, Start } from './opening';
import { AddNav, ExecuteNav, setNavs } from './path';
import { postAnalysis } from './postAnalysis';
import { setFavRepJs } from './savedAnalyses';
import {
  closeWOpen,
  returnFavModalValuesWOpen,
  saveFavModalValuesWOpen,
  setWOpenRetValues,
  showWOpen,
} from './savingOffline/nameWindow';
import { getMenuLeft, loadTree, Redim_Tree, showTree } from './sideTree';
import { BodyResize, hideToolbar, resize_newTB, setPos_newTB, window_onresize } from './sizes';

/**
 * Collects functions from the neighbouring modules in one object, whose keys are the names that
 * other pages call, so renaming a key changes what they find. `chart_window_resize` is the one key
 * that differs from its function: it stands for `eas`. Several entries work in turn on state in
 * `page`: `showWOpen` fills `WOpenParameters`, `setWOpenRetValues` reads it, `closeWOpen` empties
 * it. Importing this module also runs the top-level code of the others, which sets their defaults.
 */
export const analysisFrames = {
  AddNav,
  BodyResize,
  EASParams,
  ExecuteNav,
  Redim_Tree,
  ReloadFrames,
  ReportClose,
  SHOWEAS,
  Start,
  appDashboardsBackfireSignal,
  appDashboardsFileList,
  chart_window_resize: eas,
  closeAppEAS,
  closeWOpen,
  dcb_newEAS,
  getMenuLeft,
  hideToolbar,
  loadTree,
  postAnalysis,
  postBeside,
  resize_newTB,
  returnFavModalValuesWOpen,
  saveAnalysis,
  saveFavModalValuesWOpen,
  setFavRepJs,
  setNavs,
  setPos_newTB,
  setWOpenRetValues,
  showTree,
  showWOpen,
  window_onresize,
};
