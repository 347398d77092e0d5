/** What the explorer offers by name to the server's page, to the main page and to the dashboard. */
import { jovrelModalWindow } from '../../common/dialogs/modalBox';
import { bodyTreeCubes } from './cubes/tree';
import { getDashboardsInfo } from './dashboards/appMenu';
import { bodyTreeStgs } from './dashboards/tree';
import { updateTreeNode } from './favourites/star';
import { bodyTreeARS, bodyTreeEAS, InitTreeInfo } from './folders';
import { getPos, set_cursor, setPos, unsetPos } from './layout/splitter';
import { fitOpenedExplorer, setWResize, window_onresize } from './layout/widths';
import { scorecardNodeAction } from './scorecards/actions';
import { refreshSCTree } from './scorecards/reopening';
import { bodyTreeScorecards } from './scorecards/tree';
import { attachGroupsDashCell, showCubes } from './sections/sections';
import { ReloadTrees, window_onload } from './start';
import { hDD_EAS_TB } from './toolbarDrops';
import './cubes/tickedCommands';
import { trees } from '../tree/published';
import { TREES } from './treePlaces';

function ExpandCube(cube: number | string, tree: number): void {
  if (tree === TREES.cubes) showCubes();
  trees.ExpandCube(cube, tree);
}

export const explorer = {
  ExpandCube,
  InitTreeInfo,
  ReloadTrees,
  attachGroupsDashCell,
  bodyTreeARS,
  bodyTreeCubes,
  bodyTreeEAS,
  bodyTreeScorecards,
  bodyTreeStgs,
  fitOpenedExplorer,
  getDashboardsInfo,
  getPos,
  hDD_EAS_TB,
  jovrelModalWindow,
  refreshSCTree,
  scorecardNodeAction,
  setPos,
  setWResize,
  set_cursor,
  unsetPos,
  updateTreeNode,
  window_onload,
  window_onresize,
};
