/** What the main page offers by name to the pages in its frames, to the server's markup and to the phone app. */
import { showWindowDialog } from '../../common/dialogs/dialogInPage';
import {
  appAddTextLog,
  appClearTextLog,
  appGetTextLog,
  appOpenFav,
  getDashboardsInfo,
  getFavsInfo,
  setXylarMainAppInfo,
} from './appBridge';
import { appEASframeVisible, closeAppEAS, setIFrmDashboard, setIFrmEAS } from './appNavigation';
import { setDivDesHeaderDashName } from './designedStageName';
import {
  CloseExplorer,
  load_tree,
  Redim_Tree,
  ShowExplorer,
  setHeightInfoLay,
  showHideLayout,
  showHideTree,
} from './explorerPanel';
import {
  hideLayoutDiv,
  hideLayouts,
  hideLayoutsBorder,
  hideLayoutsResizeSep,
  hideLayoutToolBar,
  IsTreeVisible,
  showhideToolbarG9,
  showLayoutDiv,
  showLayouts,
  showLayoutsBorder,
  showLayoutsResizeSep,
  showLayoutToolBar,
  switchLayoust,
} from './layoutParts';
import { loadStage } from './nextStage';
import { animateChangingStage, animateCss, endChange, hideanimatedMainFrame } from './stageChange';
import { Get_UpdateUsageStats, getOperandName, Parent_UpdateUsageStats } from './stageQuestions';
import {
  checkLoadedStage,
  GoStageNotExported,
  MainMarkStage,
  MainMenu,
  MainMenu2,
  ReloadTrees,
  refreshTree,
  Stage,
} from './stageRelays';

export const mainPage = {
  CloseExplorer,
  Get_UpdateUsageStats,
  GoStageNotExported,
  IsTreeVisible,
  MainMarkStage,
  MainMenu,
  MainMenu2,
  Parent_UpdateUsageStats,
  Redim_Tree,
  ReloadTrees,
  ShowExplorer,
  Stage,
  animateChangingStage,
  animateCss,
  appAddTextLog,
  appClearTextLog,
  appEASframeVisible,
  appGetTextLog,
  appOpenFav,
  checkLoadedStage,
  closeAppEAS,
  endChange,
  getDashboardsInfo,
  getFavsInfo,
  getOperandName,
  hideLayoutDiv,
  hideLayoutToolBar,
  hideLayouts,
  hideLayoutsBorder,
  hideLayoutsResizeSep,
  hideanimatedMainFrame,
  loadStage,
  load_tree,
  refreshTree,
  setDivDesHeaderDashName,
  setHeightInfoLay,
  setIFrmDashboard,
  setIFrmEAS,
  setLayoutsPosition() {}, // the dashboard moves by itself to where the other cells were
  setXylarMainAppInfo,
  showHideHL() {}, // a panel that pages still have a button for
  showHideLayout,
  showHideTree,
  showLayoutDiv,
  showLayoutToolBar,
  showLayouts,
  showLayoutsBorder,
  showLayoutsResizeSep,
  showWindowDialog,
  showhideToolbarG9,
  switchLayoust,
};
