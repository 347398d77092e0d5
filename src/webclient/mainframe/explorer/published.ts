/** What the explorer offers by name to the server's page, to the main page and to the dashboard. */
import { jovrelModalWindow } from '../../common/dialogs/modalBox';
import { ReloadStageVars, setToogleFavItem } from '../../data/stageState/reloading';
import { trees } from '../tree/published';
import {
  bodyTreeARS,
  bodyTreeEAS,
  InitTreeInfo,
  InitTreeNodes,
  initFolderNodes,
  initTreeARS,
  initTreeEAS,
} from './analysesAndReports';
import { EditDash, TreeClick, TreeEASClick } from './clicks';
import { buttons } from './cubes/tickedCommands';
import { bodyTreeCubes, initTreeCubes } from './cubes/tree';
import { getDashboardsInfo, getNoItemsToShow } from './dashboards/appMenu';
import { setDashVars } from './dashboards/replacedLists';
import { bodyTreeStgs, initTreeStg } from './dashboards/tree';
import { callbackChangeFavImage, fillFavList } from './favourites/list';
import { ProcessFAVS, showStageFavourite, updateTreeNode } from './favourites/star';
import { getPos, set_cursor, setPos, unsetPos } from './layout/splitter';
import { fitOpenedExplorer, setWResize, window_onresize } from './layout/widths';
import { rmvSCObject, scorecardNodeAction } from './scorecards/changingScorecards';
import { getSCTreeChildren, getSCTreeJSON, initTreeScorecards } from './scorecards/filling';
import {
  scorecardNodeMenu,
  TreeScorecardClick,
  TreeScorecardClick_orig,
  TreeScorecardImgClick,
} from './scorecards/menu';
import { expandToNode, expandTreeRec, refreshSCTree } from './scorecards/reopening';
import { bodyTreeScorecards } from './scorecards/tree';
import { attachGroupsDashCell, showCubes } from './sections/sections';
import { ReloadTrees, window_onload } from './start';
import { hDD_EAS_TB } from './toolbarDrops';
import { TREES } from './treePlaces';

function ExpandCube(cube: number | string, tree: number): void {
  if (tree === TREES.cubes) showCubes();
  trees.ExpandCube(cube, tree);
}

export const explorer = {
  ...buttons,
  EditDash,
  ExpandCube,
  InitTreeInfo,
  InitTreeNodes,
  ProcessFAVS,
  ReloadStageVars,
  ReloadTrees,
  TreeClick,
  TreeEASClick,
  TreeScorecardClick,
  TreeScorecardClick_orig,
  TreeScorecardImgClick,
  attachGroupsDashCell,
  bodyTreeARS,
  bodyTreeCubes,
  bodyTreeEAS,
  bodyTreeScorecards,
  bodyTreeStgs,
  callbackChangeFavImage,
  expandToNode,
  expandTreeRec,
  fillFavList,
  fitOpenedExplorer,
  getDashboardsInfo,
  getNoItemsToShow,
  getPos,
  getSCTreeChildren,
  getSCTreeJSON,
  hDD_EAS_TB,
  initFolderNodes,
  initTreeARS,
  initTreeCubes,
  initTreeEAS,
  initTreeScorecards,
  initTreeStg,
  jovrelModalWindow,
  refreshSCTree,
  rmvSCObject,
  scorecardNodeAction,
  scorecardNodeMenu,
  setDashVars,
  setPos,
  setToogleFavItem,
  setWResize,
  set_cursor,
  showStageFavourite,
  unsetPos,
  updateTreeNode,
  window_onload,
  window_onresize,
};
